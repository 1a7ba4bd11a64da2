import type { Dispatch } from 'react';
import { View } from 'react-native';

import { textoFalha } from '@/lib/falhas';
import { Botao } from '@/ui/Botao';
import { Cartao } from '@/ui/Cartao';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { Icone } from '@/ui/Icone';
import { Rodinha } from '@/ui/Rodinha';
import { Tecla } from '@/ui/Tecla';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import type { Faltas } from '@/ui/useFaltas';
import { useRemocao } from '@/ui/useRemocao';

import { mostrarFeedback } from '../useTelaServicos';
import { CartaoGrupo } from './CartaoGrupo';
import { gerarConfiguracoes, SEM_PRECO } from './configuracoes';
import { GrupoFechado } from './GrupoFechado';
import { gruposAtivos, type GrupoRascunho } from './grupos';
import type { EdicaoServico, RascunhoServico } from './rascunho';

interface Props {
  rascunho: RascunhoServico;
  editar: Dispatch<EdicaoServico>;
  /** The stored options on their way. */
  opcoes: { falhou: boolean; erro: unknown; tentar: () => void };
  faltas: Faltas;
}

/** The choices that a client makes when booking. */
export function Personalizacoes({ rascunho, editar, opcoes, faltas }: Props) {
  const { grupos, configuracoes, incompleto, grupoAberto } = rascunho;
  const remover = useRemocao();
  const mudar = (novo: GrupoRascunho) =>
    editar({ tipo: 'grupos', grupos: grupos.map((grupo) => (grupo.uid === novo.uid ? novo : grupo)) });
  const excluir = (uid: string) =>
    remover(() => editar({ tipo: 'grupos', grupos: grupos.filter((grupo) => grupo.uid !== uid) }));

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
          desabilitada={incompleto}
          aoTocar={() => editar({ tipo: 'novoGrupo' })}
        />
      </View>
      <Texto papel="apoio" style={{ marginTop: 4, marginBottom: 12 }}>
        Crie as escolhas que alteram preço ou duração.
      </Texto>
      {incompleto ? (
        <Espera {...opcoes} />
      ) : (
        <View style={{ gap: 8 }}>
          {configuracoes.length > 0 && <AvisoDePrecos />}
          {grupos.map((grupo, i) =>
            grupo.uid === grupoAberto ? (
              <CartaoGrupo
                key={grupo.uid}
                grupo={grupo}
                posicao={i}
                aoMudar={mudar}
                aoExcluir={() => excluir(grupo.uid)}
              />
            ) : (
              <GrupoFechado
                key={grupo.uid}
                grupo={grupo}
                posicao={i}
                aoAbrir={() => editar({ tipo: 'campos', campos: { grupoAberto: grupo.uid } })}
                aoExcluir={() => excluir(grupo.uid)}
              />
            ),
          )}
        </View>
      )}
      <Botao
        variante={configuracoes.length || incompleto ? 'secundario' : 'primario'}
        icone="shuffle-outline"
        texto="Gerar combinações"
        desabilitado={incompleto}
        aoTocar={() => void gerarConfiguracoesPersonalizacaoMobile(rascunho, editar, faltas)}
        style={{ marginTop: 12 }}
      />
    </Cartao>
  );
}

function Espera({ falhou, erro, tentar }: Props['opcoes']) {
  if (falhou) {
    return (
      <EstadoFalha
        titulo="Erro ao carregar personalizações"
        texto={textoFalha(erro, 'Não foi possível carregar as configurações deste serviço.')}
        aoTentar={tentar}
      />
    );
  }
  return (
    <View
      style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, minHeight: 72 }}
    >
      <Rodinha tamanho={22} />
      <Texto papel="apoio">Carregando personalizações...</Texto>
    </View>
  );
}

const AvisoDePrecos = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
    <Icone nome="alert-circle-outline" tamanho={16} cor={tons.ambar.texto} />
    <Texto papel="apoio" cor={tons.ambar.texto} style={{ flex: 1 }}>
      Mudar um grupo apaga os preços abaixo.
    </Texto>
  </View>
);

/** A configuration for every combination; then the cursor goes to the first price that is missing. */
async function gerarConfiguracoesPersonalizacaoMobile(
  { grupos, configuracoes }: RascunhoServico,
  editar: Dispatch<EdicaoServico>,
  faltas: Faltas,
) {
  const ativos = gruposAtivos(grupos);
  if (!ativos.length) {
    return mostrarFeedback('warning', 'Crie uma personalização', 'Adicione pelo menos um grupo ativo.');
  }
  const semNome = ativos.find(({ nome }) => !nome.trim());
  if (semNome) {
    editar({ tipo: 'campos', campos: { grupoAberto: semNome.uid } });
    return void faltas.apontar(
      { campo: 'nomeGrupo', mensagem: 'Todos os grupos precisam de um nome.' },
      ({ mensagem }) => mostrarFeedback('warning', 'Informe o nome', mensagem),
    );
  }
  let novas;
  try {
    novas = gerarConfiguracoes(grupos, configuracoes);
  } catch (falha) {
    return mostrarFeedback(
      'error',
      'Não foi possível gerar',
      textoFalha(falha, 'Revise as opções cadastradas.'),
    );
  }
  if (!novas.length) {
    return mostrarFeedback(
      'warning',
      'Sem combinações',
      'Adicione opções ativas antes de gerar as configurações.',
    );
  }
  editar({ tipo: 'gerou', configuracoes: novas });
  await mostrarFeedback(
    'success',
    'Combinações geradas',
    `${novas.length} configuração(ões) pronta(s) para preço e duração.`,
  );
  const semPreco = novas.findIndex(({ preco }) => preco === SEM_PRECO);
  if (semPreco >= 0) editar({ tipo: 'campos', campos: { configuracaoAberta: semPreco } });
}
