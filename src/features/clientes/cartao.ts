/*
 * Turns a client into the short texts of a list card: a row of coloured labels and one line about
 * the next booking. The labels come from the shared rules in pessoa and from the package counts on
 * the record, and those that depend on the date take the day from the caller. Neither function
 * keeps or changes anything, so both can run at each render.
 */
import { numeroSeguro } from '@/lib/valores';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import { formatarData, formatarHora } from './formatos';
import {
  aniversarioNoMes,
  clienteParadoHa,
  clienteRecorrente,
  clienteSemVisita,
  clienteTemProximoDiduramento,
  clienteTemTelefone,
  relacionados,
  temGoogle,
  type Hoje,
  type Pessoa,
} from './pessoa';

export interface EtiquetaCliente {
  texto: string;
  icone: NomeIcone;
  tom: Tom;
}

/**
 * The phone label stands last in the list, so it is the first to give way when more than this many
 * apply.
 */
const MAXIMO = 5;

/** What marks a client, the most telling first. */
export function etiquetasDe(pessoa: Pessoa, hoje: Hoje): EtiquetaCliente[] {
  const { cliente } = pessoa;
  // Counts the records of one person, so a label is worth showing only from two on.
  const juntos = relacionados(cliente);
  // The order here is the priority: an entry is false where its condition fails, and moving one
  // changes which labels survive the cut. The phone entry has a label either way, so no client is
  // left without one.
  const etiquetas: (EtiquetaCliente | false)[] = [
    temGoogle(cliente) && { texto: 'Google', icone: 'logo-google', tom: 'ciano' },
    juntos > 1 && { texto: `${juntos} cadastros`, icone: 'git-merge-outline', tom: 'cinza' },
    numeroSeguro(cliente.pacotes_ativos) > 0 && {
      texto: `${numeroSeguro(cliente.creditos_pacote_disponiveis)} créditos`,
      icone: 'sparkles',
      tom: 'violeta',
    },
    numeroSeguro(cliente.pacotes_pendentes) > 0 && {
      texto: 'Pacote pendente',
      icone: 'hourglass-outline',
      tom: 'ambar',
    },
    clienteRecorrente(pessoa) && { texto: 'Recorrente', icone: 'repeat', tom: 'esmeralda' },
    aniversarioNoMes(pessoa, hoje) && { texto: 'Aniversário', icone: 'gift', tom: 'esmeralda' },
    clienteSemVisita(pessoa) && { texto: 'Sem visita', icone: 'sparkles', tom: 'ambar' },
    clienteParadoHa(pessoa, 60, hoje) && { texto: 'Parado 60+', icone: 'time-outline', tom: 'ambar' },
    clienteTemProximoDiduramento(pessoa) && { texto: 'Tem retorno', icone: 'calendar', tom: 'ciano' },
    clienteTemTelefone(pessoa)
      ? { texto: 'WhatsApp', icone: 'logo-whatsapp', tom: 'cinza' }
      : { texto: 'Sem WhatsApp', icone: 'call-outline', tom: 'ambar' },
  ];
  // The false entries go first, so that they don't use up places; cutting before filtering could
  // leave a card with fewer labels than apply.
  return etiquetas.filter((etiqueta) => etiqueta !== false).slice(0, MAXIMO);
}

/** "17/12/2025 · 10:30 · Corte feminino". */
export function textoProximo({ cliente }: Pessoa): string {
  const {
    proximo_agendamento_data: data,
    proximo_agendamento_hora: hora,
    proximo_servico: servico,
  } = cliente;
  // The hour is used only along with a date. Without a date, '09:30' and 'Corte' become 'Sem
  // próximo horário · Corte'.
  const quando = data ? [formatarData(data), formatarHora(hora)] : ['Sem próximo horário'];
  // Empty parts are dropped before joining, so a missing hour or service leaves no stray
  // separator.
  return [...quando, servico].filter(Boolean).join(' · ');
}
