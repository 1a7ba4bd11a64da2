/*
 * Turns companies and commissions into the figures and messages of the partner's home. The rules
 * for a single commission or company come from their own modules; here they are applied to whole
 * lists, counted and summed. resumirCarteira yields the summary from which escolherFocoHoje picks
 * one message, while calcularGanhosPeriodo and contarAcompanhamento work from the lists directly.
 * Nothing here changes its input or keeps state.
 */
import { lerDataHora } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { plural } from '@/lib/texto';
import type { ComissaoParceiro, Empresa } from '@/services/parceiro';

import {
  comissaoAguardando,
  comissaoDisponivel,
  comissaoLiberada,
  comissaoPaga,
  comissaoSolicitada,
  somarComissoes,
} from '../comissao';
import { diasAteCobranca, semWhatsapp, venceEmBreve, vencida } from '../empresa';

/** The figures that the home works out from the portfolio and its commissions. */

const status = ({ assinatura_status }: Empresa) => String(assinatura_status ?? '').toLowerCase();
const ativa = (empresa: Empresa) => /ativa|ativo/.test(status(empresa));
const emTrial = (empresa: Empresa) => status(empresa).includes('trial');

const contarSe = <T>(lista: readonly T[], teste: (item: T) => boolean) => lista.filter(teste).length;

export function resumirCarteira(
  empresas: readonly Empresa[],
  comissoes: readonly ComissaoParceiro[],
  hoje?: string,
) {
  // One entry per company, worked out once and used for both the overdue and the due-soon count.
  const dias = empresas.map(({ proxima_cobranca_em }) => diasAteCobranca(proxima_cobranca_em, hoje));
  const liberadas = comissoes.filter(comissaoLiberada);
  const disponiveis = comissoes.filter(comissaoDisponivel);
  return {
    totalEmpresas: empresas.length,
    ativas: contarSe(empresas, ativa),
    trial: contarSe(empresas, emTrial),
    vencidas: contarSe(dias, vencida),
    vencem3Dias: contarSe(dias, venceEmBreve),
    semWhatsapp: contarSe(empresas, semWhatsapp),
    valorLiberado: somarComissoes(liberadas),
    valorSolicitado: somarComissoes(comissoes.filter(comissaoSolicitada)),
    valorPago: somarComissoes(comissoes.filter(comissaoPaga)),
    comissoesLiberadas: liberadas.length,
    /** Of what is released, what no open request holds yet. */
    valorDisponivel: somarComissoes(disponiveis),
    comissoesDisponiveis: disponiveis.length,
    valorAguardando: somarComissoes(comissoes.filter(comissaoAguardando)),
  };
}

export type ResumoCarteira = ReturnType<typeof resumirCarteira>;

/**
 * Months relative to the current one, de included and ate excluded: in March, -2 to 1 runs from 1
 * January up to but not including 1 April.
 */
export const PERIODOS = [
  { valor: 'ultimos-3', texto: 'Últimos 3 meses', de: -2, ate: 1 },
  { valor: 'mes-passado', texto: 'Mês passado', de: -1, ate: 0 },
  { valor: 'mes-atual', texto: 'Mês atual', de: 0, ate: 1 },
] as const;

export type IdPeriodo = (typeof PERIODOS)[number]['valor'];

export function calcularGanhosPeriodo(
  comissoes: readonly ComissaoParceiro[],
  periodo: IdPeriodo,
  hoje: string,
) {
  // The fallback goes by position, so the current month has to stay third in PERIODOS.
  const { de, ate } = PERIODOS.find(({ valor }) => valor === periodo) ?? PERIODOS[2];
  // Needs year and month first, separated by hyphens; the day is ignored.
  const [ano, mesAtual] = hoje.split('-').map(Number) as [number, number];
  // Date carries months over the year: for '2026-01-31' a distance of -1 gives 1 December 2025.
  // Starting from day 1 keeps a 31st from spilling into the next month.
  const mes = (distancia: number) => new Date(ano, mesAtual - 1 + distancia, 1);
  const dentro = (valor: unknown) => {
    const momento = lerDataHora(valor);
    // A date that can't be read comes back as null and belongs to no period.
    return momento !== null && momento >= mes(de) && momento < mes(ate);
  };
  const geradas = comissoes.filter(({ criado_em }) => dentro(criado_em));
  // Ids are made numbers first, so that 1 and '1' are one customer in the Set. Missing or zero ids
  // are dropped.
  const clientes = geradas.map(({ empresa_id }) => Number(empresa_id)).filter((id) => id > 0);
  // pago is filtered from the full list and not from geradas, since a payment may fall in another
  // month than the creation. Without a payment date the creation date decides.
  return {
    gerado: somarComissoes(geradas),
    pago: somarComissoes(comissoes.filter((c) => comissaoPaga(c) && dentro(c.pago_em || c.criado_em))),
    aberto: somarComissoes(geradas.filter((c) => !comissaoPaga(c))),
    quantidade: geradas.length,
    clientes: new Set(clientes).size,
  };
}

/**
 * The separate counts may overlap, but precisamAtencao takes a company once: one in trial and
 * without WhatsApp adds 1 to emTrial, 1 to semWhatsapp and a single 1 to precisamAtencao.
 */
export function contarAcompanhamento(empresas: readonly Empresa[], hoje?: string) {
  const dias = (empresa: Empresa) => diasAteCobranca(empresa.proxima_cobranca_em, hoje);
  return {
    emTrial: contarSe(empresas, emTrial),
    vencem3Dias: contarSe(empresas, (e) => venceEmBreve(dias(e))),
    vencidas: contarSe(empresas, (e) => vencida(dias(e))),
    semWhatsapp: contarSe(empresas, semWhatsapp),
    precisamAtencao: contarSe(
      empresas,
      (e) => emTrial(e) || semWhatsapp(e) || vencida(dias(e)) || venceEmBreve(dias(e)),
    ),
  };
}

export type AcompanhamentoCarteira = ReturnType<typeof contarAcompanhamento>;

/** What to do first today. */
export function escolherFocoHoje({ valorDisponivel, vencidas, vencem3Dias }: ResumoCarteira) {
  // The order of the checks is the priority, and the first match wins: with 20 to receive and 3
  // overdue companies, only the money is mentioned.
  if (valorDisponivel > 0) {
    return {
      titulo: 'Comissões liberadas para receber',
      descricao: `Você tem ${formatarMoeda(valorDisponivel)} disponível para solicitar pagamento.`,
    };
  }
  // Number, noun and verb change together: 1 gives 'empresa' with 'está vencida', 2 or more the
  // plural of both.
  if (vencidas > 0) {
    return {
      titulo: 'Empresas vencidas precisam de atenção',
      descricao: `${vencidas} ${plural(vencidas, 'empresa')} da sua carteira ${plural(vencidas, 'está vencida', 'estão vencidas')}.`,
    };
  }
  if (vencem3Dias > 0) {
    return {
      titulo: 'Acompanhe renovações próximas',
      descricao: `${vencem3Dias} ${plural(vencem3Dias, 'empresa')} ${plural(vencem3Dias, 'vence', 'vencem')} nos próximos 3 dias.`,
    };
  }
  return {
    titulo: 'Carteira sob controle',
    descricao: 'Continue cadastrando empresas e acompanhando ativações para aumentar suas comissões.',
  };
}
