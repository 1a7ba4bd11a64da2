import { hojeLocal, lerDia } from '@/lib/datas';
import { lerDinheiro } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import type { TipoMensagem } from '@/ui/tema';

import type { FormaProduto } from './vendas';

/** A purchase of stock: with a new product, or to restock one. */
export interface Compra {
  fornecedor: string;
  /** As typed. */
  data: string;
  forma: FormaProduto;
  observacao: string;
}

export const novaCompra = (hoje = hojeLocal()): Compra => ({
  fornecedor: '',
  data: hoje,
  forma: 'outro',
  observacao: '',
});

/** What stops a form before anything is sent, and the field that it is about. */
export interface Aviso extends Falta {
  tipo: TipoMensagem;
  titulo: string;
}
export const alerta = (campo: string, titulo: string, mensagem: string): Aviso => ({
  campo,
  tipo: 'warning',
  titulo,
  mensagem,
});

export const DATA_INVALIDA = alerta('data', 'Data inválida', 'Informe a data no formato AAAA-MM-DD.');

/** The day of a purchase: today when none is given, null when the text is no day of the calendar. */
export function lerDataCompra(texto: string, hoje = hojeLocal()): string | null {
  const data = texto.trim();
  if (!data) return hoje;
  return /^\d{4}-\d{2}-\d{2}$/.test(data) && lerDia(data) ? data : null;
}

/** A typed amount in a sum: nothing while its field is empty or can't be read. The checks stop the latter. */
export const valorOuZero = (texto: string): number => Math.max(0, lerDinheiro(texto) || 0);

export const textoOuNulo = (texto: string): string | null => texto.trim() || null;
