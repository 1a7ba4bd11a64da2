import { dentroDe } from '@/lib/dentroDe';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { semLogin } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { Faltas } from '@/ui/campos/useFaltas';

import { prepararEnvio, type Parte } from './salvar';
import type { ChaveSecao } from './secao';

export interface Gravacao {
  partes: readonly Parte[];
  /** Where what stops it is marked. */
  faltas: Faltas;
  /** Reads again. A success is told at its end, or where it takes long, after a second. */
  depois: (salvou: boolean) => Promise<unknown>;
  sucesso: { titulo: string; mensagem: string };
  /** What was not part of it, if anything: asked at the end. */
  ressalva?: () => string | undefined;
  falha: { titulo: string; mensagem: string };
}

/** Whoever hears nothing for longer saves again. */
const ESPERA_SUCESSO = 1_000;

/** The readings, the checks, the writes one after the other, the report. Tells whether all was saved. */
async function gravar(secao: ChaveSecao, gravacao: Gravacao): Promise<boolean> {
  const { partes, faltas, depois, sucesso, ressalva, falha } = gravacao;
  const daSessao = marcarSessao();
  try {
    const envios = await prepararEnvio(partes, secao);
    if (!Array.isArray(envios)) {
      faltas.apontar(envios, ({ titulo, mensagem }) =>
        dialogos.avisar({ tipo: 'warning', titulo, mensagem }),
      );
      return false;
    }
    faltas.apontar(null);
    for (const { enviar } of envios) await enviar();
  } catch (erro) {
    if (!daSessao()) return false;
    // It may have been saved all the same. Where the login has ended nothing can be read.
    if (!semLogin(erro)) void depois(false);
    void dialogos.avisar({
      tipo: 'error',
      titulo: falha.titulo,
      mensagem: textoFalha(erro, falha.mensagem),
    });
    return false;
  }
  await dentroDe(ESPERA_SUCESSO, depois(true));
  if (!daSessao()) return true;
  const mensagem = ressalva?.();
  void dialogos.avisar(
    mensagem ? { tipo: 'warning', titulo: sucesso.titulo, mensagem } : { tipo: 'success', ...sucesso },
  );
  return true;
}

/** One save at a time, whichever section it comes from. */
export const useSalvar = () => useAcaoUnica(gravar);
