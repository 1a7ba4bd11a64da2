/*
 * Takes uploaded pictures into an in-memory list and answers requests for them by path. Storing,
 * deleting and serving share one list per platform and match on the full path string, so the path
 * built when storing and the one rebuilt when serving must keep the same shape. Uploads need an
 * admin role, while reading is public.
 */
import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { proximoId } from '../nucleo/registros';
import { ADMIN, falhar, RespostaBruta, rotas, type Arquivo, type Rota } from '../nucleo/rotas';
import { desenhar } from './desenhos';

/** The pictures that were sent, each under its own path. */

interface ImagemGuardada {
  id: number;
  caminho: string;
  tipo: string;
  bytes: Uint8Array;
}

const imagens = fatiaDaPlataforma((): ImagemGuardada[] => []);

/** Keeps a sent picture, a company's or the platform's own; gives the path under which it is stored and served. */
export function guardarImagem(
  plataforma: Plataforma,
  slug: string | null,
  pasta: string,
  arquivo: Arquivo | undefined,
): string {
  if (!arquivo?.bytes.length) return falhar(400, 'Nenhuma imagem foi enviada.');
  if (!arquivo.tipo.startsWith('image/')) return falhar(415, 'Envie um arquivo de imagem.');
  const lista = imagens(plataforma);
  // The id comes from the whole list, across companies and folders, so pictures kept at the same
  // time cannot share a file name number.
  const id = proximoId(lista);
  // Takes the subtype as extension: "image/jpeg" gives "jpg", and "image/svg+xml" is cut at the
  // plus sign to "svg". An empty result falls back to "jpg".
  const extensao = arquivo.tipo.split('/')[1]?.replace('jpeg', 'jpg').replace(/\W.*/, '') || 'jpg';
  const caminho = `${slug ? `/${slug}` : ''}/assets/uploads/${pasta}/foto-${id}.${extensao}`;
  lista.push({ id, caminho, tipo: arquivo.tipo, bytes: arquivo.bytes });
  return caminho;
}

/** Deletes a sent picture; false when there is none under that path. */
export function apagarImagem(plataforma: Plataforma, caminho: string): boolean {
  const lista = imagens(plataforma);
  const posicao = lista.findIndex((i) => i.caminho === caminho);
  if (posicao >= 0) lista.splice(posicao, 1);
  return posicao >= 0;
}

/**
 * Kinds that share a folder do not collide, because the number in the file name differs for each
 * stored picture.
 */
const PASTAS: Record<string, string> = {
  'servico-foto': 'servicos',
  'profissional-foto': 'profissionais',
  'empresa-logo': 'empresa',
  'empresa-capa': 'empresa',
  'landing-foto': 'empresa',
  'produto-foto': 'produtos',
  'pacote-foto': 'pacotes',
};

const servir: Rota['responder'] = ({ plataforma, params }) => {
  const { slug, pasta = '', arquivo = '' } = params;
  const caminho = `${slug ? `/${slug}` : ''}/assets/uploads/${pasta}/${arquivo}`;
  const guardada = imagens(plataforma).find((i) => i.caminho === caminho);
  if (guardada) return new RespostaBruta(guardada.tipo, guardada.bytes);
  // Stored pictures win, even SVG ones. Only an .svg name without a stored picture is drawn, from
  // its folder and its name without the extension.
  if (!arquivo.endsWith('.svg')) return falhar(404, 'Imagem não encontrada.');
  return new RespostaBruta('image/svg+xml', desenhar(pasta, arquivo.slice(0, -4)));
};

export const rotasImagens: Rota[] = [
  ...rotas(null, '', {
    'GET /:slug/assets/uploads/:pasta/:arquivo': servir,
    'GET /assets/uploads/:pasta/:arquivo': servir,
  }),
  ...rotas(ADMIN, '/:slug/mobile-admin/uploads', {
    'POST /:tipo': ({ plataforma, params, arquivos }) => {
      const pasta = PASTAS[params.tipo ?? ''];
      if (!pasta) return falhar(404, 'Tipo de imagem desconhecido.');
      const foto = arquivos.find((a) => a.campo === 'foto');
      return { success: true, url: guardarImagem(plataforma, params.slug ?? null, pasta, foto) };
    },
  }),
];
