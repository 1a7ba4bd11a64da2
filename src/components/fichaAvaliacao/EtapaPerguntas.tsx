/*
 * Shows the questions step: a progress box for the mandatory questions, the form's general remarks
 * and one numbered card per question. Answers are kept in estado.respostas; each card receives its
 * own through respostaDe and sends a change back as a 'responder' action, after which the progress
 * and the card's colours follow from the new state. Cards also report their position to foco on
 * layout, so that focusing a field can scroll to the card it belongs to.
 */
import { View } from 'react-native';

import type { PerguntaFicha } from '@/services/fichas';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Nota } from '@/ui/pagina/Nota';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Pente } from '@/ui/Pente';
import { Petala } from '@/ui/Petala';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { campoDaPergunta, obrigatoriasRespondidas, respondida, respostaDe } from './regras';
import { RespostaPergunta } from './RespostaPergunta';
import type { Foco } from './useRolagemAoFocar';
import type { FichaEmUso } from './useFichaAvaliacao';

/**
 * Without a ficha there is nothing to ask, so it renders nothing. The numbers on the cards are
 * positions in ficha.perguntas starting at 1, while keys and answers go by question id; reordering
 * the questions changes the numbers but not which answer belongs to which card.
 */
export function EtapaPerguntas({ uso, foco }: { uso: FichaEmUso; foco: Foco }) {
  const { estado, dispatch } = uso;
  const { ficha, respostas } = estado;
  if (!ficha) return null;
  return (
    <>
      <Progresso {...obrigatoriasRespondidas(ficha, respostas)} />
      {ficha.observacoes_gerais ? (
        <Nota tipo="neutra" icone="information-circle-outline" texto={ficha.observacoes_gerais} />
      ) : null}
      {(ficha.perguntas ?? []).map((pergunta, i) => (
        <CartaoResposta
          key={pergunta.id}
          numero={i + 1}
          pergunta={pergunta}
          resposta={respostaDe(respostas, pergunta)}
          dispatch={dispatch}
          foco={foco}
        />
      ))}
      <Texto papel="apoio" style={{ paddingHorizontal: 4 }}>
        <Texto papel="apoio" cor={cores.erro}>
          *
        </Texto>
        {' Resposta obrigatória para finalizar.'}
      </Texto>
    </>
  );
}

interface RespostaProps {
  numero: number;
  pergunta: PerguntaFicha;
  /**
   * Undefined until something is recorded for the question; the array form holds several values
   * for one question.
   */
  resposta: string | string[] | undefined;
  dispatch: FichaEmUso['dispatch'];
  foco: Foco;
}

/** A component of its own, so that typing one answer redraws no other question. */
function CartaoResposta({ numero, pergunta, resposta, dispatch, foco }: RespostaProps) {
  // The id as text is the key for the dispatched answer and is also part of the name given to
  // foco. medir and aoFocar must receive the same `pergunta-…` name, or the focus would look for a
  // position that was never measured.
  const perguntaId = String(pergunta.id);
  // Affects just the colour of the number's petal; the answer itself is passed on as it is.
  const dada = respondida(resposta);
  return (
    <View onLayout={foco.medir(`pergunta-${perguntaId}`)}>
      <ParteFormulario nome={campoDaPergunta(pergunta)} valor={resposta}>
        <Cartao>
          <View style={{ flexDirection: 'row', gap: 10, marginBottom: 10 }}>
            <Petala tamanho={28} fundo={dada ? cores.escolhido : cores.quieto} style={{ marginTop: -2 }}>
              <Texto
                papel="pilula"
                peso={700}
                cor={dada ? cores.iconeEscolhido : cores.apoio}
                maxFontSizeMultiplier={1}
              >
                {numero}
              </Texto>
            </Petala>
            <View style={{ flex: 1 }}>
              <Texto papel="nome">
                {pergunta.titulo}
                {pergunta.obrigatoria && <Texto cor={cores.erro}> *</Texto>}
              </Texto>
              {pergunta.ajuda ? <Texto papel="apoio">{pergunta.ajuda}</Texto> : null}
            </View>
          </View>
          <RespostaPergunta
            pergunta={pergunta}
            resposta={resposta}
            aoResponder={(nova) => dispatch({ tipo: 'responder', perguntaId, resposta: nova })}
            aoFocar={() => foco.aoFocar(`pergunta-${perguntaId}`)}
          />
        </Cartao>
      </ParteFormulario>
    </View>
  );
}

/**
 * Counts mandatory questions alone, so optional answers don't move the bar. With ok 3 and total 12
 * the text reads "3 de 12 obrigatórias respondidas" and the bar gets 3 / 12 = 0.25.
 */
function Progresso({ ok, total }: { ok: number; total: number }) {
  // The total > 0 test keeps a form without mandatory questions from turning green, since 0 === 0
  // would otherwise count as complete.
  const completa = total > 0 && ok === total;
  // One mandatory question has its own branch because the Portuguese noun and participle change
  // with the number.
  const texto =
    total === 0
      ? 'Nenhuma pergunta obrigatória'
      : total === 1
        ? `${ok} de 1 obrigatória respondida`
        : `${ok} de ${total} obrigatórias respondidas`;
  // The bar is drawn just when total is above 0, which also avoids dividing by zero. Up to 12
  // questions each get a tooth of their own; above that the bar has a fixed 20, so 30 questions
  // are shown as a proportion and not one by one.
  return (
    <View
      style={{
        gap: 8,
        padding: 12,
        borderRadius: raios.chip,
        backgroundColor: completa ? tons.verde.fundo : cores.cartao,
        borderWidth: 1,
        borderColor: completa ? tons.verde.linha : cores.linha,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Icone
          nome={completa ? 'checkmark-circle' : 'list'}
          tamanho={20}
          cor={completa ? tons.verde.texto : cores.destaque}
        />
        <Texto papel="rotulo" cor={completa ? tons.verde.texto : cores.marinho} style={{ flex: 1 }}>
          {texto}
        </Texto>
      </View>
      {total > 0 && (
        <Pente
          valor={ok / total}
          dentes={total <= 12 ? total : 20}
          altura={8}
          cor={completa ? tons.verde.forte : cores.marca}
        />
      )}
    </View>
  );
}
