/*
 * Lays out a form for reading, from top to bottom: a wrapping row of facts, the final note, the
 * questions with their answers, the photos and the reason for discarding. Everything comes from
 * the ficha passed in and no state is kept; sessao is only handed on to the photo grid. Blocks
 * without data are left out, except the date, result and validity blocks and the questions' card.
 * Resposta turns one raw answer into what its question's type shows.
 */
import { View } from 'react-native';

import {
  dataBRFicha,
  moedaFicha,
  seloResultado,
  textoSituacaoFicha,
  type Ficha,
  type PerguntaFicha,
  type SessaoFichas,
} from '@/services/fichas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Nota } from '@/ui/pagina/Nota';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { GradeFotos } from './GradeFotos';
import { InfoBloco, SeloFicha } from './pecas';
import { respondida, respostaDe } from './regras';

/** A form that can only be read. */
export function LeituraFicha({ ficha, sessao }: { ficha: Ficha; sessao: SessaoFichas }) {
  // A missing badge becomes a dash below, so the result block keeps its place in the row.
  const resultado = seloResultado(ficha.resultado);
  // Only null and undefined count as no estimate, so a saved 0 still gets its block.
  const valor = ficha.valor_estimado ?? null;
  // The test below is "fotos > 0" and not "fotos" alone: a bare 0 would be rendered as a child,
  // and React Native refuses text outside a text component.
  const fotos = ficha.fotos?.length ?? 0;
  return (
    <>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        <InfoBloco rotulo="Realizada em" valor={dataBRFicha(ficha.realizada_em || ficha.criado_em)} />
        <InfoBloco rotulo="Resultado" valor={resultado ? <SeloFicha selo={resultado} /> : '—'} />
        <InfoBloco rotulo="Validade" valor={<SeloFicha selo={textoSituacaoFicha(ficha)} />} />
        {valor !== null && <InfoBloco rotulo="Valor estimado" valor={moedaFicha(valor)} />}
        {ficha.duracao_estimada_minutos ? (
          <InfoBloco rotulo="Duração estimada" valor={`${ficha.duracao_estimada_minutos} min`} />
        ) : null}
        {ficha.profissional_recomendado_nome ? (
          <InfoBloco rotulo="Profissional recomendado" valor={ficha.profissional_recomendado_nome} />
        ) : null}
      </View>

      {ficha.observacao_final ? (
        <Cartao>
          <Texto papel="subrotulo">Observação final</Texto>
          <Texto papel="corpo" style={{ marginTop: 4 }}>
            {ficha.observacao_final}
          </Texto>
        </Cartao>
      ) : null}

      <Cartao style={{ paddingVertical: 4 }}>
        {(ficha.perguntas ?? []).map((pergunta, i) => (
          <View
            key={pergunta.id}
            style={{ paddingVertical: 10, gap: 3, borderTopWidth: i ? 1 : 0, borderColor: cores.linha }}
          >
            <Texto papel="apoio">{pergunta.titulo}</Texto>
            <Resposta pergunta={pergunta} ficha={ficha} />
          </View>
        ))}
      </Cartao>

      {fotos > 0 && (
        <View style={{ gap: 8 }}>
          <Texto papel="nome" titulo>{`Fotos (${fotos})`}</Texto>
          <GradeFotos sessao={sessao} ficha={ficha} />
        </View>
      )}
      {ficha.cancelada_motivo ? (
        <Nota tipo="neutra" icone="trash-outline" texto={`Motivo do descarte: ${ficha.cancelada_motivo}`} />
      ) : null}
    </>
  );
}

function Resposta({ pergunta, ficha }: { pergunta: PerguntaFicha; ficha: Ficha }) {
  // A form without answers is read as an empty map, which leads to "Sem resposta".
  const resposta = respostaDe(ficha.respostas ?? {}, pergunta);
  if (!respondida(resposta)) {
    return (
      <Texto papel="corpo" cor={cores.apoio} style={{ fontStyle: 'italic' }}>
        Sem resposta
      </Texto>
    );
  }
  // The options serve as keys, so one answer can't hold the same option twice.
  if (Array.isArray(resposta)) {
    return (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 2 }}>
        {resposta.map((opcao) => (
          <Pilula key={opcao} texto={opcao} />
        ))}
      </View>
    );
  }
  // For a yes/no question each given answer other than 'sim' reads as 'Não'. Dates share the
  // formatter of the date block above, and the remaining types are shown as plain text.
  const texto =
    pergunta.tipo === 'sim_nao'
      ? resposta === 'sim'
        ? 'Sim'
        : 'Não'
      : pergunta.tipo === 'data'
        ? dataBRFicha(resposta)
        : String(resposta);
  return <Texto papel="rotulo">{texto}</Texto>;
}
