import { mensagemLegivel } from '@/lib/falhas';
import { baseUrlApi, enviarAoServico } from '@/services/api';
import { ErroApi, type criarModuloApi } from '@/services/nucleo/moduloApi';
import { comoRegistros } from '@/services/nucleo/respostas';

import { criarAuthHeaders, normalizarSlug, tentar } from './chamada';

/** Folders of a company's upload area, by the kind of record. */
export type PastaImagem =
  'servicos' | 'profissionais' | 'clientes' | 'produtos' | 'pacotes' | 'empresa' | 'visuais';

// The origin ends at "/", "?", "#" or the end of the address, so that other hosts that begin alike stay whole.
const ORIGEM_LOCAL = /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?(?=[/?#]|$)/i;

const aparar = (url: unknown): string => String(url ?? '').trim();

/** A stored picture reference as the absolute address that draws it; empty for none. */
export function normalizarUrlImagem(slug: string, url: unknown, pasta: PastaImagem = 'servicos'): string {
  const original = aparar(url);
  const base = original && baseUrlApi();
  if (!base) return original;
  const valor = original.replace(/^\.\/+/, '').replace(/^public\//, '');
  if (ORIGEM_LOCAL.test(valor)) return valor.replace(ORIGEM_LOCAL, () => base);
  if (/^https?:\/\//i.test(valor)) return valor.replace(/^http:/i, 'https:');
  if (valor.startsWith('//')) return `https:${valor}`;
  if (valor.startsWith(`/${slug}/`) || valor.startsWith('/assets/')) return `${base}${valor}`;
  if (valor.startsWith('assets/')) return `${base}/${valor}`;
  if (valor.startsWith('/uploads/')) return `${base}/assets${valor}`;
  if (valor.startsWith('uploads/')) return `${base}/assets/${valor}`;
  if (valor.startsWith('/')) return `${base}${valor}`;
  return `${base}/${slug}/assets/uploads/${pasta}/${valor}`;
}

interface ComFoto {
  foto_url?: string | null;
}

/**
 * The records of a list reply, each photo as its absolute address, or `semFoto`. In place: the reply is nobody
 * else's, and a phone would take long to copy thousands of records.
 */
export function listaComFotos<T extends ComFoto>(
  slug: string,
  corpo: unknown,
  pasta: PastaImagem,
  semFoto: '' | null = '',
): T[] {
  const empresa = normalizarSlug(slug);
  const registros = comoRegistros<T>(corpo);
  for (const registro of registros) {
    registro.foto_url = normalizarUrlImagem(empresa, registro.foto_url, pasta) || semFoto;
  }
  return registros;
}

/** The same for the lists that say null where there is no photo. */
export const listaComFotosOuNulo = <T extends ComFoto>(
  slug: string,
  corpo: unknown,
  pasta: PastaImagem,
): T[] => listaComFotos<T>(slug, corpo, pasta, null);

/** A display address back in the form that the service stores. */
export function prepararUrlParaBanco(_slug: string, url: unknown): string {
  const base = baseUrlApi();
  let valor = aparar(url);
  if (!valor || !base) return valor;
  if (valor.startsWith(base) && /^([/?#]|$)/.test(valor.slice(base.length))) valor = valor.slice(base.length);
  valor = valor.replace(ORIGEM_LOCAL, '');
  return valor.startsWith('assets/') ? `/${valor}` : valor;
}

/** The picture of a system communication, which belongs to no company. */
export function normalizarUrlComunicacao(url: unknown): string {
  const base = baseUrlApi();
  const valor = aparar(url);
  if (!valor || /^https?:\/\//i.test(valor)) return valor;
  if (valor.startsWith('//')) return `https:${valor}`;
  if (!base) return valor;
  return valor.startsWith('/') ? `${base}${valor}` : `${base}/${valor}`;
}

/** A picked picture: its local file and MIME type. */
export interface ImagemEscolhida {
  uri?: string | null;
  type?: string | null;
}

export interface ImagemEnviada {
  /** Empty when the service gave none. */
  url: string;
  [campo: string]: unknown;
}

const PASTA_DO_TIPO: Record<string, PastaImagem> = {
  'profissional-foto': 'profissionais',
  'empresa-logo': 'empresa',
  'empresa-capa': 'empresa',
  'landing-foto': 'empresa',
  'produto-foto': 'produtos',
  'pacote-foto': 'pacotes',
};

interface ModuloEnvio extends Pick<ReturnType<typeof criarModuloApi>, 'normalizarSlug' | 'tentar'> {
  /** How much of a reply that can't be read the failure quotes. */
  trecho: number;
}

/** Sends one picture, with a module's own wording. Every failure carries its message alone. */
export const criarUpload =
  ({ normalizarSlug, tentar, trecho }: ModuloEnvio) =>
  (
    slug: string,
    token: string,
    tipo: string,
    imagem: ImagemEscolhida | null | undefined,
  ): Promise<ImagemEnviada> =>
    tentar(async () => {
      const empresa = normalizarSlug(slug);
      const uri = aparar(imagem?.uri);
      if (!uri) throw new Error('Imagem inválida. Selecione a foto novamente.');
      if (!baseUrlApi()) throw new Error('URL da API não configurada.');

      const { status, aceito, corpo, texto } = await enviarAoServico({
        caminho: `/${empresa}/mobile-admin/uploads/${tipo}`,
        uri,
        campo: 'foto',
        nome: 'foto.jpg',
        tipo: aparar(imagem?.type) || 'image/jpeg',
        cabecalhos: criarAuthHeaders(token),
      });
      if (!corpo) {
        throw new ErroApi(`Resposta inválida do servidor ao enviar imagem: ${texto.slice(0, trecho)}`);
      }
      if (!aceito) {
        throw new Error(
          mensagemLegivel(corpo.error) ||
            mensagemLegivel(corpo.message) ||
            `Erro ao enviar imagem. Código ${status}`,
        );
      }
      return { ...corpo, url: normalizarUrlImagem(empresa, corpo.url, PASTA_DO_TIPO[tipo]) };
    });

export const uploadImagemAdminMobile = criarUpload({ normalizarSlug, tentar, trecho: 160 });

const envioDe = (tipo: string) => (slug: string, token: string, imagem: ImagemEscolhida | null | undefined) =>
  uploadImagemAdminMobile(slug, token, tipo, imagem);

export const uploadFotoServicoAdminMobile = envioDe('servico-foto');
export const uploadFotoProfissionalAdminMobile = envioDe('profissional-foto');
export const uploadLogoEmpresaAdminMobile = envioDe('empresa-logo');
export const uploadCapaEmpresaAdminMobile = envioDe('empresa-capa');
export const uploadFotoLandingAdminMobile = envioDe('landing-foto');
export const uploadFotoProdutoAdminMobile = envioDe('produto-foto');
export const uploadFotoPacoteAdminMobile = envioDe('pacote-foto');
