/**
 * Long values over a store of small ones.
 *
 * Up to 2048 bytes a value stands under its key as it is. A longer one is cut into parts, and its key
 * holds only a reference to them: which of two sets of parts, and how many. A new value is written to
 * the set that the reference does not name and the reference is replaced last, in one write, so an
 * interruption at any moment leaves either the old value or the new one.
 */
export interface Loja {
  ler(chave: string): Promise<string | null>;
  gravar(chave: string, valor: string): Promise<void>;
  remover(chave: string): Promise<void>;
}

/** The entry exists but its key is gone, as after restoring a backup on another phone. */
export class ErroDecifrar extends Error {
  constructor(causa?: unknown) {
    super('O dado guardado neste aparelho não pode mais ser lido.', { cause: causa });
    this.name = 'ErroDecifrar';
  }
}

export const LIMITE_BYTES = 2048;
const MARCA = '\u0001partes:';
type Conjunto = 'a' | 'b';
type Referencia = { conjunto: Conjunto; total: number };

export function criarCofre(loja: Loja) {
  // Reads wait for writes: a read between two parts of a write would find parts of neither value.
  let fila: Promise<unknown> = Promise.resolve();
  const emOrdem = <T>(tarefa: () => Promise<T>): Promise<T> => {
    const vez = fila.then(tarefa);
    fila = vez.catch(() => undefined);
    return vez;
  };

  async function lerEntrada(chave: string): Promise<string | null> {
    try {
      return await loja.ler(chave);
    } catch (erro) {
      throw indecifravel(erro) ? new ErroDecifrar(erro) : erro;
    }
  }

  async function ler(chave: string): Promise<string | null> {
    const base = chaveAceita(chave);
    const valor = await lerEntrada(base);
    const referencia = lerReferencia(valor);
    if (!referencia) return valor;
    let texto = '';
    for (let i = 0; i < referencia.total; i++) {
      const parte = await lerEntrada(chaveDaParte(base, referencia.conjunto, i));
      if (parte === null) throw new ErroDecifrar();
      texto += parte;
    }
    return texto;
  }

  async function gravar(chave: string, texto: string): Promise<void> {
    const base = chaveAceita(chave);
    const partes = dividir(texto);
    if (partes.length === 1 && !texto.startsWith(MARCA)) {
      await loja.gravar(base, texto);
      await limparPartes(base, 'a', 0);
      await limparPartes(base, 'b', 0);
      return;
    }
    const atual = lerReferencia(
      await lerEntrada(base).catch((erro) => {
        if (erro instanceof ErroDecifrar) return null;
        throw erro;
      }),
    );
    const livre: Conjunto = atual?.conjunto === 'a' ? 'b' : 'a';
    for (const [i, parte] of partes.entries()) await loja.gravar(chaveDaParte(base, livre, i), parte);
    await loja.gravar(base, `${MARCA}${livre}:${partes.length}`);
    await limparPartes(base, livre, partes.length);
    await limparPartes(base, livre === 'a' ? 'b' : 'a', 0);
  }

  async function remover(chave: string): Promise<void> {
    const base = chaveAceita(chave);
    await loja.remover(base);
    await limparPartes(base, 'a', 0);
    await limparPartes(base, 'b', 0);
  }

  /**
   * Removes the parts from `inicio` on, the last one first, so that an interrupted clean-up leaves no gap
   * that would hide the rest from the next one. The value is already in place: a failure here is no failure.
   */
  async function limparPartes(base: string, conjunto: Conjunto, inicio: number): Promise<void> {
    try {
      let fim = inicio;
      while ((await loja.ler(chaveDaParte(base, conjunto, fim))) !== null) fim++;
      while (fim > inicio) await loja.remover(chaveDaParte(base, conjunto, --fim));
    } catch {
      // The next write tries again.
    }
  }

  return {
    ler: (chave: string) => emOrdem(() => ler(chave)),
    gravar: (chave: string, texto: string) => emOrdem(() => gravar(chave, texto)),
    remover: (chave: string) => emOrdem(() => remover(chave)),
  };
}

/**
 * The store takes letters, digits, ".", "-" and "_". Any other character, and the "." itself, becomes its
 * code between two points, so that different keys stay different.
 */
export function chaveAceita(chave: string): string {
  return chave.replace(/[^\w-]/g, (letra) => `.${letra.charCodeAt(0).toString(16)}.`);
}

/** "p" is no hexadecimal digit, so this is never the accepted form of another key. */
function chaveDaParte(base: string, conjunto: Conjunto, indice: number): string {
  return `${base}.p${conjunto}${indice}`;
}

function lerReferencia(valor: string | null): Referencia | null {
  const partes = valor?.startsWith(MARCA) && /^([ab]):(\d+)$/.exec(valor.slice(MARCA.length));
  return partes ? { conjunto: partes[1] as Conjunto, total: Number(partes[2]) } : null;
}

/** Pieces of at most LIMITE_BYTES in UTF-8, never cut inside a character. */
function dividir(texto: string): string[] {
  const partes: string[] = [];
  let inicio = 0;
  let bytes = 0;
  for (let i = 0; i < texto.length;) {
    const codigo = texto.codePointAt(i) ?? 0;
    const tamanho = codigo < 0x80 ? 1 : codigo < 0x800 ? 2 : codigo < 0x10000 ? 3 : 4;
    if (bytes + tamanho > LIMITE_BYTES) {
      partes.push(texto.slice(inicio, i));
      inicio = i;
      bytes = 0;
    }
    bytes += tamanho;
    i += codigo > 0xffff ? 2 : 1;
  }
  partes.push(texto.slice(inicio));
  return partes;
}

function indecifravel(erro: unknown): boolean {
  const { code, message } = (erro ?? {}) as { code?: unknown; message?: unknown };
  return code === 'ERR_DECRYPT' || /could not decrypt the value/i.test(String(message));
}
