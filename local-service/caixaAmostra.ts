/*
 * Builds the sample cash book: an opening amount, bills to pay and to receive, and loose entries,
 * with dates counted from the sample's today. Two local helpers fill the lists of one shared
 * object. The first adds an open bill, which is then settled for some of them; the second adds
 * entries that are already paid.
 */
import { depois, emAberto, incluir, quitar, type Caixa, type Conta } from './lancamentos';
import { dia, type Estado } from './nucleo';

/**
 * The position gives the id, from 1 for "Serviços" to 8 for "Outros". The bills and entries below
 * refer to a category by its name, so a renamed one must be renamed there too.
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
] as const;

/** The bills and entries that the company's administrator typed in. */
export function semearContas(estado: Estado): Caixa {
  const c: Caixa = {
    abertura: 6400,
    movimentos: [],
    contasPagar: [],
    contasReceber: [],
    comissoes: [],
    categorias: CATEGORIAS.map(([nome, tipo, icone], i) => ({ id: i + 1, nome, tipo, icone })),
  };

  // The list passed in decides the origin and whether the person is stored as supplier or client.
  // The test is by identity, so a copy of contasPagar would count as receivable. extras is spread
  // last and can replace what stands above it, as the bill on credit does with its origin and
  // payment method.
  const conta = (
    lista: Conta[],
    descricao: string,
    categoria: string,
    pessoa: string,
    valor: number,
    dias: number,
    extras: object = {},
  ) =>
    incluir(lista, {
      origem: lista === c.contasPagar ? 'conta_pagar' : 'conta_receber',
      descricao,
      categoria,
      pessoa,
      ...(lista === c.contasPagar ? { fornecedor: pessoa } : { cliente_nome: pessoa }),
      data_movimento: dia(estado, dias),
      data_vencimento: dia(estado, dias),
      forma_pagamento: 'nao_informado',
      ...emAberto(valor),
      ...extras,
    });

  const aluguel = { recorrente: 1, recorrencia: 'mensal', recorrencia_origem_id: 1 };
  // Steps of 30 days, not calendar months: -1 gives day -24, 0 gives day 6 and 4 gives day 126.
  // Just the first is past, so it alone is settled, on its due date.
  for (const mes of [-1, 0, 1, 2, 3, 4]) {
    const parcela = conta(
      c.contasPagar,
      'Aluguel do salão',
      'Aluguel',
      'Imobiliária Horizonte',
      2800,
      mes * 30 + 6,
      aluguel,
    );
    if (mes < 0) quitar(parcela, String(parcela.data_vencimento), 'transferencia');
  }
  quitar(conta(c.contasPagar, 'Conta de luz', 'Contas fixas', 'Cemig', 412.37, -4), dia(estado, -4), 'pix');
  conta(c.contasPagar, 'Internet', 'Contas fixas', 'Minas Fibra', 129.9, -2);
  conta(c.contasPagar, 'Toalhas novas', 'Outros', 'Casa do Salão', 286.5, 3);
  quitar(
    conta(c.contasPagar, 'Anúncios', 'Marketing', 'Agência Lume', 350, -9),
    dia(estado, -9),
    'cartao_credito',
  );

  conta(c.contasReceber, 'Aluguel de cadeira', 'Outros', 'Renata Souza', 600, 5);
  quitar(
    conta(c.contasReceber, 'Curso de automaquiagem', 'Outros', 'Beatriz Nogueira', 320, -3),
    dia(estado, -2),
    'pix',
    120,
  );
  conta(c.contasReceber, 'Penteado de noiva (fiado)', 'Serviços', 'Mariana Alves', 450, -6, {
    origem: 'servico_fiado',
    referencia_tipo: 'agendamento_fiado',
    forma_pagamento: 'fiado',
  });

  // valor is positive for an expense too, and tipo tells the direction: the 64.8 expense has
  // valor_recebido 0, while the 180 sale repeats its amount there.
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
      data_movimento: depois(dia(estado), dias),
      forma_pagamento: 'dinheiro',
      status: 'pago',
    });
  manual('receita', 'Venda do secador antigo', 'Outros', 'Camila Rocha', 180, -5);
  manual('despesa', 'Café e água', 'Outros', 'Mercado Savassi', 64.8, -1);
  return c;
}
