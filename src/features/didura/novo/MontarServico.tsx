/*
 * Shows the option groups of a customisable service and the price and duration of the combination
 * they lead to. A tap in `Opcao` is sent by `Grupo` as an action; the new choice comes back in
 * `estado.opcoesEscolhidasNovo`, and the matching configuration in `resumo`, from which
 * `Resultado` reads. Nothing here keeps state of its own or works out the match.
 */
import { StyleSheet, View } from 'react-native';

import type { Servico } from '@/services/admin/catalogo';
import { precoConfiguracao } from '@/services/precoServico';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { formatarMoeda } from '../formatos';
import { textoDuracao } from '../personalizacao';
import type { GrupoVisivel, OpcaoVisivel } from './personalizacao';
import type { Novo } from './useNovoAgendamento';

interface Props {
  novo: Novo;
  servico: Servico;
  /** Either the options, or what will stand above them, is still to come. */
  carregando: boolean;
}

/** The options of a customisable service, and the combination that they make. */
export function MontarServico({ novo, servico, carregando }: Props) {
  // The order of the cases matters. `carregando` comes first, so groups that are still on their
  // way aren't reported as absent. `falhou` is looked at just where there are no groups: those
  // that are there stay usable.
  const { personalizacao, resumo } = novo;
  return (
    <Cartao
      sobretitulo="SERVIÇO PERSONALIZÁVEL"
      titulo={`Personalize ${servico.nome}`}
      apoio="Escolha as opções por bloco. O aplicativo encontra automaticamente a combinação cadastrada e aplica preço e duração corretos."
    >
      {carregando ? (
        <View style={estilos.espera}>
          <Rodinha />
          <Texto papel="apoio">Carregando opções do serviço...</Texto>
        </View>
      ) : resumo.grupos.length === 0 ? (
        <View style={{ gap: 8 }}>
          <Texto papel="apoio">
            {personalizacao.falhou
              ? 'Não foi possível carregar as opções deste serviço.'
              : 'Nenhum bloco de personalização ativo foi encontrado para este serviço.'}
          </Texto>
          {personalizacao.falhou && (
            <Botao
              variante="pequeno"
              texto="Tentar novamente"
              icone="refresh"
              aoTocar={personalizacao.tentar}
            />
          )}
        </View>
      ) : (
        <View style={{ gap: 14 }}>
          {resumo.grupos.map((grupo) => (
            <Grupo key={grupo.chave} grupo={grupo} novo={novo} />
          ))}
          <Resultado novo={novo} />
        </View>
      )}
    </Cartao>
  );
}

function Grupo({ grupo, novo: { estado, enviar } }: { grupo: GrupoVisivel; novo: Novo }) {
  // A group in which nothing has been chosen yet may have no entry, hence the empty list.
  const escolhidas = estado.opcoesEscolhidasNovo[grupo.chave] ?? [];
  // Cuts the options into rows of two. Five options give `Math.ceil(2.5)` = 3 rows, from the
  // slices 0–2, 2–4 and 4–6, the last with a single option. No options give no rows, so a row has
  // a first option whenever `par[0]!` is read for its key. The invisible box beside a lone option
  // keeps it at half the width.
  const pares = Array.from({ length: Math.ceil(grupo.opcoes.length / 2) }, (_, i) =>
    grupo.opcoes.slice(i * 2, i * 2 + 2),
  );
  return (
    <View style={{ gap: 8 }}>
      <View>
        <Texto papel="sobretitulo">{grupo.obrigatorio ? 'ESCOLHA OBRIGATÓRIA' : 'OPCIONAL'}</Texto>
        <Texto papel="rotulo">{grupo.nome}</Texto>
        {grupo.descricao ? <Texto papel="apoio">{grupo.descricao}</Texto> : null}
        <Texto papel="apoio">{grupo.multipla ? 'Pode escolher mais de uma' : 'Escolha uma opção'}</Texto>
      </View>
      {pares.map((par) => (
        <View key={par[0]!.token} style={{ flexDirection: 'row', gap: 8 }}>
          {par.map((opcao) => (
            <Opcao
              key={opcao.token}
              opcao={opcao}
              multipla={grupo.multipla}
              escolhida={escolhidas.includes(opcao.token)}
              aoTocar={() => enviar({ tipo: 'opcao', grupo, token: opcao.token })}
            />
          ))}
          {par.length === 1 && <View style={[estilos.opcao, estilos.vazia]} />}
        </View>
      ))}
    </View>
  );
}

