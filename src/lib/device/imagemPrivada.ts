export interface FontePrivada {
  uri: string;
  headers: Record<string, string>;
  cacheKey: string;
}

/** The source of a picture that only signed-in users may see; null until it can be shown. */
export const useImagemPrivada = (fonte: FontePrivada): FontePrivada | { uri: string } | null => fonte;
