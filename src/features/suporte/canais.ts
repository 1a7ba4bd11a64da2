/*
 * Builds the WhatsApp, e-mail and YouTube links from the support configuration, filling in the
 * company's name, and counts the channels that came out with a link.
 */
import { linkWhatsapp } from '@/lib/telefone';
import type { Usuario } from '@/services/session';
import type { ConfiguracaoSuporte } from '@/services/suporte';

/**
 * Sent when the configured message is missing or blank.
 */
const MENSAGEM = 'Olá! Preciso de suporte no painel QAV Duzava.';

const aparar = (valor: unknown): string => String(valor ?? '').trim();

/**
 * The first name that isn't blank wins, in this order.
 */
export const nomeDaEmpresa = (usuario: Usuario | null | undefined): string =>
  [usuario?.empresa?.nome, usuario?.empresa_nome, usuario?.nome_empresa].map(aparar).find(Boolean) ??
  'Não informada';

export interface Canais {
  whatsapp: string;
  email: string;
  youtube: string;
}

/** The way to each channel; empty for one that isn't configured. "{empresa}" in a text is the company's name. */
export function montarCanais(suporte: ConfiguracaoSuporte, empresa: string): Canais {
  // The replacement is a function so that a '$' in the company's name is taken literally.
  const preencher = (texto: unknown) => aparar(aparar(texto).replaceAll('{empresa}', () => empresa));
  const endereco = aparar(suporte.email_endereco);
  // Empty parts drop out here, so a mail without subject and text gets no '?' at all.
  const partes = [
    ['subject', preencher(suporte.email_assunto)],
    ['body', preencher(suporte.email_mensagem)],
  ]
    .filter(([, texto]) => texto)
    .map(([nome, texto = '']) => `${nome}=${encodeURIComponent(texto)}`);
  // Without an address the mail link stays empty, even when a subject is set.
  return {
    whatsapp: linkWhatsapp(suporte.whatsapp_numero, preencher(suporte.whatsapp_mensagem) || MENSAGEM, {
      internacional: true,
    }),
    email: endereco && `mailto:${endereco}${partes.length ? `?${partes.join('&')}` : ''}`,
    youtube: aparar(suporte.youtube_url),
  };
}

export function textoCanais(canais: Canais): string {
  // Counts by the empty text that marks a missing channel.
  const total = Object.values(canais).filter(Boolean).length;
  return total === 1 ? '1 canal de atendimento disponível' : `${total} canais de atendimento disponíveis`;
}
