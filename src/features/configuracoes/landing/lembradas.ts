/*
 * Keeps the addresses of the two section pictures on the phone as JSON text, one entry per company
 * slug. Neither a failed read nor a failed write reaches the caller.
 */
import { gravarTexto, lerTexto } from '@/lib/device/armazenamento';

import type { PreviewSecoesLanding } from './secoesImagem';

/** The sections' pictures as this phone last saw them, for each company. */
export const chavePreviewSecoesLanding = (slug: string) => `@qav-agenda:landing-secao-preview:${slug}`;

const texto = (valor: unknown): string => (typeof valor === 'string' ? valor : '');

export async function carregarPreviewSecoesLandingLocal(slug: string): Promise<PreviewSecoesLanding> {
  try {
    // An empty slug skips the storage read, and like a missing entry it parses '{}', which gives
    // two empty addresses.
    const lidas = JSON.parse((slug && (await lerTexto(chavePreviewSecoesLanding(slug)))) || '{}');
    // The optional chaining covers a stored JSON null, and texto turns a value that isn't a string
    // into ''.
    return { sobre: texto(lidas?.sobre), contato: texto(lidas?.contato) };
  } catch {
    return { sobre: '', contato: '' };
  }
}

export async function salvarPreviewSecoesLandingLocal(
  slug: string,
  previas: PreviewSecoesLanding,
): Promise<void> {
  if (!slug) return;
  // The page goes on without it.
  await gravarTexto(chavePreviewSecoesLanding(slug), JSON.stringify(previas)).catch(() => undefined);
}
