import type { Falta } from '@/lib/falta';
import { foiRecusada } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';

import type { ChaveSecao } from './secao';
import { antesDeEnviar, type Registro } from './useRegistro';

/** Why a save doesn't begin. */
export interface Recusa extends Falta {
  titulo: string;
}

interface Participacao<D> {
  /** It goes along only while one of these sections is open. Left out: with every section's save. */
  secoes?: readonly ChaveSecao[];
  /** Changes of the user's that are still on their way, such as a picture. They go with this save. */
  aguardar?: () => Promise<Partial<D>>;
  /** Read along with the record, for what is sent with it. */
  lerTambem?: () => Promise<unknown>;
  /** The first thing that stops the save. Nothing has been sent yet. */
  conferir?: (dados: D) => Recusa | null;
  /** Writes the record. What it throws ends the save: the records after it aren't sent. */
  enviar: (dados: D) => Promise<unknown>;
}

/** A record that was read for this save, with the changes of the tap over it. */
interface Envio {
  recusa: Recusa | null;
  enviar: () => Promise<void>;
}

/** A record that takes part in the save. Answers null where it doesn't go along: not its section, or never loaded. */
export type Parte = (
  secao: ChaveSecao,
) => { aguardar: () => Promise<void>; ler: () => Promise<Envio> } | null;

export function participar<D extends object>(
  registro: Registro<D>,
  { secoes, aguardar, lerTambem, conferir, enviar }: Participacao<D>,
): Parte {
  return (secao) => {
    if (!registro.atual() || (secoes && !secoes.includes(secao))) return null;
    const marca = registro.marcar();
    return {
      aguardar: async () => {
        if (aguardar) marca.incluir(await aguardar());
      },
      ler: async () => {
        const [dados] = await antesDeEnviar(Promise.all([marca.sobreAgora(false), lerTambem?.()]));
        return {
          recusa: conferir?.(dados) ?? null,
          enviar: async () => {
            marca.sair();
            await enviar(dados).catch((falha: unknown) => {
              if (foiRecusada(falha)) marca.recusar();
              throw falha;
            });
            marca.assentar();
          },
        };
      },
    };
  };
}

/**
 * What goes along, in the order in which it is sent, or the first check that stops it all. Everything is read before
 * anything is sent: a record that can't be read leaves no half save.
 */
export async function prepararEnvio(partes: readonly Parte[], secao: ChaveSecao): Promise<Recusa | Envio[]> {
  const participantes = partes.map((parte) => parte(secao)).filter((parte) => parte !== null);
  const daSessao = marcarSessao();
  await Promise.all(participantes.map(({ aguardar }) => aguardar()));
  if (!daSessao()) throw new Error();
  const envios = await Promise.all(participantes.map(({ ler }) => ler()));
  return envios.find((envio) => envio.recusa)?.recusa ?? envios;
}
