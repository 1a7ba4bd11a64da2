/*
 * Joins the records of the public page with the two hooks that build on them. The records come
 * first because gallery and pictures write through them, and the result carries the records' own
 * fields at its top level.
 */
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import type { CoresDiduramento } from './tema';
import { useGaleria } from './useGaleria';
import { useImagensLanding } from './useImagensLanding';
import { useRegistrosLanding } from './useRegistrosLanding';

/** The company's public page: its look and texts, its pictures, its photos. */
export function useLanding(acesso: AcessoPainel | null, coresDiduramento: () => CoresDiduramento) {
  const registros = useRegistrosLanding(acesso, coresDiduramento);
  const galeria = useGaleria(acesso, registros);
  // Gets the gallery's reload, so the pictures hook can have the photo list read again without
  // knowing the gallery itself.
  const imagens = useImagensLanding(acesso, registros, galeria.recarregar);
  return { ...registros, galeria, imagens };
}

export type Landing = ReturnType<typeof useLanding>;
