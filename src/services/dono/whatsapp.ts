/*
 * Connects the platform's own WhatsApp number, watches its state and sends a test message. Linking
 * goes by picture or by a code for a given number, and the state is then read again with
 * `buscarWhatsappDono`. Requests that may be made twice without harm are marked `repetivel`.
 */
import type { Marcador } from '@/services/admin/chamada';

import { enviar, ler } from './chamada';

/** The platform's own WhatsApp number. */
export interface WhatsappDono {
  status_conexao?: string | null;
  /**
   * Either a plain text or a record with its own state and number, so check which it is before
   * reading a field.
   */
  status?: { status_conexao?: string; conectado?: Marcador; numero_whatsapp?: string } | string | null;
  numero_whatsapp?: string | null;
  ultimo_erro?: string | null;
  qr_image?: string | null;
  /**
   * The pairing code may come under this name or either of the two below; a reader has to try all
   * three.
   */
  pairing_code?: string | null;
  codigo_pareamento?: string | null;
  pairingCode?: string | null;
}

/** What these replies tell is how the connection stands. */
const DA_CONEXAO = { leSucesso: 'comDados' } as const;

export const buscarWhatsappDono = (token: string) =>
  ler<WhatsappDono>(token, '/whatsapp/status', undefined, DA_CONEXAO);
export const buscarQrWhatsappDono = (token: string) =>
  ler<WhatsappDono>(token, '/whatsapp/qrcode', undefined, DA_CONEXAO);

/** The picture of the code may come later, with the state. */
export const conectarWhatsappQrDono = (token: string) =>
  enviar<WhatsappDono>(token, 'post', '/whatsapp/connect', {}, { repetivel: true, ...DA_CONEXAO });

export const gerarCodigoWhatsappDono = (token: string, numero: string) =>
  enviar<WhatsappDono>(
    token,
    'post',
    '/whatsapp/pairing-code',
    { numero },
    { repetivel: true, ...DA_CONEXAO },
  );

/**
 * May be repeated like the connecting calls, but goes without `DA_CONEXAO`.
 */
export const desconectarWhatsappDono = (token: string) =>
  enviar<WhatsappDono>(token, 'post', '/whatsapp/disconnect', {}, { repetivel: true });

/**
 * Not marked as repeatable: a second request could deliver the message twice.
 */
export const enviarTesteWhatsappDono = (token: string, numero: string, mensagem: string) =>
  enviar<unknown>(token, 'post', '/whatsapp/send', { numero, mensagem });
