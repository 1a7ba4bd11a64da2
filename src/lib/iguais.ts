type Registro = Record<string, unknown>;

const ehRegistro = (valor: unknown): valor is Registro =>
  typeof valor === 'object' && valor !== null && Object.getPrototypeOf(valor) === Object.prototype;

export function iguais(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (Array.isArray(a)) {
    return Array.isArray(b) && a.length === b.length && a.every((item, i) => iguais(item, b[i]));
  }
  if (!ehRegistro(a) || !ehRegistro(b)) return false;
  const campos = Object.keys(a);
  return (
    campos.length === Object.keys(b).length &&
    campos.every((campo) => campo in b && iguais(a[campo], b[campo]))
  );
}

const idDe = (valor: unknown) => (ehRegistro(valor) ? (valor.id as string | number | undefined) : undefined);

/**
 * The newer value, in which whatever has not changed keeps its identity: a card is then drawn again only for a
 * change of its own. Records are known by their id, wherever in their list they have moved.
 */
export function manterIguais(antes: unknown, depois: unknown): unknown {
  if (Object.is(antes, depois)) return depois;
  if (Array.isArray(antes) && Array.isArray(depois)) {
    const velhos = new Map(antes.map((item) => [idDe(item), item as unknown]));
    velhos.delete(undefined);
    const lista = depois.map((item: unknown, i) => {
      const velho = velhos.size ? velhos.get(idDe(item)) : antes[i];
      return iguais(velho, item) ? velho : item;
    });
    return lista.length === antes.length && lista.every((item, i) => item === antes[i]) ? antes : lista;
  }
  if (!ehRegistro(antes) || !ehRegistro(depois)) return depois;
  const campos = Object.keys(depois);
  const novo = Object.fromEntries(campos.map((campo) => [campo, manterIguais(antes[campo], depois[campo])]));
  const mesmos = campos.length === Object.keys(antes).length;
  return mesmos && campos.every((campo) => campo in antes && novo[campo] === antes[campo]) ? antes : novo;
}
