/*
 * Lists the latest automatic messages under a line that sums up each automation type. Types are
 * turned into titles by titulo and moments into short text by quando, and both give an empty
 * string when they have nothing to show. A row joins only the parts that aren't empty, so no stray
 * separator is left.
 */
import { StyleSheet, View } from 'react-native';

import { lerDataHora } from '@/lib/datas';
import { comoLista, ligado } from '@/lib/valores';
import {
  AUTOMACOES_INFO,
  type EnvioRelacionamento,
  type EnviosRelacionamento,
  type TipoAutomacao,
} from '@/services/relacionamento';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/**
 * Counts rows, taken from the front of the list in the order received; it has nothing to do with
 * the 30 days of the summary.
 */
const MOSTRADOS = 30;

/**
 * An unknown type falls back to its raw name, and a missing one to an empty string.
 */
const titulo = (tipo: string | null | undefined): string =>
  AUTOMACOES_INFO.find((info) => info.tipo === tipo)?.titulo ?? tipo ?? '';

/** "18/03, 09:10" by the phone's own clock, on one line; a day alone stays one. */
export function quando(criadoEm: unknown): string {
  const data = lerDataHora(criadoEm);
  if (!data) return '';
  const dois = (numero: number) => String(numero).padStart(2, '0');
  // getMonth counts from 0, so March is 2 and needs the + 1 to read “03”.
  const dia = `${dois(data.getDate())}/${dois(data.getMonth() + 1)}`;
  // Tested on the raw text, because a parsed date has an hour even when none was given: “T09:10”
  // matches on “9:1”, a bare day doesn't.
  const temHora = /\d:\d/.test(String(criadoEm));
  return temHora ? `${dia},\u00a0${dois(data.getHours())}:${dois(data.getMinutes())}` : dia;
}

/** "Aniversário 3 (1 voltaram)" */
function resumir(resumo: EnviosRelacionamento['resumo_30d'], tipo: TipoAutomacao): string {
  // A type without a summary gives two undefined values; Number makes them NaN and || 0 turns that
  // into “0 (0 voltaram)”.
  const { enviados, voltaram } = resumo?.[tipo] ?? {};
  return `${titulo(tipo)} ${Number(enviados) || 0} (${Number(voltaram) || 0} voltaram)`;
}

/** What went out by itself, and whom it brought back. */
export function Envios({ envios, resumo_30d }: EnviosRelacionamento) {
  const lista = comoLista(envios).slice(0, MOSTRADOS);
  return (
    <Cartao
      titulo="Últimos envios"
      apoio={`Últimos 30 dias: ${AUTOMACOES_INFO.map(({ tipo }) => resumir(resumo_30d, tipo)).join(' · ')}`}
    >
      {lista.length === 0 && <Texto papel="apoio">Nenhuma mensagem automática enviada ainda.</Texto>}
      {lista.map((envio, i) => (
        <Envio key={envio.id ?? `sem-id-${i}`} envio={envio} />
      ))}
    </Cartao>
  );
}

function Envio({
  envio: { cliente_nome, tipo, criado_em, cupom_codigo, cupom_usado },
}: {
  envio: EnvioRelacionamento;
}) {
  // Settled once through ligado, so the label's “usado” and its colour agree.
  const usado = ligado(cupom_usado);
  return (
    <View style={estilos.envio}>
      <View style={estilos.textos}>
        <Texto papel="rotulo">{cliente_nome || 'Cliente'}</Texto>
        <Texto papel="apoio">{[titulo(tipo), quando(criado_em)].filter(Boolean).join(' · ')}</Texto>
      </View>
      {cupom_codigo ? (
        <Etiqueta texto={`${cupom_codigo}${usado ? ' · usado' : ''}`} tom={usado ? 'verde' : 'violeta'} />
      ) : null}
    </View>
  );
}

const estilos = StyleSheet.create({
  envio: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 6,
    borderTopWidth: 1,
    borderColor: cores.linha,
  },
  textos: { flex: 1, minWidth: 0 },
});
