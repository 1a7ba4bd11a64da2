/** What keeps a form from being saved: the field, as the form calls it, and what it needs. */
export interface Falta<C extends string = string> {
  campo: C;
  mensagem: string;
}

/** The first check that fails. */
export function acharFalta<C extends string>(
  conferencias: readonly (readonly [falha: boolean, campo: C, mensagem: string])[],
): Falta<C> | null {
  const achada = conferencias.find(([falha]) => falha);
  return achada ? { campo: achada[1], mensagem: achada[2] } : null;
}
