import type { EstadoWhatsapp } from './configuracoes';
import { criarModuloApi } from './nucleo/moduloApi';

const { chamar } = criarModuloApi({
  semSlug: 'Slug da empresa não informado.',
  mensagens: ['error', 'message'],
  reserva: 'Erro ao comunicar com o servidor.',
  campos: [],
});

export interface RespostaPareamento extends EstadoWhatsapp {
  /** The code has three names; the first one that came holds. */
  pairing_code?: string | null;
  codigo_pareamento?: string | null;
  pairingCode?: string | null;
  ja_conectado?: boolean | number | string | null;
  status?: EstadoWhatsapp | string | null;
}

/** Asks for the code that links the number without a QR code. */
export const gerarCodigoPareamentoWhatsappMobile = (
  slug: string,
  token: string,
  numero: string | null | undefined,
): Promise<RespostaPareamento> =>
  chamar(slug, token, 'mobile-admin/whatsapp/pairing-code', {
    metodo: 'POST',
    corpo: { numero: String(numero ?? '').trim() },
    leSucesso: 'comDados',
  });
