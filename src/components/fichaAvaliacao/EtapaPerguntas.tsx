import { View } from 'react-native';

import { Cartao } from '@/ui/Cartao';
import { Icone } from '@/ui/Icone';
import { Pente } from '@/ui/Pente';
import { Petala } from '@/ui/Petala';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { Nota } from './pecas';
import { obrigatoriasRespondidas, respondida, respostaDe } from './regras';
import { RespostaPergunta } from './RespostaPergunta';
import type { Foco } from './useRolagemAoFocar';
import type { FichaEmUso } from './useFichaAvaliacao';

export function EtapaPerguntas({ uso, foco }: { uso: FichaEmUso; foco: Foco }) {
  const { estado, dispatch } = uso;
  const { ficha, respostas } = estado;
  if (!ficha) return null;
  return (
    <>
      <Progresso {...obrigatoriasRespondidas(ficha, respostas)} />
      {ficha.observacoes_gerais ? (
        <Nota icone="information-circle-outline">{ficha.observacoes_gerais}</Nota>
      ) : null}
      {(ficha.perguntas ?? []).map((pergunta, i) => {
        const chave = String(pergunta.id);
        const resposta = respostaDe(respostas, pergunta);
        return (
          <View key={chave} onLayout={foco.medir(`pergunta-${chave}`)}>
            <Cartao>
              <View style={{ flexDirection: 'row', gap: 10, marginBottom: 10 }}>
                <Petala
                  tamanho={28}
                  fundo={respondida(resposta) ? cores.escolhido : cores.quieto}
                  style={{ marginTop: -2 }}
                >
                  <Texto
                    papel="pilula"
                    peso={700}
                    cor={respondida(resposta) ? cores.iconeEscolhido : cores.apoio}
                    maxFontSizeMultiplier={1}
                  >
                    {i + 1}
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
                aoResponder={(nova) => dispatch({ tipo: 'responder', perguntaId: chave, resposta: nova })}
                aoFocar={() => foco.aoFocar(`pergunta-${chave}`)}
              />
            </Cartao>
          </View>
        );
      })}
      <Texto papel="apoio" style={{ paddingHorizontal: 4 }}>
        <Texto papel="apoio" cor={cores.erro}>
          *
        </Texto>
        {' Resposta obrigatória para finalizar.'}
      </Texto>
    </>
  );
}

function Progresso({ ok, total }: { ok: number; total: number }) {
  const completa = total > 0 && ok === total;
  const texto =
    total === 0
      ? 'Nenhuma pergunta obrigatória'
      : total === 1
        ? `${ok} de 1 obrigatória respondida`
        : `${ok} de ${total} obrigatórias respondidas`;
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
