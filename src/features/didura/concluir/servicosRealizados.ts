import { arredondarCentavos, formatarMoeda } from '@/lib/dinheiro';
import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import { precoFinalServicoMobile, textoPrecoServico } from '@/services/precoServico';

import {
  obterCoberturasPacoteReservadasMobile,
  obterSnapshotPersonalizacaoMobile,
  servicosDoSnapshot,
  valorBaseDiduramento,
} from '../agendamento';
import { categoriaServico, TODAS_CATEGORIAS } from '../novo/servicos';

/** What a conclusion starts from: the appointment, and what was on offer when the wizard opened. */
export interface BaseConclusao {
  agendamentoConclusao: Diduramento;
  servicos: readonly Servico[];
  /** The day whose prices hold (YYYY-MM-DD). */
  hoje: string;
}

/** A service of an appointment that books several, at the value that it adds. */
export interface LinhaSnapshot {
  servico_id: number;
  nome: string;
  valor: number;
}

export const pagamentoUnico = (agendamento: Diduramento): boolean =>
  agendamento.recorrencia_modelo_cobranca === 'pagamento_unico';

export const tituloPacote = (agendamento: Diduramento): string =>
  `Pacote: ${agendamento.pacote_nomes_reservados || agendamento.pacote_nome || 'crédito reservado'}`;

const somar = (linhas: readonly { valor: number }[]) =>
  linhas.reduce((total, linha) => total + linha.valor, 0);

export const valorBase = ({ agendamentoConclusao, servicos, hoje }: BaseConclusao): number =>
  valorBaseDiduramento(agendamentoConclusao, servicos, hoje);

/** The booked value of several services together: what the server holds, else what the services add up to. */
function valorReservado(agendamento: Diduramento, linhas: readonly LinhaSnapshot[]): number {
  const { valor_servico: valor, valor_contratado_ocorrencia: contratado } = agendamento;
  if (!pagamentoUnico(agendamento) && valor != null && valor !== '' && Number.isFinite(Number(valor))) {
    return Math.max(0, Number(valor));
  }
  return Number.isFinite(Number(contratado)) ? Math.max(0, Number(contratado)) : somar(linhas);
}

/**
 * The booked services with their values, which add up to the booked total. What that lacks, by a coupon, comes off what no
 * package credit covers, or nobody would pay less for it: the main service first, then whatever holds the rest. What it
 * has more, the main one takes.
 */
export function obterMultiServicosSnapshotConclusaoMobile(
  agendamento: Diduramento | null | undefined,
): LinhaSnapshot[] {
  if (!agendamento) return [];
  const linhas = servicosDoSnapshot(obterSnapshotPersonalizacaoMobile(agendamento))
    .map((item) => ({
      servico_id: Math.trunc(Number(item.servico_id)) || 0,
      nome: String(item.nome ?? '').trim(),
      valor: Number(item.valor) || 0,
    }))
    .filter((linha) => linha.servico_id > 0);
  if (!linhas.length) return linhas;

  let falta = arredondarCentavos(somar(linhas) - valorReservado(agendamento, linhas));
  if (Math.abs(falta) <= 0.01) return linhas;
  const principal = linhas.find((linha) => linha.servico_id === Number(agendamento.servico_id)) ?? linhas[0]!;
  // A series takes no coupon: the total agreed for it may leave out what the credits pay, which nobody has discounted.
  const coberturas = obterCoberturasPacoteReservadasMobile(agendamento);
  const coberto = (id: number) => (agendamento.recorrencia_id ? 0 : (coberturas.get(id) ?? 0));
  const tirar = (de: readonly LinhaSnapshot[], cabe: (linha: LinhaSnapshot) => number) =>
    de.map((linha) => {
      const parte = Math.min(falta, Math.max(0, cabe(linha)));
      falta -= parte;
      return { ...linha, valor: arredondarCentavos(linha.valor - parte) };
    });
  const descontadas = tirar(
    [principal, ...linhas.filter((linha) => linha !== principal)],
    ({ servico_id: id, valor }) => valor - coberto(id),
  );
  return tirar(descontadas, ({ valor }) => valor);
}

/**
 * The loyalty discount recorded at the booking, where the values of the services don't hold it: the rows of several
 * services carry what was booked, a single service its value after the discount.
 */
export const descontoForaDasLinhas = (agendamento: Diduramento): number =>
  servicosDoSnapshot(obterSnapshotPersonalizacaoMobile(agendamento)).length
    ? Math.max(0, Number(agendamento.fidelidade_valor_desconto) || 0)
    : 0;

