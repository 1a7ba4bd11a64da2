/*
 * Fills the modal's state when it opens, handing everything over through `dispatch` and keeping no
 * state of its own. The lists are read for either kind of opening; an existing form is read
 * alongside them, but only once the saves queued for it have settled. The lists are dispatched
 * first, then either the new form's starting choices or the form itself. Photos still on their way
 * from before are waited for last, without holding up the form.
 */
import { useEffect, useEffectEvent, type Dispatch, type RefObject } from 'react';

import { textoFalha } from '@/lib/falhas';
import {
  buscarFicha,
  listarConfigServicosFicha,
  listarModelosFicha,
  type AberturaFicha,
  type SessaoFichas,
} from '@/services/fichas';

import type { EventoFicha } from './estado';
import { gravacoes, lotesDeFotos } from './gravacoes';
import { exigirFicha, idOuNada } from './regras';
import type { ServicoFicha } from './tipos';

interface Carga {
  sessao: SessaoFichas;
  abertura: AberturaFicha;
  modoProfissional: boolean;
  profissionalLogado: number | null;
  /**
   * A ref, so that a new catalogue doesn't restart the load, and the form still gets the one
   * current when it arrives.
   */
  catalogo: RefObject<readonly ServicoFicha[]>;
  dispatch: Dispatch<EventoFicha>;
}

/** What a new form can start from. */
async function lerListas(sessao: SessaoFichas) {
  // Each list fails by itself and becomes null, so one failure neither loses the other list nor
  // rejects the whole.
  const [modelos, configServicos] = await Promise.all([
    listarModelosFicha(sessao).catch(() => null),
    listarConfigServicosFicha(sessao).catch(() => null),
  ]);
  return { tipo: 'listas', modelos, configServicos } as const;
}

/** Loads the form that is opened, or what a new one can start from; gives the way to ask for the latter again. */
export function useCargaFicha({
  sessao,
  abertura,
  modoProfissional,
  profissionalLogado,
  catalogo,
  dispatch,
}: Carga) {
  const preparar = () => {
    if (abertura.tipo !== 'nova') return;
    const avaliadorId = modoProfissional ? profissionalLogado : idOuNada(abertura.profissionalId);
    dispatch({ tipo: 'preparar', abertura, avaliadorId });
  };
  // Reads the latest professional when called, without making the effect load everything again
  // when that changes.
  const prepararAgora = useEffectEvent(preparar);
  useEffect(() => {
    let cancelada = false;
    async function abrir() {
      const existente = abertura.tipo === 'abrir' ? abertura.fichaId : 0;
      // Asked before any reading: a batch that ends during the load leaves the queue, yet the form
      // may have been read before its last photo.
      const faltamFotos = lotesDeFotos.tem(existente);
      const leitura = existente
        ? gravacoes.vazia(existente).then(() => buscarFicha(sessao, existente))
        : null;
      // The real handling is at the `await` below; this only keeps a failure that comes while the
      // lists still load from counting as an unhandled rejection.
      leitura?.catch(() => undefined);
      const listas = await lerListas(sessao);
      if (cancelada) return;
      dispatch(listas);
      if (abertura.tipo === 'nova') return prepararAgora();
      try {
        const lida = exigirFicha(await leitura);
        if (cancelada) return;
        dispatch({ tipo: 'aplicar', ficha: lida, catalogo: catalogo.current });
        if (faltamFotos) void esperarFotos(existente);
      } catch (erro) {
        const texto = textoFalha(erro, 'Não foi possível abrir a ficha.');
        if (!cancelada) dispatch({ tipo: 'falhaAbertura', abertura, texto });
      }
    }
    /** Photos that an earlier opening still sends to this same form show as soon as they are all there. */
    async function esperarFotos(fichaId: number) {
      dispatch({ tipo: 'esperarFotos', esperando: true });
      // Resolves even when the batch failed, so whatever did arrive is shown, and the waiting ends
      // also when the reading fails.
      await lotesDeFotos.vazia(fichaId);
      const atual = await buscarFicha(sessao, fichaId).catch(() => null);
      if (cancelada) return;
      if (atual) dispatch({ tipo: 'fotos', ficha: atual });
      dispatch({ tipo: 'esperarFotos', esperando: false });
    }
    void abrir();
    return () => {
      cancelada = true;
    };
  }, [sessao, abertura, catalogo, dispatch]);

  // Calls `preparar` directly, since an effect event may be called only from effects.
  return async function relerListas() {
    dispatch(await lerListas(sessao));
    preparar();
  };
}
