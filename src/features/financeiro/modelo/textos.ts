import type { TipoLancamento } from './tabelas';

interface Textos extends Record<
  'descricao' | 'pessoa' | 'categoria' | 'rotuloPago' | 'dicaPago' | 'data',
  string
> {
  /** A new entry can still become a bill, which keeps what is left open. */
  dicaPagoNovo?: string;
}

/** What the form asks for, by the kind of entry. */
export const textosTipoLancamento: Record<TipoLancamento, Textos> = {
  receita: {
    descricao: 'Ex.: Serviço pago, venda avulsa, pacote vendido',
    pessoa: 'Ex.: Ana Souza, cliente balcão',
    categoria: 'Ex.: Serviços, produtos, pacote',
    rotuloPago: 'Valor recebido',
    dicaPago: 'Opcional, se diferente do valor total',
    dicaPagoNovo: 'Opcional. Falta uma parte? Use "A receber"',
    data: 'Data da entrada',
  },
  despesa: {
    descricao: 'Ex.: Aluguel, internet, compra de material',
    pessoa: 'Ex.: Fornecedor, imobiliária, mercado',
    categoria: 'Ex.: Operacional, aluguel, insumos',
    rotuloPago: 'Valor pago',
    dicaPago: 'Opcional, se diferente do valor total',
    dicaPagoNovo: 'Opcional. Falta uma parte? Use "A pagar"',
    data: 'Data da saída',
  },
  conta_receber: {
    descricao: 'Ex.: Serviço fiado, pacote pendente, sinal a receber',
    pessoa: 'Ex.: Nome do cliente',
    categoria: 'Ex.: Serviço, pacote, produto',
    rotuloPago: 'Valor já recebido',
    dicaPago: 'Opcional, caso tenha recebido uma parte',
    data: 'Vencimento',
  },
  conta_pagar: {
    descricao: 'Ex.: Conta de luz, comissão, aluguel pendente',
    pessoa: 'Ex.: Fornecedor ou profissional',
    categoria: 'Ex.: Conta fixa, comissão, fornecedor',
    rotuloPago: 'Valor já pago',
    dicaPago: 'Opcional, caso tenha pago uma parte',
    data: 'Vencimento',
  },
};