/**
 * `multipla` changes no more than the role that is announced, checkbox or radio. Whether a tap
 * adds to the choice or replaces it is decided where the `opcao` action is handled, which is why
 * that action carries the whole group.
 */
interface PropsOpcao {
  opcao: OpcaoVisivel;
  multipla: boolean;
  escolhida: boolean;
  aoTocar: () => void;
}

/**
 * The label leaves out a missing `referencia`, so an option with a name alone is read without a
 * trailing comma.
 */
function Opcao({ opcao, multipla, escolhida, aoTocar }: PropsOpcao) {
  return (
    <Toque
      papel={multipla ? 'checkbox' : 'radio'}
      rotulo={[opcao.nome, opcao.referencia].filter(Boolean).join(', ')}
      marcado={escolhida}
      onPress={aoTocar}
      style={[estilos.opcao, escolhida && estilos.escolhida]}
    >
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="chip" cor={escolhida ? cores.marinho : cores.texto}>
          {opcao.nome}
        </Texto>
        {opcao.referencia ? <Texto papel="dica">{opcao.referencia}</Texto> : null}
      </View>
      {escolhida && <Icone nome="checkmark" tamanho={20} cor={cores.iconeEscolhido} />}
    </Toque>
  );
}

/**
 * Without a configuration it asks for the required options and shows no figures, so a price is not
 * seen before there is a combination to charge for.
 */
function Resultado({ novo: { contexto, resumo } }: { novo: Novo }) {
  const { configuracaoEscolhidaNovo: configuracao } = resumo;
  if (!configuracao) {
    return (
      <View style={estilos.resultado}>
        <Texto papel="sobretitulo">MONTE SEU ATENDIMENTO</Texto>
        <Texto papel="apoio">Escolha as opções obrigatórias acima para calcular preço e duração.</Texto>
      </View>
    );
  }
  // `as const` keeps each entry a pair of name and value, as the destructuring below expects. A
  // duration that is null or empty counts as 0 minutes, and one that comes as the text “45”
  // becomes the number 45.
  const figuras = [
    ['Valor', formatarMoeda(precoConfiguracao(configuracao, contexto.hoje))],
    ['Duração', textoDuracao(Number(configuracao.duracao_minutos || 0))],
  ] as const;
  return (
    <View style={estilos.resultado}>
      <Texto papel="sobretitulo">CONFIGURAÇÃO ENCONTRADA</Texto>
      <Texto papel="rotulo">{configuracao.nome || 'Configuração personalizada'}</Texto>
      <View style={{ flexDirection: 'row', gap: 12, marginTop: 4 }}>
        {figuras.map(([nome, valor]) => (
          <View key={nome} style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="dica">{nome}</Texto>
            <Texto papel="nome" encolher>
              {valor}
            </Texto>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `opcao` has its 2-point border from the start; `escolhida` changes colours alone, so nothing
 * shifts when an option is ticked. `vazia` makes border and background transparent but keeps the
 * size, as the filler has to take up its half of the row.
 */
const estilos = StyleSheet.create({
  espera: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  opcao: {
    flex: 1,
    minHeight: 48,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    paddingHorizontal: 12,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  vazia: { borderColor: 'transparent', backgroundColor: 'transparent' },
  escolhida: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  resultado: { backgroundColor: cores.fundo, borderRadius: 16, paddingHorizontal: 12, paddingVertical: 10 },
});
