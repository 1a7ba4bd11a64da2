/*
 * Shows one send with its recipients and lets the owner cancel those still waiting. The load feeds
 * everything: the recipients marked "pendente" decide whether the sheet keeps reloading, shows the
 * queue note and offers the cancel key. Cancelling asks first, then counts what really stopped,
 * since messages may leave while the owner decides. Afterwards the history queries are invalidated
 * too.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { formatarDataHora } from '@/lib/datas';
import { contar } from '@/lib/texto';
import { comoLista, numeroSeguro } from '@/lib/valores';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { cancelarEnvioDono, detalharEnvioDono, type DestinoEnvio } from '@/services/dono/mensagens';
import { Botao } from '@/ui/teclas/Botao';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';

import { EstadoLista } from '../../EstadoLista';
import { useAcoesToast } from '../../useAcoesToast';
import { useCargaDono } from '../../useCargaDono';
import { useRepetir } from '../../useRepetir';
import { tipoEnvio } from './envios';
import { LinhaDestino } from './LinhaDestino';

/** One send: who got it, who is still waiting, and the way to stop what hasn't left. */
export function DetalheEnvioFolha({ id, ...janela }: PropsJanela & { id: number }) {
  const consultas = useQueryClient();
  // The id of the one row that is open: opening another closes it, and tapping it again leaves
  // none.
  const [aberto, setAberto] = useState<number | null>(null);
  const carga = useCargaDono({
    chave: ['dono-envio', id],
    falha: 'Erro ao carregar o envio.',
    // The token is kept beside the answer so that cancelling uses the one this send was loaded
    // with.
    carregar: async (token) => ({ envio: (await detalharEnvioDono(token, id)).envio ?? null, token }),
  });
  const acoes = useAcoesToast(carga);
  const envio = carga.dados?.envio;
  const destinos = comoLista<DestinoEnvio>(envio?.destinos);
  const pendentes = destinos.filter(({ status }) => status === 'pendente');
  const naFila = pendentes.length;
  // Reloading needs both a visible sheet and a waiting recipient. Once the last one leaves the
  // queue, naFila is 0 and the repetition ends.
  useRepetir(janela.visivel && naFila, 10_000, carga.recarregar);

  const cancelar = async (token: string) => {
    // Counts what was waiting when the key was tapped, so the number may be higher than what is
    // cancelled in the end.
    const frase = contar(
      naFila,
      'mensagem ainda não enviada é cancelada',
      'mensagens ainda não enviadas são canceladas',
    );
    // Filled by the check below and read by sucesso, for the case where the cancel brought no
    // answer of its own.
    let canceladas = 0;
    await acoes.executar(id, {
      confirmar: {
        titulo: 'Cancelar o que está na fila?',
        mensagem: `${frase}. As que já saíram não voltam.`,
        textoConfirmar: 'Cancelar envio',
        perigo: true,
      },
      // The second function reads the send again to learn whether the cancel took hold. It gives
      // true if something stopped, false if nothing did, and undefined for an empty list, which
      // proves neither.
      chamar: () =>
        enviarUmaVez(
          () => cancelarEnvioDono(token, id),
          async () => {
            // Those that have left meanwhile weren't cancelled.
            const atuais = comoLista<DestinoEnvio>((await detalharEnvioDono(token, id)).envio?.destinos);
            // Counts only recipients that were waiting at the tap and are cancelled now, so
            // earlier cancellations stay out. With 5 waiting and 2 sent meanwhile, the result is
            // 3.
            const paradas = atuais.filter(
              (atual) => atual.status === 'cancelado' && pendentes.some((antes) => antes.id === atual.id),
            );
            canceladas = paradas.length;
            return atuais.length > 0 ? canceladas > 0 : undefined;
          },
        ),
      sucesso: (resposta) =>
        `${contar(resposta ? numeroSeguro(resposta.cancelados) : canceladas, 'mensagem cancelada', 'mensagens canceladas')}.`,
      falha: 'Erro ao cancelar.',
    });
    // Not tied to success: even a failed attempt may come from a list that is out of date.
    void consultas.invalidateQueries({ queryKey: ['dono-envios'] });
  };

  // Used as a maximum, so a short list keeps the sheet low; in a window 800 high the list scrolls
  // beyond 496.
  const altura = useWindowDimensions().height * 0.62;
  return (
    <Folha
      {...janela}
      semPerda
      titulo={envio?.titulo || 'Envio'}
      apoio={
        envio ? `${tipoEnvio(envio.tipo).nome} · ${formatarDataHora(envio.criado_em, { ilegivel: '—' })}` : ''
      }
      rolavel={false}
      rodape={
        naFila > 0 && (
          <Botao
            variante="perigoCheio"
            icone="stop-circle-outline"
            texto={`Cancelar ${naFila} na fila`}
            ocupado={acoes.ocupado(id)}
            aoTocar={() => carga.dados && void cancelar(carga.dados.token)}
          />
        )
      }
    >
      <FlatList
        data={destinos}
        keyExtractor={(destino) => String(destino.id)}
        style={{ maxHeight: altura }}
        ListHeaderComponent={
          <View style={estilos.cabeca}>
            <EstadoLista carga={carga} />
            {naFila > 0 && (
              <Nota
                tipo="info"
                icone="time-outline"
                titulo="Enviando pela fila"
                texto={
                  carga.mensagem?.texto ?? 'Uma mensagem a cada 40 segundos. Esta tela atualiza sozinha.'
                }
              />
            )}
          </View>
        }
        renderItem={({ item }) => (
          <LinhaDestino
            destino={item}
            aberto={aberto === item.id}
            aoTocar={() => setAberto((antes) => (antes === item.id ? null : item.id))}
          />
        )}
        ListFooterComponent={
          destinos.length ? (
            <Texto papel="apoio" centro style={estilos.nota}>
              Toque em uma empresa para ver a mensagem que ela recebeu.
            </Texto>
          ) : null
        }
      />
    </Folha>
  );
}

const estilos = StyleSheet.create({ cabeca: { gap: 8, paddingBottom: 4 }, nota: { paddingVertical: 10 } });
