import { baseUrlApi } from './api';
import { criarModuloApi, ErroApi } from './nucleo/moduloApi';

/** This module's calls have a last text of their own, shown when neither the reply nor the failure has one. */
const comReserva = (reserva: string) =>
  criarModuloApi({
    semSlug: 'Slug da empresa não informado.',
    mensagens: ['error', 'message'],
    reserva,
    sufixoHttp: true,
    campos: [],
  });

/** The company's own WhatsApp connection. */
export interface EstadoWhatsapp {
  /** "conectado", "qr_gerado", "aguardando_qr", "erro" or another state, in any case. */
  status_conexao?: string | null;
  /** The QR code's picture. */
  qr_image?: string | null;
  ultimo_erro?: string | null;
  cooldown_pareamento_ate?: string | null;
  cooldown_ate?: string | null;
  cooldown_pareamento_segundos?: number | string | null;
  cooldown_pareamento_ativo?: boolean | number | null;
  retryAfterSeconds?: number | string | null;
  retry_after_seconds?: number | string | null;
  code?: string | null;
}

/** Connecting and the QR code may give the state beside the picture. */
export interface RespostaWhatsapp extends EstadoWhatsapp {
  status?: EstadoWhatsapp | string | null;
}

/** A line of business. */
export interface SegmentoEmpresa {
  id: number;
  nome: string;
  slug: string;
  [campo: string]: unknown;
}

function chamadaWhatsapp<T>(metodo: 'GET' | 'POST', recurso: string, reserva: string) {
  const { normalizarSlug, pedir, tentar } = comReserva(reserva);
  return (slug: string, token: string): Promise<T> =>
    tentar(() =>
      pedir<T>({
        metodo,
        caminho: `/${normalizarSlug(slug)}/mobile-whatsapp/${recurso}`,
        token: token ?? null,
        corpo: metodo === 'POST' ? {} : undefined,
        // What these replies tell is how the connection stands.
        leSucesso: recurso === 'disconnect' ? undefined : 'comDados',
        // Nothing, or a mere no: there is no QR code yet, and the caller asks for a connection.
        ...(recurso === 'qrcode' && { le: false, leSucesso: true }),
      }),
    );
}

export const buscarStatusWhatsappMobile = chamadaWhatsapp<EstadoWhatsapp>(
  'GET',
  'status',
  'Erro ao carregar status do WhatsApp.',
);
export const conectarWhatsappMobile = chamadaWhatsapp<RespostaWhatsapp>(
  'POST',
  'connect',
  'Erro ao iniciar conexão do WhatsApp.',
);
export const buscarQrCodeWhatsappMobile = chamadaWhatsapp<RespostaWhatsapp>(
  'GET',
  'qrcode',
  'Erro ao buscar QR Code do WhatsApp.',
);
export const desconectarWhatsappMobile = chamadaWhatsapp<unknown>(
  'POST',
  'disconnect',
  'Erro ao desconectar WhatsApp.',
);

type Registro = Record<string, unknown>;

function segmentosDoCorpo(corpo: unknown): unknown {
  const registro = (corpo && typeof corpo === 'object' ? corpo : {}) as Registro;
  const data = registro.data as Registro | null | undefined;
  return registro.segmentos ?? data?.segmentos ?? data ?? corpo;
}

function normalizarSegmentos(lista: unknown[]): SegmentoEmpresa[] {
  return (lista as (Registro | null)[])
    .map((item) => ({
      ...item,
      id: Number(item?.id) || 0,
      nome: String(item?.nome || item?.label || '').trim(),
      slug: String(item?.slug || item?.valor || item?.nome || '').trim(),
    }))
    .filter(({ id, nome, slug }) => id && nome && slug);
}

/** The company's own list of segments, else the public ones. */
export async function buscarSegmentosEmpresasMobile(slug?: string | null, token?: string | null) {
  const reserva = 'Erro ao carregar segmentos da empresa.';
  const { normalizarSlug, criarAuthHeaders, pedir, tentar, tratarErroApi } = comReserva(reserva);
  return tentar(async () => {
    const candidatos: { caminho: string; token?: string }[] = [];
    if (slug && token) {
      candidatos.push({ caminho: `/${normalizarSlug(slug)}/mobile-admin/segmentos-empresas`, token });
      criarAuthHeaders(token);
    }
    candidatos.push({ caminho: '/api/publico/segmentos' }, { caminho: '/api/publico/empresas/segmentos' });

    let ultimaFalha: unknown = new ErroApi(reserva);
    for (const candidato of candidatos) {
      try {
        const segmentos = segmentosDoCorpo(await pedir(candidato));
        if (Array.isArray(segmentos)) return normalizarSegmentos(segmentos);
      } catch (falha) {
        ultimaFalha = falha;
        const status = (falha as { response?: { status?: number } }).response?.status;
        if (status && status >= 400 && ![401, 403, 404].includes(status)) break;
      }
    }
    return tratarErroApi(ultimaFalha);
  });
}

/** The address at which a stored file can be shown. */
export function resolverUrlArquivo(valor: unknown): string {
  const texto = String(valor ?? '').trim();
  const base = baseUrlApi();
  // The service's own address is as the app reaches it.
  if (base && texto.startsWith(`${base}/`)) return texto;
  if (/^http:\/\//i.test(texto)) return texto.replace(/^http:/i, 'https:');
  if (!texto || !base || /^https:\/\//i.test(texto) || texto.startsWith('data:image/')) return texto;
  return `${base}/${texto.replace(/^\/+/, '')}`;
}
