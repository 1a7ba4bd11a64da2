import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

export const PERIODOS_FINANCEIRO = [
  { valor: 'hoje', label: 'Hoje' },
  { valor: 'ontem', label: 'Ontem' },
  { valor: '7dias', label: '7 dias' },
  { valor: '30dias', label: '30 dias' },
  { valor: 'mes', label: 'Este mês' },
  { valor: 'mespassado', label: 'Mês passado' },
  { valor: 'personalizado', label: 'Personalizado' },
] as const;
export type Periodo = (typeof PERIODOS_FINANCEIRO)[number]['valor'];

export const STATUS_FINANCEIRO = [
  { valor: 'todos', label: 'Todos' },
  { valor: 'pago', label: 'Pago/recebido' },
  { valor: 'pendente', label: 'Pendente' },
  { valor: 'vencido', label: 'Vencido' },
  { valor: 'parcial', label: 'Parcial' },
  { valor: 'cancelado', label: 'Cancelado' },
  { valor: 'concluido', label: 'Concluído' },
  { valor: 'confirmado', label: 'Confirmado' },
  { valor: 'agendado', label: 'Didurado' },
] as const;

export const ORIGENS_FINANCEIRAS = [
  { valor: 'todas', label: 'Todas' },
  { valor: 'servico', label: 'Serviços' },
  { valor: 'produto', label: 'Produtos' },
  { valor: 'receita_manual', label: 'Receita manual' },
  { valor: 'despesa', label: 'Despesa' },
  { valor: 'conta_receber', label: 'Conta a receber' },
  { valor: 'conta_pagar', label: 'Conta a pagar' },
  { valor: 'comissao', label: 'Comissão' },
  { valor: 'pacote', label: 'Pacotes' },
  { valor: 'pacote_credito', label: 'Uso de pacote' },
] as const;

export const FORMAS_PAGAMENTO_FILTRO = [
  { valor: 'todas', label: 'Todas' },
  { valor: 'dinheiro', label: 'Dinheiro' },
  { valor: 'pix', label: 'Pix' },
  { valor: 'cartao_debito', label: 'Cartão débito' },
  { valor: 'cartao_credito', label: 'Cartão crédito' },
  { valor: 'transferencia', label: 'Transferência' },
  { valor: 'fiado', label: 'Fiado' },
  { valor: 'boleto', label: 'Boleto' },
  { valor: 'cortesia', label: 'Cortesia' },
  { valor: 'outro', label: 'Outro' },
  { valor: 'nao_informado', label: 'Não informado' },
] as const;

export const ABAS_FINANCEIRAS = [
  { valor: 'geral', label: 'Resumo', icon: 'grid-outline', tom: 'ciano' },
  { valor: 'em_aberto', label: 'A receber', icon: 'hourglass-outline', tom: 'ambar' },
  { valor: 'a_pagar', label: 'A pagar', icon: 'receipt-outline', tom: 'vermelho' },
  { valor: 'receitas', label: 'Entradas', icon: 'trending-up-outline', tom: 'verde' },
  { valor: 'despesas', label: 'Saídas', icon: 'remove-circle-outline', tom: 'rosa' },
  { valor: 'produtos', label: 'Produtos', icon: 'bag-handle-outline', tom: 'petroleo' },
  { valor: 'comissoes', label: 'Comissões', icon: 'people-outline', tom: 'violeta' },
  { valor: 'relatorios', label: 'Relatórios', icon: 'analytics-outline', tom: 'cinza' },
] as const satisfies readonly { valor: string; label: string; icon: NomeIcone; tom: Tom }[];
export type Aba = (typeof ABAS_FINANCEIRAS)[number]['valor'];

export const TIPOS_LANCAMENTO = [
  {
    valor: 'receita',
    label: 'Entrada',
    subtitulo: 'Recebi dinheiro agora',
    icon: 'trending-up-outline',
    tom: 'verde',
  },
  {
    valor: 'despesa',
    label: 'Saída',
    subtitulo: 'Paguei uma saída agora',
    icon: 'remove-circle-outline',
    tom: 'vermelho',
  },
  {
    valor: 'conta_receber',
    label: 'A receber',
    subtitulo: 'Cliente vai pagar depois',
    icon: 'hourglass-outline',
    tom: 'ambar',
  },
  {
    valor: 'conta_pagar',
    label: 'A pagar',
    subtitulo: 'Tenho uma conta futura',
    icon: 'receipt-outline',
    tom: 'laranja',
  },
] as const;
export type TipoLancamento = (typeof TIPOS_LANCAMENTO)[number]['valor'];

/** The editor offers no "fiado": what is owed is a bill of its own. */
export const FORMAS_PAGAMENTO_LANCAMENTO = [
  { valor: 'nao_informado', label: 'Não informado' },
  { valor: 'dinheiro', label: 'Dinheiro' },
  { valor: 'pix', label: 'Pix' },
  { valor: 'cartao_debito', label: 'Cartão débito' },
  { valor: 'cartao_credito', label: 'Cartão crédito' },
  { valor: 'transferencia', label: 'Transferência' },
  { valor: 'boleto', label: 'Boleto' },
  { valor: 'cortesia', label: 'Cortesia' },
  { valor: 'outro', label: 'Outro' },
] as const;

/** What a product sale can be received by; `GradeFormas` knows their names and icons. */
export const FORMAS_PAGAMENTO_PRODUTO = [
  'pix',
  'dinheiro',
  'cartao_debito',
  'cartao_credito',
  'transferencia',
  'outro',
] as const;
export type FormaPagamentoProduto = (typeof FORMAS_PAGAMENTO_PRODUTO)[number];

export const RECORRENCIAS_FINANCEIRAS = [
  { valor: 'semanal', label: 'Semanal' },
  { valor: 'quinzenal', label: 'Quinzenal' },
  { valor: 'mensal', label: 'Mensal' },
  { valor: 'anual', label: 'Anual' },
] as const;

export const ESCOPOS_RECORRENCIA = [
  { valor: 'este', label: 'Só este', descricao: 'Altera apenas este lançamento.' },
  { valor: 'proximos', label: 'Este e próximos', descricao: 'Altera este e os próximos vencimentos.' },
  { valor: 'todos', label: 'Toda série', descricao: 'Altera todos os lançamentos da recorrência.' },
] as const;

/** Offered until the company has categories of its own; only their names are ever sent. */
export const CATEGORIAS_PADRAO = [
  { id: -1, nome: 'Serviços', tipo: 'entrada' },
  { id: -2, nome: 'Produtos', tipo: 'entrada' },
  { id: -3, nome: 'Pacotes', tipo: 'entrada' },
  { id: -4, nome: 'Aluguel', tipo: 'saida' },
  { id: -5, nome: 'Energia', tipo: 'saida' },
  { id: -6, nome: 'Internet', tipo: 'saida' },
  { id: -7, nome: 'Produtos/Estoque', tipo: 'saida' },
  { id: -8, nome: 'Comissão', tipo: 'saida' },
  { id: -9, nome: 'Marketing', tipo: 'saida' },
  { id: -10, nome: 'Outros', tipo: 'ambos' },
];

/** The label of a value; none for one that its table lacks. */
export const rotuloDe = (tabela: readonly { valor: string; label: string }[], valor: string) =>
  tabela.find((linha) => linha.valor === valor)?.label;
