/*
 * Puts the dashboard reply into words: the summary sentences, the top-five rankings and the rows
 * of pending product sales. Each function takes the raw reply, which may be null or incomplete,
 * and returns plain texts for the page to draw. frasesResumo also needs the figures already worked
 * out from the same reply, so that its amounts and rates agree with the cards. The server's order
 * is kept; nothing is sorted here.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { contar, plural } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { DashboardAdmin } from '@/services/admin/painel';
import type { NomeIcone } from '@/ui/Icone';

import {
  DESCONHECIDO,
  formatarContagem,
  formatarData,
  formatarPercentual,
  formatarTelefone,
  lista,
  primeiroPresente,
} from './formatos';
import type { Figuras } from './indicadores';

/**
 * "-" is treated as not given, the same as null or an empty text, so callers can simply test for
 * truth.
 */
const informado = (texto: unknown): string => {
  const valor = String(texto ?? '');
  return valor && valor !== '-' ? valor : '';
};

export interface Frase {
  icone: NomeIcone;
  texto: string;
}

/** The period's main signals in words, up to six sentences. */
export function frasesResumo(dashboard: DashboardAdmin | null, f: Figuras, rotulo: string): Frase[] {
  const gestao = dashboard?.gestao ?? {};
  const pacotes = dashboard?.pacotes?.mes ?? {};
  const periodo = rotulo.toLowerCase();
  // Months need the preposition and days don't: "no mês atual", but "amanhã".
  const quando = periodo.includes('mês') ? `no ${periodo}` : periodo;
  const concluidos = numeroSeguro(dashboard?.mes?.total_concluidos);
  // Without a dashboard the count is unknown and shows a dash; a number here would pass for a real
  // one.
  const feitos = dashboard
    ? `${contar(concluidos, 'atendimento')} ${plural(concluidos, 'concluído')}`
    : `${DESCONHECIDO} atendimentos concluídos`;
  const frases: Frase[] = [];
  const dizer = (icone: NomeIcone, texto: string) => frases.push({ icone, texto });
  dizer('checkmark-done', `${rotulo}: ${feitos} e ${f.textoFaturado} em valor faturado.`);

  // Said only when clients were attended, since a return rate over nobody means nothing.
  if (primeiroPresente(gestao.clientes_atendidos_periodo, gestao.clientes_atendidos_mes) > 0) {
    const taxa = formatarPercentual(f.taxaRetorno);
    dizer('repeat', `${taxa} dos clientes atendidos ${quando} já tinham histórico anterior.`);
  }
  // The condition is on the minutes available, not on the occupancy, so an open but empty agenda
  // is still reported as 0%.
  if (primeiroPresente(gestao.minutos_disponiveis_periodo, gestao.minutos_disponiveis_hoje) > 0) {
    dizer(
      'hourglass-outline',
      `A ocupação da agenda ${quando} está em ${formatarPercentual(f.ocupacaoPeriodo)}.`,
    );
  }
  const dia = informado(gestao.dia_mais_forte);
  const horario = informado(gestao.horario_mais_forte);
  // Either one is enough. With only the hour "14h" it reads "Maior procura hoje: -, principalmente
  // 14h."
  if (dia || horario) {
    dizer(
      'trending-up',
      `Maior procura ${quando}: ${dia || '-'}${horario && `, principalmente ${horario}`}.`,
    );
  }
  const vendas = numeroSeguro(pacotes.vendas);
  const creditos = numeroSeguro(pacotes.creditos_consumidos);
  // Credits can be used in a period without sales, so either figure brings the sentence, and the
  // other may read 0.
  if (vendas > 0 || creditos > 0) {
    const receita = formatarMoeda(numeroSeguro(pacotes.receita));
    dizer(
      'ticket-outline',
      `Pacotes ${quando}: ${vendas} venda(s), ${receita} recebidos e ${creditos} crédito(s) utilizados.`,
    );
  }
  // Counted as of now whatever period is chosen, hence "atualmente" and no period in the sentence.
  const sumidos = numeroSeguro(gestao.clientes_sem_retorno_45d);
  if (sumidos > 0)
    dizer('person-remove-outline', `${sumidos} cliente(s) estão atualmente há 45+ dias sem retorno.`);
  return frases;
}

