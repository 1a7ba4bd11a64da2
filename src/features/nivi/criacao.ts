import { iguais } from '@/lib/iguais';

interface Registro {
  id: number;
  nome?: string;
}

interface Tentativa {
  rascunho: unknown;
  antes: ReadonlySet<number>;
  /** Null while it isn't known whether the server created it. */
  criado: Registro | null;
}

interface Criacao<T extends Registro> {
  /** The form as it is sent. */
  rascunho: unknown;
  nome: string;
  /** The records known when the key was pressed. */
  conhecidos: readonly Registro[];
  /** Reads them anew. */
  reler: () => Promise<readonly Registro[]>;
  criar: () => Promise<T>;
}

/**
 * Creates one record for one filled-in form, however often its save is tried. A save goes on after the creation
 * while nobody has changed the form; where the creation's reply was lost, the server's own list tells whether it
 * happened.
 */
export function criarUmaVez() {
  let tentativa: Tentativa | null = null;
  return {
    async criar<T extends Registro>({
      rascunho,
      nome,
      conhecidos,
      reler,
      criar,
    }: Criacao<T>): Promise<Registro> {
      const outra = tentativa && iguais(tentativa.rascunho, rascunho) ? tentativa : null;
      if (outra?.criado) return outra.criado;
      if (outra) {
        const achado = (await reler()).find((r) => r.nome === nome && !outra.antes.has(r.id));
        if (achado) return (outra.criado = achado);
      }
      const esta: Tentativa = (tentativa = {
        rascunho,
        antes: outra?.antes ?? new Set(conhecidos.map((r) => r.id)),
        criado: null,
      });
      return (esta.criado = await criar());
    },
    /** The whole save has succeeded: the next form is another record. */
    concluir() {
      tentativa = null;
    },
  };
}
