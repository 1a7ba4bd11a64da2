/*
 * Edits the option groups and turns them into combinations to be priced. One group at a time shows
 * its fields while the others are summaries, and changes go through a wrapped editar into the
 * draft shared with the rest of the form. Generating checks the groups first; a refusal marks the
 * place at fault and gives the reason. On success the new list goes into the draft, the message is
 * awaited, and then the first combination without a price opens.
 */
import { useState, type Dispatch } from 'react';
import { View } from 'react-native';

import { textoFalha } from '@/lib/falhas';
import { useMexer } from '@/ui/base/janelas';
import { AVista } from '@/ui/pagina/AVista';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, tons, type TipoMensagem } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import type { Faltas } from '@/ui/campos/useFaltas';

import { mostrarFeedback } from '../useTelaServicos';
import { CartaoGrupo } from './CartaoGrupo';
import { gerarConfiguracoes, SEM_PRECO } from './configuracoes';
import { GrupoFechado } from './GrupoFechado';
import { gruposAtivos, opcoesUsaveis, type GrupoRascunho } from './grupos';
import type { EdicaoServico, RascunhoServico } from './rascunho';

interface Props {
  rascunho: RascunhoServico;
  editar: Dispatch<EdicaoServico>;
  faltas: Faltas;
}

/** The choices that a client makes when booking. */
export function Personalizacoes({ rascunho, editar: enviar, faltas }: Props) {
  // Both configuracoes and anteriores feed the generation. With the first empty and the second
  // filled, the notice about generating again appears.
  const { grupos, configuracoes, anteriores, grupoAberto } = rascunho;
  const mexer = useMexer();
  // The generating function gets this wrapper too, so "gerou" calls mexer, while opening a group
  // or a configuration doesn't.
  const editar = (edicao: EdicaoServico) => {
    // The others only open a group.
    if (edicao.tipo !== 'campos') mexer();
    enviar(edicao);
  };
  /** The group that a tap has opened. */
  const [tocado, setTocado] = useState<string | null>(null);
  // Finds the group by uid, so the edited copy must keep its uid; with another one nothing would
  // be replaced and the change would be lost.
  const mudar = (novo: GrupoRascunho) =>
    editar({ tipo: 'grupos', grupos: grupos.map((grupo) => (grupo.uid === novo.uid ? novo : grupo)) });
  // The numbers shown come from positions: with the first of three groups gone, the second becomes
  // "Personalização 1".
  const excluir = (uid: string) =>
    editar({ tipo: 'grupos', grupos: grupos.filter((grupo) => grupo.uid !== uid) });

  return (
    <Cartao>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: -4 }}>
        <Texto papel="tituloCartao" titulo style={{ flex: 1 }}>
          Personalizações
        </Texto>
        <Tecla
          rotulo="Adicionar grupo"
          texto="Grupo"
          icone="add"
          fundo={cores.proximoPasso}
          aoTocar={() => editar({ tipo: 'novoGrupo' })}
        />
      </View>
      <Texto papel="apoio" style={{ marginTop: 4, marginBottom: 12 }}>
        Crie as escolhas que alteram preço ou duração.
      </Texto>
      <View style={{ gap: 8 }}>
        {grupos.map((grupo, i) =>
          grupo.uid === grupoAberto ? (
            <AVista key={grupo.uid} quando={grupo.uid === tocado}>
              <CartaoGrupo grupo={grupo} posicao={i} aoMudar={mudar} aoExcluir={() => excluir(grupo.uid)} />
            </AVista>
          ) : (
            <GrupoFechado
              key={grupo.uid}
              grupo={grupo}
              posicao={i}
              aoAbrir={() => {
                // AVista gets quando only for a group opened by this key. One that opens because
                // it was just added or refused doesn't match, unless it was also the last one
                // tapped.
                setTocado(grupo.uid);
                editar({ tipo: 'campos', campos: { grupoAberto: grupo.uid } });
              }}
              aoExcluir={() => excluir(grupo.uid)}
            />
          ),
        )}
        {!configuracoes.length && anteriores.length > 0 && <AvisoDePrecos />}
      </View>
      <Botao
        variante={configuracoes.length ? 'secundario' : 'primario'}
        icone="shuffle-outline"
        texto="Gerar combinações"
        aoTocar={() => void gerarConfiguracoesPersonalizacaoMobile(rascunho, editar, faltas)}
        style={{ marginTop: 12 }}
      />
    </Cartao>
  );
}