export interface LinhaRanking {
  /**
   * Serves as the React key, so it must be unique within its list.
   */
  chave: string;
  nome: string;
  detalhe: string;
  valor: string;
  /**
   * Empty when there is no photo; linhasRanking relies on that to choose the icon.
   */
  fotoUrl: string;
}

const NO_RANKING = 5;
/**
 * The fraction is cut before the noun is chosen, so number and plural agree: 1.5 reads "1
 * atendimento".
 */
const quantos = (valor: unknown, nome: string) => contar(Math.trunc(numeroSeguro(valor)), nome);
const viaPacote = (valor: unknown) =>
  numeroSeguro(valor) > 0 ? ` · ${formatarContagem(valor)} via pacote` : '';

/**
 * The shared frame of the rankings: cuts the list, then adds key and photo to the texts that linha
 * makes for each item.
 */
function ranking<T extends { id?: unknown; foto_url?: unknown }>(
  itens: T[] | null | undefined,
  linha: (item: T) => Pick<LinhaRanking, 'nome' | 'detalhe' | 'valor'>,
): LinhaRanking[] {
  // The index in the key keeps entries apart when ids are missing or repeated: two without an id
  // become "-0" and "-1".
  return lista(itens)
    .slice(0, NO_RANKING)
    .map((item, i) => ({
      chave: `${item.id ?? ''}-${i}`,
      fotoUrl: String(item.foto_url ?? '').trim(),
      ...linha(item),
    }));
}

export const topServicos = (dashboard: DashboardAdmin | null) =>
  ranking(dashboard?.top_servicos, (item) => ({
    nome: item.nome || 'Serviço',
    detalhe: quantos(item.quantidade, 'atendimento') + viaPacote(item.creditos_pacote),
    valor: `${formatarMoeda(numeroSeguro(item.total))} em valor realizado`,
  }));

/**
 * The no-break space keeps "ticket" and its amount on the same line.
 */
export const topProfissionais = (dashboard: DashboardAdmin | null) =>
  ranking(dashboard?.top_profissionais, (item) => ({
    nome: item.nome || 'Profissional',
    detalhe:
      quantos(item.atendimentos, 'atendimento') +
      viaPacote(item.atendimentos_pacote) +
      ` · ticket\u00a0${formatarMoeda(numeroSeguro(item.ticket_medio))}`,
    valor: formatarMoeda(numeroSeguro(item.valor_realizado)),
  }));

export const topClientes = (dashboard: DashboardAdmin | null) =>
  ranking(dashboard?.top_clientes, (item) => ({
    nome: item.nome || 'Cliente',
    detalhe: `${formatarTelefone(item.telefone)} · ${quantos(item.quantidade, 'agenda')}`,
    valor: formatarMoeda(numeroSeguro(item.total)),
  }));

export const topProdutos = (dashboard: DashboardAdmin | null) =>
  ranking(dashboard?.top_produtos, (item) => ({
    nome: item.nome || item.produto_nome || 'Produto',
    detalhe: quantos(item.quantidade, 'unidade') + (item.categoria ? ` · ${item.categoria}` : ''),
    valor: formatarMoeda(numeroSeguro(item.total)),
  }));

/** The product sales that wait for confirmation. */
export const vendasPendentes = (dashboard: DashboardAdmin | null) =>
  lista(dashboard?.vendas_produtos_pendentes ?? dashboard?.produtos?.vendas_pendentes);

/**
 * Every field has a fallback, so even an empty sale gives a complete row.
 */
export function linhaVendaPendente(venda: ReturnType<typeof vendasPendentes>[number]) {
  // Cuts "14:30:00" to "14:30". The hour is shown only next to a date; without one it is left out
  // altogether.
  const hora = String(venda.hora_agendamento || '').slice(0, 5) || '--:--';
  const quando = venda.data_agendamento
    ? `${formatarData(venda.data_agendamento)} às ${hora}`
    : 'Sem data vinculada';
  return {
    nome: venda.produto_nome || 'Produto',
    detalhe: `${formatarContagem(venda.quantidade)} unidade(s) · ${venda.cliente_nome || 'Cliente'}`,
    quando: `${quando} · ${formatarMoeda(numeroSeguro(venda.valor_total))}`,
  };
}
