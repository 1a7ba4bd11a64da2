/*
 * Lets the platform's owner see which companies are overdue and send messages to groups of them. A
 * message starts from the templates, is tried out with `montarPublicoDono`, which tells whom a
 * filter reaches and how the text reads, and is then handed over with `programarEnvioDono`. From
 * there it is followed by its id: listed, read with its recipients, or cancelled. All calls take
 * the owner's token and go through the helpers of `./chamada`.
 */
import type { Marcador, Numerico } from '@/services/admin/chamada';
import { segmento } from '@/services/nucleo/moduloApi';

import { enviar, ler, lerLista } from './chamada';

export interface ResumoInadimplencia {
  total?: Numerico;
  valor_em_atraso?: Numerico;
  /** Overdue companies without a valid WhatsApp number. */
  sem_whatsapp?: Numerico;
}

/**
 * `whatsapp_valido` is separate from `whatsapp`: a number may be present and still not be usable.
 */
export interface EmpresaInadimplente {
  empresa_id: number;
  nome?: string | null;
  logo_url?: string | null;
  responsavel_nome?: string | null;
  responsavel_telefone?: string | null;
  whatsapp?: string | null;
  whatsapp_valido?: Marcador;
  assinatura_status?: string | null;
  em_atraso_total?: Numerico;
  em_aberto_total?: Numerico;
  valor_mensal?: Numerico;
  dias_atraso?: Numerico;
  vencimento_mais_antigo?: string | null;
  proxima_cobranca_em?: string | null;
  ultima_cobranca_em?: string | null;
  pix_copia_cola?: string | null;
  url_painel?: string | null;
}

export interface VariavelMensagem {
  /** With its braces. */
  chave: string;
  descricao?: string | null;
}

/** Whom a message goes to; its fields are the composer's own. */
export type FiltroPublico = Record<string, unknown>;

export interface PublicoEnvio {
  validos?: Numerico;
  /**
   * The companies themselves, while `sem_whatsapp` in `ResumoInadimplencia` is only their number.
   * The same name has two shapes, so neither can be handled by name alone.
   */
  sem_whatsapp?: { nome?: string }[] | null;
  previa?: { empresa_nome?: string; texto?: string } | null;
}

/**
 * `filtro` and `mensagem` should be the ones last given to `montarPublicoDono`, or the preview
 * describes other recipients or another text than what is sent.
 */
export interface NovoEnvio {
  tipo: string;
  titulo: string;
  mensagem: string;
  filtro: FiltroPublico;
}

export interface DestinoEnvio {
  id: number;
  empresa_nome?: string | null;
  telefone?: string | null;
  status?: string | null;
  enviado_em?: string | null;
  agendado_para?: string | null;
  erro?: string | null;
  mensagem?: string | null;
}

/**
 * Serves the list, the detail and the reply to a new message alike, so `destinos` can't be counted
 * on.
 */
export interface EnvioMensagem {
  id: number;
  tipo?: string | null;
  titulo?: string | null;
  criado_em?: string | null;
  criado_por_nome?: string | null;
  total?: Numerico;
  enviados?: Numerico;
  pendentes?: Numerico;
  erros?: Numerico;
  cancelados?: Numerico;
  destinos?: DestinoEnvio[] | null;
}

export const buscarInadimplentesDono = (token: string) =>
  ler<{ resumo?: ResumoInadimplencia | null; empresas?: EmpresaInadimplente[] | null }>(
    token,
    '/inadimplentes',
  );

export const buscarModelosMensagem = (token: string) =>
  ler<{ cobranca_padrao?: string | null; variaveis?: VariavelMensagem[] | null }>(
    token,
    '/mensagens/modelos',
  );

/**
 * A POST because the filter and the text travel in the body; `le` marks it as a read, since no
 * message is to leave.
 */
export const montarPublicoDono = (token: string, filtro: FiltroPublico, mensagem: string) =>
  enviar<PublicoEnvio>(token, 'post', '/mensagens/publico', { filtro, mensagem }, { le: true });

/** Refused with the code "WHATSAPP_DESCONECTADO" while the platform has no number. */
export const programarEnvioDono = (token: string, dados: NovoEnvio) =>
  enviar<{ envio?: EnvioMensagem | null }>(token, 'post', '/mensagens', dados);

export const listarEnviosDono = (token: string) => lerLista<EnvioMensagem>(token, '/mensagens', 'envios');

/**
 * Path of one message already handed over; `resto` adds an action such as "/cancelar".
 */
const doEnvio = (id: number, resto = '') => `/mensagens/${segmento(id)}${resto}`;

export const detalharEnvioDono = (token: string, id: number) =>
  ler<{ envio?: EnvioMensagem | null }>(token, doEnvio(id));

/**
 * The reply tells how many were cancelled, not the new state of the message; for that, read it
 * again with `detalharEnvioDono`.
 */
export const cancelarEnvioDono = (token: string, id: number) =>
  enviar<{ cancelados?: Numerico }>(token, 'post', doEnvio(id, '/cancelar'));
