import { diasEntre } from '@/lib/datas';
import { arredondarCentavos, numeroOuPadrao } from '@/lib/dinheiro';
import { formasDoTelefone } from '@/lib/telefone';
import { contar, plural } from '@/lib/texto';
import { comoLista, ligado } from '@/lib/valores';
import type { Cliente } from '@/services/admin/clientes';
import type { InsightPacotesCliente, Pacote, PacoteCliente } from '@/services/admin/pacotes';
import type { Tom } from '@/ui/tema';

import { contagem, criarBusca, minusculo, numero } from '../conversoes';

/** What clients have bought, still owe and still have to use. */

/** Less than this counts as settled. */
const MEIO_CENTAVO = 0.009;

export const saldoAberto = (compra: PacoteCliente): number =>
  Math.max(0, numero(compra.valor_contratado) - numero(compra.valor_pago));

export const temSaldo = (compra: PacoteCliente): boolean => saldoAberto(compra) > MEIO_CENTAVO;

/** It can be received, whatever its payment state says. */
export const podeReceber = (compra: PacoteCliente): boolean =>
  temSaldo(compra) && minusculo(compra.status) !== 'cancelado';

export const aguardaRecebimento = (compra: PacoteCliente): boolean =>
  podeReceber(compra) && ['pendente', 'parcial'].includes(minusculo(compra.pagamento_status));

/** Those that await a receipt; none while they haven't been read. */
export const comprasPendentes = (compras: readonly PacoteCliente[] | null): PacoteCliente[] =>
  compras?.filter(aguardaRecebimento) ?? [];

export const somarSaldos = (compras: readonly PacoteCliente[]): number =>
  arredondarCentavos(compras.reduce((total, compra) => total + saldoAberto(compra), 0));

export const textoReceber = (compra: PacoteCliente): string =>
  numero(compra.valor_pago) > 0 ? 'Receber saldo' : 'Confirmar pagamento';

export const textoAguardando = (quantos: number): string =>
  `${contar(quantos, 'contrato')} aguardando recebimento`;

export const nomeDoPacote = (compra: PacoteCliente): string =>
  compra.pacote_nome_snapshot || compra.pacote_nome_atual || 'Pacote';

export const fotoDoPacote = (compra: PacoteCliente): string =>
  (compra.pacote_foto_url_snapshot || compra.pacote_foto_url_atual || '').trim();

const TONS: Record<string, Tom> = {
  ativo: 'verde',
  pago: 'verde',
  pendente: 'ambar',
  parcial: 'ambar',
  cancelado: 'vermelho',
  expirado: 'vermelho',
  esgotado: 'violeta',
};

/** A contract's or a payment's state, as its pill shows it. */
export function pilulaStatus(status: unknown, vazio: string): { texto: string; tom?: Tom } {
  const estado = minusculo(status) || vazio;
  return { texto: estado.toLocaleUpperCase('pt-BR'), tom: TONS[estado] };
}

export type FiltroCompras = 'pendentes' | 'pagas' | 'todas';

const buscarCompra = criarBusca((compra: PacoteCliente) => [
  compra.cliente_nome,
  ...formasDoTelefone(compra.cliente_telefone),
  compra.pacote_nome_snapshot,
  compra.pacote_nome_atual,
  compra.id,
]);

export function filtrarCompras(
  compras: readonly PacoteCliente[],
  filtro: FiltroCompras,
  busca: string,
): PacoteCliente[] {
  const filtradas = compras.filter((compra) => {
    if (filtro === 'pendentes') return aguardaRecebimento(compra);
    return filtro !== 'pagas' || minusculo(compra.pagamento_status) === 'pago';
  });
  return buscarCompra(filtradas, busca);
}

/** One client's purchases, newest first; those without a date go last. */
export function maisRecentes(compras: readonly PacoteCliente[]): PacoteCliente[] {
  const data = (compra: PacoteCliente) => compra.data_compra || compra.data_inicio || '';
  return [...compras].sort(
    (a, b) => (data(a) < data(b) ? 1 : data(a) > data(b) ? -1 : 0) || numero(b.id) - numero(a.id),
  );
}

export const contratosAtuais = (recentes: readonly PacoteCliente[]): PacoteCliente[] =>
  recentes.filter(({ status }) => ['ativo', 'pendente'].includes(minusculo(status)));

/** A renewed package's earlier contracts aren't renewed once more; the contracts come newest first. */
export function ehMaisNovoDoPacote(contrato: PacoteCliente, contratos: readonly PacoteCliente[]): boolean {
  const pacote = numero(contrato.pacote_id);
  return !pacote || contratos.find(({ pacote_id }) => numero(pacote_id) === pacote) === contrato;
}

