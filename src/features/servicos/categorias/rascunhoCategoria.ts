/*
 * Turns a stored category into the text and switches of a form, and the form back into what the
 * service takes. Without a category the draft starts empty, active, and with the visual left to
 * the name.
 */
import { inteiroNoCampo, ligado } from '@/lib/valores';
import type { CategoriaPayload, CategoriaServico } from '@/services/admin/catalogo';

import { numeroDoCampo } from '../inteiros';

export interface RascunhoCategoria {
  nome: string;
  descricao: string;
  ordem: string;
  ativa: boolean;
  /** The chosen visual; null lets the name decide. Undefined: what it wears isn't known, and stays. */
  visual: number | null | undefined;
}

/**
 * A visual_id of "14" becomes 14; null, 0 or text that is no number becomes null.
 */
export const rascunhoDaCategoria = (categoria: CategoriaServico | null): RascunhoCategoria => ({
  nome: categoria?.nome ?? '',
  descricao: categoria?.descricao ?? '',
  ordem: inteiroNoCampo(categoria?.ordem_exibicao ?? 0, '0'),
  ativa: categoria ? ligado(categoria.ativo) : true,
  visual: categoria && categoria.visual_id === undefined ? undefined : Number(categoria?.visual_id) || null,
});

/**
 * The stored order goes along as the second argument for reading the typed one.
 */
export const montarCategoria = (
  rascunho: RascunhoCategoria,
  guardada: CategoriaServico | null = null,
): CategoriaPayload => ({
  nome: rascunho.nome.trim(),
  descricao: rascunho.descricao.trim(),
  visual_id: rascunho.visual,
  ordem_exibicao: numeroDoCampo(rascunho.ordem, guardada?.ordem_exibicao),
  ativo: rascunho.ativa,
});
