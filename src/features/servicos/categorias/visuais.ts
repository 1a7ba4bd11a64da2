import { semAcentos } from '@/lib/texto';
import type { CategoriaServico, VisualCatalogo } from '@/services/admin/catalogo';

/** What it takes to draw a visual: an entry of the catalogue, or what a category's link tells. */
export type VisualDesenhavel = Pick<VisualCatalogo, 'nome' | 'icone_app'> & {
  tipo?: string | null;
  imagem_url?: string | null;
  imagem_thumb_url?: string | null;
};

export function visualCategoriaParaRender(categoria: CategoriaServico): VisualCatalogo {
  return {
    id: Number(categoria.visual_id) || 0,
    tipo: categoria.visual_tipo === 'imagem' ? 'imagem' : 'icone',
    chave: categoria.visual_chave || 'geral',
    nome: categoria.visual_nome || 'Geral',
    icone_app: categoria.icone_app || 'apps-outline',
    icone_web: categoria.icone_web || null,
    imagem_url: categoria.visual_imagem_thumb_url || categoria.visual_imagem_url || null,
    imagem_thumb_url: null,
    fallback_global: categoria.visual_fallback_global || 0,
  };
}

const ehPadrao = ({ fallback_global }: VisualCatalogo) => Number(fallback_global) === 1;

export const visualPadrao = (catalogo: readonly VisualCatalogo[]): VisualCatalogo | undefined =>
  catalogo.find(ehPadrao) ?? catalogo[0];

/** The text by which visuals are compared: letters and digits, one blank between words. */
const chaveDeBusca = (texto: unknown) =>
  semAcentos(texto)
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();

const palavras = (chave: string) => chave.split(' ').filter((palavra) => palavra.length >= 3);

function pontuar(visual: VisualCatalogo, q: string, termos: readonly string[]): number {
  const [nome, chave, grupo] = [visual.nome, visual.chave, visual.grupo].map(chaveDeBusca) as [string, string, string]; // prettier-ignore
  let pontos = q === nome || q === chave ? 40 : 0;
  if (nome && (q.includes(nome) || nome.includes(q))) pontos += 14;
  for (const p of String(visual.palavras_chave ?? '')
    .split(',')
    .map(chaveDeBusca)
    .filter(Boolean)) {
    if (q === p) {
      pontos += 32;
      continue;
    }
    if (q.includes(p) || p.includes(q)) pontos += 16;
    const partes = p.split(' ');
    pontos += 7 * termos.filter((termo) => partes.includes(termo)).length;
  }
  for (const termo of termos) {
    if (nome.includes(termo)) pontos += 5;
    if (chave.includes(termo)) pontos += 5;
    if (grupo.includes(termo)) pontos += 3;
  }
  return pontos;
}

/** Up to five visuals that go with a category's name, the best first; without any the catalogue's default. */
export function sugerirVisuaisCategoria(catalogo: readonly VisualCatalogo[], nome: string): VisualCatalogo[] {
  const q = chaveDeBusca(nome);
  const termos = palavras(q);
  const melhores = catalogo
    .map((visual) => ({ visual, pontos: q ? pontuar(visual, q, termos) : Number(ehPadrao(visual)) }))
    .filter(({ pontos }) => pontos > 0)
    .sort(
      (a, b) =>
        b.pontos - a.pontos ||
        (Number(a.visual.ordem) || 0) - (Number(b.visual.ordem) || 0) ||
        a.visual.nome.localeCompare(b.visual.nome, 'pt-BR'),
    )
    .slice(0, 5)
    .map(({ visual }) => visual);
  const padrao = visualPadrao(catalogo);
  return melhores.length || !padrao ? melhores : [padrao];
}

/** Up to forty visuals that hold the search or one of its words, in the catalogue's order. */
export function filtrarVisuaisCatalogo(catalogo: readonly VisualCatalogo[], busca: string): VisualCatalogo[] {
  const q = chaveDeBusca(busca);
  if (!q) return catalogo.slice(0, 40);
  const termos = [q, ...palavras(q)];
  return catalogo
    .filter(({ nome, chave, grupo, palavras_chave }) => {
      const texto = chaveDeBusca([nome, chave, grupo, palavras_chave].filter(Boolean).join(' '));
      return termos.some((termo) => texto.includes(termo));
    })
    .slice(0, 40);
}

/** What the category shows now: its chosen visual, else what its name suggests. */
export const visualEfetivo = (
  catalogo: readonly VisualCatalogo[],
  escolhido: number | null,
  nome: string,
): VisualCatalogo | undefined =>
  (escolhido && catalogo.find(({ id }) => id === escolhido)) || sugerirVisuaisCategoria(catalogo, nome)[0];
