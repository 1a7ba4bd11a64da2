/** A flag of the settings: true, 1, "1" and their opposites; anything else takes the default. */
export function paraBoolean(valor: unknown, padrao: boolean): boolean {
  if (valor === true || valor === 1 || valor === '1') return true;
  if (valor === false || valor === 0 || valor === '0') return false;
  return padrao;
}

/** "#" and six digits in lower case; anything that is no such colour gives the default. */
export function sanitizarCorHex(valor: unknown, padrao: string): string {
  const [, digitos] = /^#?([0-9a-f]{6})$/i.exec(String(valor ?? '').trim()) ?? [];
  return digitos ? `#${digitos.toLowerCase()}` : padrao;
}

/** What was typed or stored, without surrounding blanks; empty where there is nothing. */
export const aparar = (valor: unknown): string => String(valor ?? '').trim();