export const totalPago = (compras: readonly PacoteCliente[]): number =>
  arredondarCentavos(compras.reduce((total, compra) => total + Math.max(0, numero(compra.valor_pago)), 0));

/** Worth a renewal: hardly a credit left, or within a week of the end, until the day after it. */
export function candidatoARenovar(contrato: PacoteCliente, hoje: string): boolean {
  if (minusculo(contrato.status) !== 'ativo') return false;
  if (contagem(contrato.totais?.disponivel) <= 1) return true;
  const faltam = diasEntre(hoje, String(contrato.data_validade ?? ''));
  return faltam >= -1 && faltam <= 6;
}

/** What a client without a contract in force can renew. */
export const compraRenovavel = (recentes: readonly PacoteCliente[]): PacoteCliente | undefined =>
  recentes.find((compra) => numero(compra.pacote_id) && minusculo(compra.status) !== 'cancelado');

/** Today's price of the catalogue; what it was sold for last, where the catalogue doesn't tell. */
export function precoParaRenovar(contrato: PacoteCliente, catalogo: readonly Pacote[]): number {
  const pacote = catalogo.find(({ id }) => Number(id) === Number(contrato.pacote_id));
  return numeroOuPadrao(pacote?.valor, numero(contrato.valor_contratado));
}

export const indicePorCliente = (insights: readonly InsightPacotesCliente[]) =>
  new Map(insights.map((insight) => [Number(insight.id), insight]));

export const sugereRenovar = (insight: InsightPacotesCliente | undefined): boolean =>
  ligado(insight?.renovacao_sugerida);

export type FiltroClientes = 'todos' | 'renovacao' | 'com_pacotes' | 'pendente' | 'sem_pacotes';

const buscarCliente = criarBusca((cliente: Cliente) => {
  const telefones = comoLista(cliente.telefones_relacionados).map((item) =>
    typeof item === 'object' && item ? item.telefone || item.numero : item,
  );
  return [
    cliente.nome,
    ...formasDoTelefone(cliente.telefone),
    cliente.email,
    ...telefones.flatMap(formasDoTelefone),
    ...comoLista(cliente.emails_relacionados),
  ];
});

export function filtrarClientes(
  clientes: readonly Cliente[],
  insights: ReadonlyMap<number, InsightPacotesCliente>,
  filtro: FiltroClientes,
  busca: string,
): Cliente[] {
  const filtrados = clientes.filter((cliente) => {
    if (filtro === 'todos') return true;
    const insight = insights.get(Number(cliente.id));
    const contratos = contagem(insight?.total_contratos);
    if (filtro === 'renovacao' && !sugereRenovar(insight)) return false;
    if (filtro === 'com_pacotes' && !contratos) return false;
    if (filtro === 'sem_pacotes' && contratos) return false;
    return filtro !== 'pendente' || contagem(insight?.pagamentos_pendentes) > 0;
  });
  return buscarCliente(filtrados, busca);
}

export function textoInsight(insight: InsightPacotesCliente | undefined): string {
  const contratos = contagem(insight?.total_contratos);
  if (!contratos) return 'Ainda não contratou pacote';
  const creditos = contagem(insight?.creditos_disponiveis);
  const pendencias = contagem(insight?.pagamentos_pendentes);
  return [
    contar(contratos, 'pacote'),
    `${contar(creditos, 'crédito')} ${plural(creditos, 'disponível', 'disponíveis')}`,
    pendencias > 0 && contar(pendencias, 'pendência'),
  ]
    .filter(Boolean)
    .join(' · ');
}

/** Who gets an offer when it goes to everybody whose renewal is suggested. */
export const idsParaOferta = (insights: readonly InsightPacotesCliente[]): number[] =>
  insights
    .filter(sugereRenovar)
    .map(({ id }) => Number(id))
    .filter((id) => Number.isInteger(id) && id > 0);

export function textoOfertasEnviadas(resposta: { enviados?: unknown; ignorados?: unknown }) {
  const enviados = contagem(resposta.enviados);
  const ignorados = contagem(resposta.ignorados);
  const fila = `${contar(enviados, 'oferta')} ${plural(enviados, 'adicionada')} à fila`;
  const fora = ignorados > 0 ? ` · ${contar(ignorados, 'ignorada')}` : '';
  return { texto: `${fila}${fora}.`, tipo: enviados > 0 ? ('ok' as const) : ('info' as const) };
}
