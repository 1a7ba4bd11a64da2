import type { ChaveSecao } from './secao';
import type { Registro } from './useRegistro';

/** Why a save doesn't begin. */
export interface Recusa {
  titulo: string;
  mensagem: string;
}

interface Participacao<D> {
  /** It goes along only while one of these sections is open. Left out: with every section's save. */
  secoes?: readonly ChaveSecao[];
  /** The first thing that stops the save. Nothing has been sent yet. */
  conferir?: (dados: D) => Recusa | null;
  /** Writes the record. What it throws ends the save: the records after it aren't sent. */
  enviar: (dados: D) => Promise<unknown>;
}

/** A record's part in one save, with its values as they were at the tap. */
interface Envio {
  recusa: Recusa | null;
  enviar: () => Promise<void>;
}

/** A record that takes part in the save. Answers null where it doesn't go along: not its section, or never loaded. */
export type Parte = (secao: ChaveSecao) => Envio | null;

export function participar<D extends object>(
  registro: Registro<D>,
  { secoes, conferir, enviar }: Participacao<D>,
): Parte {
  return (secao) => {
    const dados = registro.atual();
    if (!dados || (secoes && !secoes.includes(secao))) return null;
    const marca = registro.marcar();
    return {
      recusa: conferir?.(dados) ?? null,
      enviar: async () => {
        await enviar(dados);
        marca.assentar();
      },
    };
  };
}

/** What goes along, in the order in which it is sent, or the first check that stops it all. */
export function prepararEnvio(partes: readonly Parte[], secao: ChaveSecao): Recusa | Envio[] {
  const envios = partes.map((parte) => parte(secao)).filter((envio) => envio !== null);
  return envios.find((envio) => envio.recusa)?.recusa ?? envios;
}
