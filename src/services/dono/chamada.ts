import { mensagemLegivel } from '@/lib/falhas';
import { baseUrlApi, enviarAoServico } from '@/services/api';
import { criarModuloApi, ErroApi, type PedidoApi } from '@/services/nucleo/moduloApi';
import { comoRegistros } from '@/services/nucleo/respostas';

const BASE = '/api/mobile-dono';

/** What every failed call of the platform's owner throws. */
export class ErroDono extends ErroApi {
  name = 'ErroDono';

  constructor(mensagem: string, status?: number, code?: string) {
    super(mensagem);
    this.status = status;
    this.code = code;
  }
}

export const modulo = criarModuloApi({
  mensagens: ['error', 'message'],
  reserva: 'Erro ao comunicar com o servidor.',
  campos: ['status', 'code'],
  aparaToken: true,
  Erro: ErroDono,
  especies: { bloqueio: 'texto', destino: 'texto', pagamentos: 'colecao' },
});

const ACEITA = { Accept: 'application/json' };

/** Before any request leaves: without a token the login is over. */
function exigirToken(token: string | null | undefined): string {
  if (!token?.trim()) throw new ErroDono('Sessão não encontrada. Entre novamente.', 401);
  return token;
}

const pedirDono = <T>(token: string, caminho: string, pedido: Omit<PedidoApi, 'caminho' | 'token'>) =>
  modulo.tentar(() =>
    modulo.pedir<T>({
      ...pedido,
      caminho: `${BASE}${caminho}`,
      token: exigirToken(token),
      cabecalhos: ACEITA,
    }),
  );

export const ler = <T>(
  token: string,
  caminho: string,
  params?: Record<string, unknown>,
  opcoes?: Pick<PedidoApi, 'leSucesso'>,
) => pedirDono<T>(token, caminho, { ...opcoes, params });

/** A write. Without a body a deletion sends none, everything else an empty record. */
export const enviar = <T>(
  token: string,
  metodo: 'post' | 'put' | 'patch' | 'delete',
  caminho: string,
  corpo?: object,
  opcoes?: Pick<PedidoApi, 'repetivel' | 'le' | 'leSucesso'>,
) =>
  pedirDono<T>(token, caminho, {
    ...opcoes,
    metodo,
    corpo: corpo ?? (metodo === 'delete' ? undefined : {}),
  });

/** The named list of a reply; empty where it holds none. */
export async function lerLista<T extends object>(
  token: string,
  caminho: string,
  nome: string,
  filtros: Record<string, unknown> = {},
): Promise<T[]> {
  const postos = Object.entries(filtros).filter(([, valor]) => valor);
  const params = postos.length ? Object.fromEntries(postos) : undefined;
  return comoRegistros<T>((await ler<Record<string, unknown>>(token, caminho, params))[nome]);
}

interface ArquivoDono {
  uri: string;
  mime: string;
  nome: string;
  campo: string;
  campos?: Record<string, string>;
}

/** Sends one file. `corpo` is null when the reply was no JSON. */
export async function enviarArquivoDono(
  token: string,
  caminho: string,
  { uri, mime, ...arquivo }: ArquivoDono,
) {
  const cabecalhos = modulo.criarAuthHeaders(exigirToken(token));
  return modulo.tentar(() =>
    enviarAoServico({ ...arquivo, caminho: BASE + caminho, uri, tipo: mime, cabecalhos }),
  );
}

/** The reply's own word on a refused upload, or the reserve. */
export const textoRecusa = (corpo: Record<string, unknown> | null, reserva: string): string =>
  mensagemLegivel(corpo?.error) || reserva;

/** A stored picture's path as the address that the phone loads; empty for none. */
export function urlPublica(valor: unknown): string {
  const texto = String(valor ?? '').trim();
  if (!texto) return '';
  if (/^https?:\/\//i.test(texto)) return texto.replace(/^http:\/\//i, 'https://');
  if (texto.startsWith('//')) return `https:${texto}`;
  return `${baseUrlApi()}${texto.startsWith('/') ? '' : '/'}${texto}`;
}
