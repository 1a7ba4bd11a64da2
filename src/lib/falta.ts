/** What keeps a form from being saved: the field, as the form calls it, and what it needs. */
export interface Falta<C extends string = string> {
  campo: C;
  /** Another field that it doesn't agree with: a change of either settles it. */
  com?: C;
  mensagem: string;
}

/** The first check that fails. */
export function acharFalta<C extends string>(
  conferencias: readonly (readonly [falha: boolean, campo: C, mensagem: string, com?: C])[],
): Falta<C> | null {
  const achada = conferencias.find(([falha]) => falha);
  if (!achada) return null;
  const [, campo, mensagem, com] = achada;
  return com === undefined ? { campo, mensagem } : { campo, com, mensagem };
}
