/** Damages replies the way old records, proxies and half-finished servers do, always the same for a seed. */

export type Sorte = () => number;

/** Numbers from 0 to 1 of its own for every text: a reply's damage doesn't depend on when it arrives. */
export function sortePara(texto: string): Sorte {
  let estado = 2166136261;
  for (const letra of texto) estado = Math.imul(estado ^ letra.charCodeAt(0), 16777619);
  return () => {
    estado = (estado + 0x6d2b79f5) | 0;
    let n = Math.imul(estado ^ (estado >>> 15), 1 | estado);
    n = (n + Math.imul(n ^ (n >>> 7), 61 | n)) ^ n;
    return ((n ^ (n >>> 14)) >>> 0) / 4294967296;
  };
}

export const um = <T>(lista: readonly T[], sorte: Sorte): T => lista[Math.floor(sorte() * lista.length)] as T;

const SUMIR = Symbol('sumir');
const REGISTRO = Symbol('registro');
const VALORES = [
  ...[SUMIR, SUMIR, null, null, REGISTRO, REGISTRO, true, false, [], [null], ['x', 3]],
  ...['texto', '', 'muito longo '.repeat(400), '2026-13-45', '0000-00-00 99:99', 'ontem'],
  ...[0, 7, -1, -99999.999, 1e21, '1e400'],
];

const PAGINA = '<!DOCTYPE html><html><body><h1>502 Bad Gateway</h1></body></html>';
const INTEIRAS: [status: number, corpo: string][] = [
  ...[PAGINA, '', 'null', '[]', '{}', '"texto"', '0'].map((corpo): [number, string] => [200, corpo]),
  ...[500, 404, 401, 429].flatMap((status) =>
    [PAGINA, '', '{"error":{"a":1}}', '{"error":["x"],"message":7}', 'null'].map(
      (corpo): [number, string] => [status, corpo],
    ),
  ),
];

type Caixa = Record<PropertyKey, unknown>;
type Lugar = [dono: Caixa, chave: PropertyKey];

const filhosDe = (valor: unknown) => (valor && typeof valor === 'object' ? Object.keys(valor) : []);

/** Puts something else into one field: of one record, or of every record of a list. Tells where and what. */
function estragarCampo(caixa: Caixa, sorte: Sorte): string {
  let alvos: Lugar[] = [[caixa, 'corpo']];
  let onde = '';
  for (;;) {
    const [dono, chave] = um(alvos, sorte);
    const valor = dono[chave];
    const chaves = filhosDe(valor);
    if (!chaves.length || sorte() < 0.1) break;
    const irmaos = alvos
      .map(([d, c]) => d[c] as Caixa)
      .filter((irmao) => filhosDe(irmao).length && Array.isArray(irmao) === Array.isArray(valor));
    if (Array.isArray(valor) && sorte() < 0.6) {
      alvos = irmaos.flatMap((irmao) => filhosDe(irmao).map((i): Lugar => [irmao, i]));
      onde += '[*]';
    } else {
      const filho = um(Array.isArray(valor) ? chaves.slice(0, 6) : chaves, sorte);
      alvos = irmaos.map((irmao) => [irmao, filho]);
      onde += Array.isArray(valor) ? `[${filho}]` : `.${filho}`;
    }
  }
  // A record that is drawn as text is named by its keys in the crash.
  const campo = /(\w+)(\[\S*\])*$/.exec(onde)?.[1] ?? 'corpo';
  const sorteado = um(VALORES, sorte);
  const novo = sorteado === REGISTRO ? { [campo]: 1 } : sorteado;
  for (const [dono, chave] of alvos) {
    if (novo !== SUMIR) dono[chave] = structuredClone(novo);
    else if (Array.isArray(dono)) dono[chave as number] = null;
    else delete dono[chave];
  }
  return `${onde || 'the whole reply'} = ${novo === SUMIR ? 'missing' : JSON.stringify(novo).slice(0, 40)}`;
}

export interface Estrago {
  status: number;
  corpo: string;
  /** What was done, for people. */
  feitos: string[];
}

/** Most often one to three fields; now and then the whole reply, or half of it. */
export function estragar(status: number, texto: string, sorte: Sorte): Estrago {
  if (sorte() < 0.1) {
    const [outro, corpo] = sorte() < 0.15 ? [status, texto.slice(0, texto.length / 2)] : um(INTEIRAS, sorte);
    return { status: outro, corpo, feitos: [`HTTP ${outro} ${corpo.slice(0, 40) || 'empty'}`] };
  }
  const caixa: Caixa = { corpo: JSON.parse(texto) };
  const feitos = Array.from({ length: 1 + Math.floor(sorte() * 3) }, () => estragarCampo(caixa, sorte));
  return { status, corpo: JSON.stringify(caixa.corpo) ?? '', feitos };
}
