/*
 * Turns the header's stored values into what the fields edit, and back. `lerTopo` fills in the
 * texts that were never set and makes booleans of the badge flags; `montarTopo` makes numbers of
 * them again. The filled-in texts are part of the record from then on, so they are sent with a
 * save even if nobody typed them.
 */
import type { TopoDiduramento } from '@/services/configuracoesExtras';

import type { Empresa } from '../empresa/empresa';

/** The texts over the booking page's cover, as typed; an empty one doesn't show there. */
export interface Topo {
  agendamento_saudacao: string;
  agendamento_titulo: string;
  agendamento_subtitulo: string;
  agendamento_selo_texto: string;
  agendamento_mostrar_status: boolean;
  agendamento_mostrar_endereco: boolean;
}

/**
 * The extra badge has no entry: never set, it reads as ''.
 */
export const TOPO_PADRAO = {
  agendamento_saudacao: 'Olá! 👋',
  agendamento_titulo: 'Agende seu horário',
  agendamento_subtitulo: 'Escolha o serviço, profissional, data e horário de forma rápida e prática.',
} as const;

type DaEmpresa = Pick<Empresa, 'nome' | 'texto_boas_vindas'> | null;

/**
 * The welcome text comes first, then a sentence with the company's name, then the general text.
 * Both values are trimmed, so blanks alone count as missing: the name ' Studio ' with the welcome
 * text ' ' gives "Agende seu horário com Studio. ...".
 */
function subtituloDe(empresa: DaEmpresa): string {
  const nome = empresa?.nome.trim();
  return (
    empresa?.texto_boas_vindas.trim() ||
    (nome
      ? `Agende seu horário com ${nome}. Selecione o serviço, escolha o profissional, o dia e toque em um horário disponível.`
      : TOPO_PADRAO.agendamento_subtitulo)
  );
}

/**
 * Null and undefined are checked first because `Number(null)` is 0 and would read as off. The text
 * '0' becomes 0 and is off.
 */
const mostra = (valor: unknown) => valor === null || valor === undefined || Number(valor) !== 0;

/** A text that was never set gets what the page shows in its place; one that was emptied stays empty. */
export const lerTopo = (lido: TopoDiduramento, empresa: DaEmpresa): Topo => ({
  agendamento_saudacao: lido.agendamento_saudacao ?? TOPO_PADRAO.agendamento_saudacao,
  agendamento_titulo: lido.agendamento_titulo ?? TOPO_PADRAO.agendamento_titulo,
  agendamento_subtitulo: lido.agendamento_subtitulo ?? subtituloDe(empresa),
  agendamento_selo_texto: lido.agendamento_selo_texto ?? '',
  agendamento_mostrar_status: mostra(lido.agendamento_mostrar_status),
  agendamento_mostrar_endereco: mostra(lido.agendamento_mostrar_endereco),
});

/**
 * The flags have to come after the spread, or its booleans would overwrite the numbers. The texts
 * go as typed, without trimming.
 */
export const montarTopo = (topo: Topo): TopoDiduramento => ({
  ...topo,
  agendamento_mostrar_status: topo.agendamento_mostrar_status ? 1 : 0,
  agendamento_mostrar_endereco: topo.agendamento_mostrar_endereco ? 1 : 0,
});