/** The services that the appointment booked: what is taken as performed when the wizard opens. */
export function servicosReservados(agendamento: Diduramento): number[] {
  const ids = servicosDoSnapshot(obterSnapshotPersonalizacaoMobile(agendamento))
    .map((item) => Number(item.servico_id))
    .filter(Boolean);
  return (ids.length ? ids : [Number(agendamento.servico_id)]).filter(Boolean);
}

/** A service performed and what it adds to the appointment. */
export interface ServicoRealizado {
  id: number;
  nome: string;
  valor: number;
  /** How that is shown: what was contracted for a booked one, the price of the day for an extra. */
  preco: string;
}

/** What each booked service was contracted for; undefined for one that wasn't. */
function valorContratado(base: BaseConclusao): (id: number) => number | undefined {
  const linhas = obterMultiServicosSnapshotConclusaoMobile(base.agendamentoConclusao);
  if (linhas.length) return (id) => linhas.find((linha) => linha.servico_id === id)?.valor;
  return (id) => (id === Number(base.agendamentoConclusao.servico_id) ? valorBase(base) : undefined);
}

/** The main service's own part of the appointment's value. */
export const valorPrincipal = (base: BaseConclusao): number =>
  valorContratado(base)(Number(base.agendamentoConclusao.servico_id)) ?? valorBase(base);

/** The services on offer with what each of them would add, as it is shown. */
export function precoNoAtendimento(base: BaseConclusao): (servico: Servico) => string {
  const contratado = valorContratado(base);
  return (servico) => {
    const valor = contratado(Number(servico.id));
    return valor === undefined ? textoPrecoServico(servico, base.hoje) : formatarMoeda(valor);
  };
}

/**
 * The services performed with their values: what was contracted for those booked, the price of the day for
 * extras. A booked service that the company has stopped offering still counts.
 */
export function valorizarServicos(base: BaseConclusao, realizados: readonly number[]): ServicoRealizado[] {
  const { agendamentoConclusao: agendamento, servicos, hoje } = base;
  const linhas = obterMultiServicosSnapshotConclusaoMobile(agendamento);
  const contratado = valorContratado(base);
  const preco = precoNoAtendimento(base);

  const oferecidos = servicos.filter((servico) => realizados.includes(Number(servico.id)));
  const ids = new Set(oferecidos.map((servico) => Number(servico.id)));
  const retirados = [...new Set(realizados)].filter((id) => !ids.has(id) && contratado(id) !== undefined);
  return [
    ...oferecidos.map((servico) => {
      const id = Number(servico.id);
      const valor = contratado(id) ?? precoFinalServicoMobile(servico, hoje);
      return { id, nome: servico.nome ?? '', valor, preco: preco(servico) };
    }),
    ...retirados.map((id) => {
      const nome =
        linhas.find((linha) => linha.servico_id === id)?.nome || agendamento.servico_nome || 'Serviço';
      const valor = contratado(id)!;
      return { id, nome, valor, preco: formatarMoeda(valor) };
    }),
  ];
}

/** What a plan that is paid once doesn't hold: nothing of this visit is charged, and the extras aren't either. */
export const extrasForaDoContrato = (
  agendamento: Diduramento,
  realizados: readonly ServicoRealizado[],
): number =>
  pagamentoUnico(agendamento)
    ? arredondarCentavos(somar(realizados.filter(({ id }) => !servicosReservados(agendamento).includes(id))))
    : 0;

/** What the services performed are worth together; the appointment's own value when none of them counts. */
export function somarServicos(base: BaseConclusao, realizados: readonly ServicoRealizado[]): number {
  return realizados.length ? arredondarCentavos(somar(realizados)) : valorBase(base);
}

const LIMITE_EXTRAS = 8;

/** What can be added to the appointment: the first matches, and whether there are more. */
export function buscarExtras(base: BaseConclusao, categoria: string, busca: string) {
  const procurado = busca.trim().toLowerCase();
  const achados = base.servicos.filter((servico) => {
    if (Number(servico.id) === Number(base.agendamentoConclusao.servico_id)) return false;
    if (categoria !== TODAS_CATEGORIAS && categoriaServico(servico) !== categoria) return false;
    const texto = [servico.nome, categoriaServico(servico), servico.descricao].join(' ').toLowerCase();
    return texto.includes(procurado);
  });
  return { extras: achados.slice(0, LIMITE_EXTRAS), haMais: achados.length > LIMITE_EXTRAS };
}
