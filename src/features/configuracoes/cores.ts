const SEIS_DIGITOS = /^#?([0-9a-f]{6})$/i;

/** A typed or stored colour as "#" and six small digits; the reserve where it is none. */
export function sanitizarCorHex(valor: unknown, padrao: string): string {
  const digitos = SEIS_DIGITOS.exec(String(valor ?? '').trim())?.[1];
  return digitos ? `#${digitos.toLowerCase()}` : padrao;
}

/** 0 to 1; what is no number counts as 0. */
export const limitarFracao = (valor: unknown): number => Math.min(1, Math.max(0, Number(valor) || 0));

/** The colour at an opacity of 0 to 1, for the layers over a picture. */
export function corHexComAlpha(cor: unknown, opacidade: unknown): string {
  const hex = sanitizarCorHex(cor, '#0f172a');
  const pares = [1, 3, 5].map((inicio) => parseInt(hex.slice(inicio, inicio + 2), 16));
  return `rgba(${[...pares, limitarFracao(opacidade)].join(', ')})`;
}
