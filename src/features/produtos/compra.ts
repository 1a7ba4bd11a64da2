import { hojeLocal, lerDia } from '@/lib/datas';
import { limparNumeroInput } from '@/lib/dinheiro';
import type { TipoMensagem } from '@/ui/tema';

import { numero } from './produto';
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

/** What stops a form before anything is sent. */
export interface Aviso {
  tipo: TipoMensagem;
  titulo: string;
  mensagem: string;
}
export const alerta = (titulo: string, mensagem: string): Aviso => ({ tipo: 'warning', titulo, mensagem });

export const DATA_INVALIDA = alerta('Data inválida', 'Informe a data no formato AAAA-MM-DD.');

/** The day of a purchase: today when none is given, null when the text is no day of the calendar. */
export function lerDataCompra(texto: string, hoje = hojeLocal()): string | null {
  const data = texto.trim();
  if (!data) return hoje;
  return /^\d{4}-\d{2}-\d{2}$/.test(data) && lerDia(data) ? data : null;
}

/** A typed amount; null when the field holds none. */
export const lerValor = (texto: string): number | null => numero(limparNumeroInput(texto), null);

/** The same where an empty field stands for nothing paid. */
export const valorOuZero = (texto: string): number => Math.max(0, lerValor(texto) ?? 0);

export const textoOuNulo = (texto: string): string | null => texto.trim() || null;
