import { lerDataHora } from '@/lib/datas';
import type { EstadoWhatsapp, RespostaWhatsapp } from '@/services/configuracoes';
import type { Tom } from '@/ui/tema';

/** The connection as the service tells it. */
export interface StatusConexaoWhatsapp extends EstadoWhatsapp {
  numero_whatsapp?: string | null;
  ultima_conexao_em?: string | null;
}

const SITUACOES: Record<string, { texto: string; tom: Tom }> = {
  conectado: { texto: 'Conectado', tom: 'verde' },
  desconectado: { texto: 'Desconectado', tom: 'cinza' },
  qr_gerado: { texto: 'QR gerado', tom: 'ambar' },
  aguardando_qr: { texto: 'Aguardando QR', tom: 'ambar' },
  aguardando_codigo: { texto: 'Aguardando código', tom: 'ambar' },
  erro: { texto: 'Erro', tom: 'vermelho' },
  desconhecido: { texto: 'Desconhecido', tom: 'cinza' },
};

/** The state's key; that of the reply itself before that of the record within it. */
export function estadoDe(resposta: RespostaWhatsapp | null | undefined): string {
  const { status } = resposta ?? {};
  const informado = resposta?.status_conexao || (typeof status === 'object' && status?.status_conexao);
  return String(informado || 'desconhecido')
    .trim()
    .toLowerCase();
}

export const situacaoDe = (estado: string): { texto: string; tom: Tom } =>
  Object.hasOwn(SITUACOES, estado) ? SITUACOES[estado]! : { texto: estado, tom: 'cinza' };

/**
 * When a new connection may be tried again, in milliseconds; null when nothing has to be waited for. The seconds left
 * decide where they came: the date names no time zone, and the service's needn't be the phone's.
 */
export function obterCooldownWhatsappAte(resposta: RespostaWhatsapp, agora: number): number | null {
  const { status } = resposta;
  const dados = { ...resposta, ...(typeof status === 'object' ? status : null) };
  const segundos = dados.cooldown_pareamento_segundos ?? dados.retryAfterSeconds ?? dados.retry_after_seconds;
  const ate =
    segundos == null
      ? (lerDataHora(dados.cooldown_pareamento_ate ?? dados.cooldown_ate)?.getTime() ?? 0)
      : agora + Number(segundos) * 1000;
  return ate > agora ? ate : null;
}

const AGUARDE = /aguarde\s+(?:(\d+)\s*m)?\s*(?:(\d+)\s*s)?/i;
const REMOCAO = /whatsapp_remote_revoke_cooldown|finalizando a remoção do aparelho anterior/i;

/** The same from the text of a refused attempt. */
export function cooldownDaFalha(mensagem: string, agora: number): number | null {
  const [, minutos = 0, segundos = 0] = AGUARDE.exec(mensagem) ?? [];
  const espera = (Number(minutos) * 60 + Number(segundos)) * 1000;
  if (espera > 0) return agora + espera;
  return REMOCAO.test(mensagem) ? agora + 600_000 : null;
}

const ERROS = [
  [/restart required|stream errored/i, 'Finalizando conexão do WhatsApp...'],
  [/connection failure/i, 'Não foi possível concluir a conexão. Gere um novo QR Code.'],
  [/unauthorized/i, 'A sessão expirou. Gere um novo QR Code para conectar novamente.'],
  [/connection closed/i, 'A conexão foi encerrada e está sendo retomada.'],
] as const;

export function traduzirErroWhatsApp(texto: string | null | undefined): string {
  const limpo = texto?.trim() ?? '';
  return ERROS.find(([padrao]) => padrao.test(limpo))?.[1] ?? (limpo || 'Falha na conexão do WhatsApp.');
}

/** "4m30s", "2m", "45s". */
export function textoRestante(segundos: number): string {
  const total = Math.max(0, Math.ceil(segundos));
  const [minutos, resto] = [Math.floor(total / 60), total % 60];
  return [minutos && `${minutos}m`, (resto || !minutos) && `${resto}s`].filter(Boolean).join('');
}

/** What is typed on the phone, in fours: at most eight letters and digits. */
export const partesDoCodigo = (codigo: string): string[] =>
  codigo
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase()
    .slice(0, 8)
    .match(/.{1,4}/g) ?? [];