/**
 * The promise holds because generating matches old and new combinations by their sorted option
 * uids, whatever the order of the options. Those without a match start at SEM_PRECO.
 */
const AvisoDePrecos = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
    <Icone nome="alert-circle-outline" tamanho={16} cor={tons.ambar.texto} />
    <Texto papel="apoio" cor={tons.ambar.texto} style={{ flex: 1 }}>
      Gere as combinações de novo: as que já existiam mantêm o preço.
    </Texto>
  </View>
);

/** A configuration for every combination; then the cursor goes to the first price that is missing. */
async function gerarConfiguracoesPersonalizacaoMobile(
  { grupos, configuracoes, anteriores }: RascunhoServico,
  editar: Dispatch<EdicaoServico>,
  faltas: Faltas,
) {
  /** Told, then marked: the whole card, or a field of the group that it lies in. */
  const recusar = (
    tipo: TipoMensagem,
    titulo: string,
    mensagem: string,
    onde?: { campo: string; grupo: GrupoRascunho },
  ) => {
    // Comes before the mark because only the open group is drawn with fields; a closed one has
    // nothing to point at.
    if (onde) editar({ tipo: 'campos', campos: { grupoAberto: onde.grupo.uid } });
    // Without onde the mark falls on "personalizacoes", the name that EditorServico gives to the
    // part of the form around this card.
    faltas.apontar({ campo: onde?.campo ?? 'personalizacoes', mensagem }, () =>
      mostrarFeedback(tipo, titulo, mensagem),
    );
  };
  // Inactive groups are left out of the checks, so one without a name doesn't stop the generation.
  const ativos = gruposAtivos(grupos);
  if (!ativos.length) {
    return recusar('warning', 'Crie uma personalização', 'Adicione pelo menos um grupo ativo.');
  }
  const semNome = ativos.find(({ nome }) => !nome.trim());
  if (semNome) {
    return recusar('warning', 'Informe o nome', 'Todos os grupos precisam de um nome.', {
      campo: 'nomeGrupo',
      grupo: semNome,
    });
  }
  let novas;
  try {
    // The order matters: for the same options the later entry wins in the lookup, so a price of
    // 12,00 in configuracoes beats 10,00 in anteriores.
    novas = gerarConfiguracoes(grupos, [...anteriores, ...configuracoes]);
  } catch (falha) {
    // Looks for a required group with no usable option, the one failure that belongs to a field.
    // When there is none, a limit was passed, such as three required single-choice groups of six
    // (6 × 6 × 6 = 216, over 200), and the whole card is marked.
    const vazio = ativos.find((grupo) => grupo.obrigatorio && !opcoesUsaveis(grupo).length);
    return recusar(
      'error',
      'Não foi possível gerar',
      textoFalha(falha, 'Revise as opções cadastradas.'),
      vazio && { campo: 'opcoes', grupo: vazio },
    );
  }
  // Happens when every active group is optional and has no usable option: the only answer is to
  // choose nothing, and that empty combination is filtered out.
  if (!novas.length) {
    return recusar('warning', 'Sem combinações', 'Adicione opções ativas antes de gerar as configurações.');
  }
  // Sent before the message is awaited, so the rows are already in the draft when one of them is
  // opened below.
  editar({ tipo: 'gerou', configuracoes: novas });
  await mostrarFeedback(
    'success',
    'Combinações geradas',
    `${novas.length} configuração(ões) pronta(s) para preço e duração.`,
  );
  // Compares the text itself, and the index found is also the row's position. When every
  // combination kept a price, the result is -1 and no row opens.
  const semPreco = novas.findIndex(({ preco }) => preco === SEM_PRECO);
  if (semPreco >= 0) editar({ tipo: 'campos', campos: { configuracaoAberta: semPreco } });
}
