/** What the sale and the confirmation of a client's order say differently. */
export const TEXTOS_VENDA = {
  /** Milliseconds without a change before the benefits are asked for. */
  pausa: 250,
  tituloFidelidade: 'Fidelidade',
  apoioFidelidade: 'Recompensas já resgatadas para uso em produtos.',
  subtotal: 'Subtotal',
  notaFidelidade:
    'Selecione um benefício para aplicar. O servidor revalida cliente, produtos e resgate ao confirmar a venda.',
  inelegivel: 'Benefício indisponível para os produtos selecionados.',
  coberto: 'A Fidelidade cobriu 100% desta venda. Nenhum pagamento precisa ser informado.',
  dividir: 'Você pode dividir o valor entre várias formas de pagamento.',
  cortesia: 'O benefício cobriu 100% da venda. Não será criado pagamento de R$ 0,00.',
  total: 'Total da venda',
  // Takes the amount already formatted and without a sign, as validarPagamento passes it.
  falta: (valor: string) => `Falta ${valor} para fechar a venda.`,
  umCartao: 'Use apenas um cartão por venda',
};
/**
 * Derived from the sale's texts, so a key added there must be added to the order's as well or the
 * types fail. The values count as plain string and number, which lets the wording and the pause
 * differ.
 */
export type TextosPagamento = typeof TEXTOS_VENDA;

/**
 * Has to offer the same keys, because the payment code reads its texts without knowing which of
 * the two it was given.
 */
export const TEXTOS_PEDIDO: TextosPagamento = {
  pausa: 200,
  tituloFidelidade: 'Fidelidade deste cliente',
  apoioFidelidade: 'Benefícios resgatados compatíveis com este pedido.',
  subtotal: 'Total original',
  notaFidelidade:
    'Selecione um benefício para aplicar. O servidor revalida o resgate no momento da confirmação.',
  inelegivel: 'Benefício indisponível para este pedido.',
  coberto: 'A Fidelidade cobriu 100% deste pedido. Nenhum pagamento precisa ser informado.',
  dividir: 'Você pode dividir o valor do pedido entre várias formas de pagamento.',
  cortesia: 'O benefício cobriu 100% do pedido. Não será criado pagamento de R$ 0,00.',
  total: 'Total do pedido',
  // The parameter gets its type from TextosPagamento.
  falta: (valor) => `Falta ${valor} para fechar o pedido.`,
  umCartao: 'Use apenas um cartão por pedido',
};
