/*
 * Builds the books that a company starts with: its categories, an opening balance and, for the
 * sample, bills and entries that look typed in by hand. Dates are counted from the state's today,
 * so the sample keeps its mix of past and coming bills whenever it is made. Bills are entered open
 * and then paid through `quitar`, which works out their payments and status. Commissions are left
 * empty here for the caller to fill.
 */
import { dataParaISO, somarDias } from '@/lib/datas';

import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { incluir } from '../nucleo/registros';
import { emAberto, quitar, type Caixa, type Conta } from './lancamentos';

/**
 * Ids are given by position, from 1, so a row put in the middle renumbers those after it. Bills
 * refer to a category by its name, which has to match the text here.
 */
const CATEGORIAS = [
  ['Serviços', 'entrada', 'cut-outline'],
  ['Produtos', 'entrada', 'bag-handle-outline'],
  ['Pacotes', 'entrada', 'gift-outline'],
  ['Aluguel', 'saida', 'home-outline'],
  ['Contas fixas', 'saida', 'flash-outline'],
  ['Produtos/Estoque', 'saida', 'cube-outline'],
  ['Marketing', 'saida', 'megaphone-outline'],
  ['Outros', 'ambos', 'ellipsis-horizontal-outline'],
  ['Equipe', 'saida', 'people-outline'],
  ['Impostos', 'saida', 'document-text-outline'],
] as const;

// description | category | payee | amount | day of the month
const MENSAIS = [
  ['Aluguel do salão', 'Aluguel', 'Imobiliária Paraíso', 5900, 10],
  ['Salário da recepção', 'Equipe', 'Lúcia Ferraz', 2450, 5],
  ['Pró-labore', 'Equipe', 'Bia Aurora', 5000, 5],
  ['Simples Nacional', 'Impostos', 'Receita Federal', 2690, 20],
  ['Produtos de uso', 'Produtos/Estoque', 'Distribuidora Bela', 3180, 15],
  ['Conta de luz', 'Contas fixas', 'Companhia de energia', 892.37, 18],
  ['Conta de água', 'Contas fixas', 'Companhia de água', 238.4, 12],
  ['Honorários contábeis', 'Contas fixas', 'Escritório Vila Mariana', 480, 8],
] as const;

/** The bills and entries that the company's administrator typed in. */
export function semearContas(estado: Estado): Caixa {
  const c: Caixa = {
    abertura: estado.amostra ? 6400 : 0,
    movimentos: [],
    contasPagar: [],
    contasReceber: [],
    comissoes: [],
    categorias: CATEGORIAS.map(([nome, tipo, icone], i) => ({ id: i + 1, nome, tipo, icone })),
  };
  // A company without the sample keeps the categories but starts with no money, bills or entries.
  if (!estado.amostra) return c;

  // Enters one open bill. The list it goes into decides its origin and whether the person is named
  // as supplier or as client. The extras are spread last, so they can replace any of these fields.
  const conta = (
    lista: Conta[],
    descricao: string,
    categoria: string,
    pessoa: string,
    valor: number,
    data: string,
    extras: object = {},
  ) =>
    incluir(lista, {
      origem: lista === c.contasPagar ? 'conta_pagar' : 'conta_receber',
      descricao,
      categoria,
      pessoa,
      [lista === c.contasPagar ? 'fornecedor' : 'cliente_nome']: pessoa,
      data_movimento: data,
      data_vencimento: data,
      forma_pagamento: 'nao_informado',
      ...emAberto(valor),
      ...extras,
    });

  const hoje = estado.agora();
  for (const [descricao, categoria, pessoa, valor, diaDoMes] of MENSAIS) {
    // Read once before the loop, so that the whole series shares one number: the place that its
    // first bill takes in the list, which is 1 for the rent.
    const serie = { recorrente: 1, recorrencia: 'mensal', recorrencia_origem_id: c.contasPagar.length + 1 };
    for (let mes = -3; mes <= 3; mes++) {
      // A month beyond the year's end carries into the next year. The days in the table go no
      // higher than 20, so each exists in every month.
      const data = dataParaISO(new Date(hoje.getFullYear(), hoje.getMonth() + mes, diaDoMes));
      // Older than the sample's appointments, which have to pay for it.
      if (data < dia(estado, -90)) continue;
      const parcela = conta(c.contasPagar, descricao, categoria, pessoa, valor, data, serie);
      // ISO dates compare correctly as text. What fell due before today is paid in full on its due
      // day; a bill due today stays open.
      if (data < dia(estado)) quitar(parcela, data, 'transferencia');
    }
  }
  conta(c.contasPagar, 'Internet', 'Contas fixas', 'Fibra Paulista', 129.9, dia(estado, -2));
  conta(c.contasPagar, 'Toalhas novas', 'Outros', 'Casa do Salão', 286.5, dia(estado, 3), {
    origem: 'manual',
    referencia_tipo: 'conta_pagar',
  });
  const anuncios = conta(c.contasPagar, 'Anúncios', 'Marketing', 'Agência Lume', 350, dia(estado, -9));
  quitar(anuncios, dia(estado, -9), 'cartao_credito');

  conta(c.contasReceber, 'Aluguel de cadeira', 'Outros', 'Renata Souza', 600, dia(estado, 5));
  // Paid in part: 120 of 320, which leaves 200 owed and the status `parcial`.
  quitar(
    conta(c.contasReceber, 'Curso de automaquiagem', 'Outros', 'Beatriz Nogueira', 320, dia(estado, -3)),
    dia(estado, -2),
    'pix',
    120,
  );
  // The `_fiado` ending of the origin is what marks this bill's payments as credit income when the
  // cash is read.
  conta(c.contasReceber, 'Penteado de noiva (fiado)', 'Serviços', 'Mariana Alves', 450, dia(estado, -6), {
    origem: 'servico_fiado',
    referencia_tipo: 'agendamento_fiado',
    forma_pagamento: 'fiado',
  });

  // Enters something paid on the spot, which goes straight to the movements without a bill. Only
  // income has a received value; an expense has just the paid one.
  const manual = (
    tipo: string,
    descricao: string,
    categoria: string,
    pessoa: string,
    valor: number,
    dias: number,
  ) =>
    incluir(c.movimentos, {
      origem: 'manual',
      tipo,
      descricao,
      categoria,
      pessoa,
      valor,
      valor_total: valor,
      valor_pago: valor,
      valor_recebido: tipo === 'receita' ? valor : 0,
      data_movimento: somarDias(dia(estado), dias),
      forma_pagamento: 'dinheiro',
      status: 'pago',
    });
  manual('receita', 'Venda do secador antigo', 'Outros', 'Camila Rocha', 180, -5);
  manual('despesa', 'Café e água', 'Outros', 'Mercado da esquina', 64.8, -1);
  return c;
}
