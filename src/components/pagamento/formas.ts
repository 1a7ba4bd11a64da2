const OUTRO = {
  valor: 'outro',
  label: 'Outro',
  icon: 'ellipsis-horizontal-circle-outline',
  color: '#475569',
  soft: '#e2e8f0',
} as const;

/** Every way to pay, in the order of the payment grids. `color` is the strong one, `soft` its light companion. */
export const FORMAS_PAGAMENTO = [
  { valor: 'pix', label: 'Pix', icon: 'qr-code-outline', color: '#0f766e', soft: '#ccfbf1' },
  { valor: 'dinheiro', label: 'Dinheiro', icon: 'cash-outline', color: '#15803d', soft: '#dcfce7' },
  { valor: 'cartao_debito', label: 'Débito', icon: 'card-outline', color: '#1d4ed8', soft: '#dbeafe' },
  { valor: 'cartao_credito', label: 'Crédito', icon: 'card', color: '#7c3aed', soft: '#ede9fe' },
  {
    valor: 'transferencia',
    label: 'Transferência',
    icon: 'swap-horizontal-outline',
    color: '#0369a1',
    soft: '#e0f2fe',
  },
  { valor: 'fiado', label: 'Fiado', icon: 'calendar-outline', color: '#b45309', soft: '#fef3c7' },
  { valor: 'cortesia', label: 'Cortesia', icon: 'gift-outline', color: '#be185d', soft: '#fce7f3' },
  OUTRO,
] as const;
export type FormaPagamento = (typeof FORMAS_PAGAMENTO)[number]['valor'];

export const TODAS_FORMAS: readonly FormaPagamento[] = FORMAS_PAGAMENTO.map(({ valor }) => valor);

/** How a method is shown; one that isn't in the table passes for "Outro". */
export const dadosDaForma = (forma: string | null | undefined) =>
  FORMAS_PAGAMENTO.find(({ valor }) => valor === forma) ?? OUTRO;
