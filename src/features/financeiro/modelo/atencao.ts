/*
 * Builds a short list of what needs attention: up to four overdue items, then up to two to receive
 * and two to pay, so eight at most. Nothing is sorted here, so each group keeps the order of the
 * list it came from. The amount shown is the open balance that lerItem reads for the given day,
 * not the item's full value.
 */
import { formatarData } from '@/lib/datas';

import {
  ehRecebivelCartaoFinanceiroItem,
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
  obterVencimentoFinanceiroItem,
  type ItemFinanceiro,
} from './item';
import { lerItem } from './leitura';
import type { Listas } from './listas';

export interface PontoAtencao {
  tipo: 'vencido' | 'receber' | 'pagar';
  titulo: string;
  detalhe: string;
  valor: number;
}

/** What to look at first: the overdue, then what comes in and goes out next. */
export function pontosDeAtencao({ vencidos, aReceber, aPagar }: Listas, hoje: string): PontoAtencao[] {
  const ponto = (tipo: PontoAtencao['tipo']) => (item: ItemFinanceiro) => {
    const titulo = obterTituloFinanceiroItem(item);
    const pessoa = obterPessoaFinanceiroItem(item);
    const data = formatarData(obterVencimentoFinanceiroItem(item), { vazio: 'Não informado' });
    const valor = lerItem(item, hoje).aberto;
    if (tipo === 'vencido')
      return { tipo, titulo: `${titulo} está vencido`, detalhe: `${data} · ${pessoa}`, valor };
    // The client whom a card's transfer names has paid.
    const deQuem = ehRecebivelCartaoFinanceiroItem(item) ? 'da operadora do cartão' : `de ${pessoa}`;
    const oQue = tipo === 'receber' ? `Receber ${deQuem}` : `Pagar ${pessoa}`;
    return { tipo, titulo: oQue, detalhe: `${titulo} · ${data}`, valor };
  };
  // Runs before the cut to two: an overdue item in aReceber or aPagar would otherwise take a place
  // from one still to come.
  const emDia = (item: ItemFinanceiro) => lerItem(item, hoje).status !== 'vencido';
  return [
    ...vencidos.slice(0, 4).map(ponto('vencido')),
    ...aReceber.filter(emDia).slice(0, 2).map(ponto('receber')),
    ...aPagar.filter(emDia).slice(0, 2).map(ponto('pagar')),
  ];
}
