import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { Faltas } from '@/ui/campos/useFaltas';

import { prepararEnvio, type Parte } from './salvar';
import type { ChaveSecao } from './secao';

export interface Gravacao {
  partes: readonly Parte[];
  /** Where what stops it is marked. */
  faltas: Faltas;
  /** Opens the section that holds it. */
  abrir: (secao: ChaveSecao) => void;
  /** After everything was sent, before the success is told. */
  depois?: () => Promise<unknown>;
  sucesso: { titulo: string; mensagem: string };
  /** What was not part of it, if anything: asked at the end. */
  ressalva?: () => string | undefined;
  falha: { titulo: string; mensagem: string };
}

/** The readings, the checks, the writes one after the other, the report. */
async function gravar(secao: ChaveSecao, gravacao: Gravacao) {
  const { partes, faltas, abrir, depois, sucesso, ressalva, falha } = gravacao;
  const daSessao = marcarSessao();
  try {
    const envios = await prepararEnvio(partes, secao);
    if (!Array.isArray(envios)) {
      faltas.apontar(envios, async ({ titulo, mensagem, secao: onde = secao }) => {
        await dialogos.avisar({ tipo: 'warning', titulo, mensagem });
        if (onde !== secao) abrir(onde);
      });
      return;
    }
    faltas.apontar(null);
    for (const { enviar } of envios) await enviar();
  } catch (erro) {
    if (!daSessao()) return;
    void dialogos.avisar({
      tipo: 'error',
      titulo: falha.titulo,
      mensagem: textoFalha(erro, falha.mensagem),
    });
    return;
  }
  await depois?.();
  if (!daSessao()) return;
  const mensagem = ressalva?.();
  void dialogos.avisar(
    mensagem ? { tipo: 'warning', titulo: sucesso.titulo, mensagem } : { tipo: 'success', ...sucesso },
  );
}

/** One save at a time, whichever section it comes from. */
export const useSalvar = () => useAcaoUnica(gravar);
