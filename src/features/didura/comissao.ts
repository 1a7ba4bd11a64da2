/*
 * Reads commission figures out of a summary whose fields may come under several names, and decides
 * whether the commission card is shown. registro turns each uncertain nested value into an object
 * that can be read without null checks. lerComissao collects the candidates for the two amounts,
 * and mostraComissao falls back on those amounts when neither flags nor percentages settle the
 * matter.
 */
import type { Usuario } from '@/services/session';

import { extrairNumeroComissao, numeroComissaoPositivo, valorBooleanoComissao } from './formatos';

/** The professional's commission summary, as the server sends it; its fields go by several names. */
export type ResumoComissao = Record<string, unknown>;

/**
 * The first object wins even if it is empty, so an empty one hides the candidates after it. With
 * no object among them the result is {}, whose fields all read as undefined.
 */
const registro = (...candidatos: unknown[]): ResumoComissao =>
  (candidatos.find((valor) => typeof valor === 'object' && valor !== null) as ResumoComissao) ?? {};

const SINALIZADORES = [
  'comissionado',
  'comissao_ativa',
  'comissaoAtiva',
  'comissao_servico_ativa',
  'comissaoServicoAtiva',
  'comissao_produto_ativa',
  'comissaoProdutoAtiva',
];
const PERCENTUAIS = [
  'percentual_comissao',
  'comissao_percentual',
  'comissao_servico_percentual',
  'comissaoServicoPercentual',
  'comissao_produto_percentual',
  'comissaoProdutoPercentual',
];

export interface FigurasComissao {
  aReceber: number;
  recebido: number;
}

export function lerComissao(resumo: ResumoComissao | null): FigurasComissao {
  const r = resumo ?? {};
  // The month's record is resolved first because the pending and paid records may be nested inside
  // it.
  const mes = registro(r.mes_atual, r.mesAtual, r.competencia_atual, r.competenciaAtual);
  const pendente = registro(r.pendente_mes, r.pendenteMes, mes.pendente);
  const pago = registro(r.pago_mes, r.pagoMes, mes.pago);
  return {
    aReceber: extrairNumeroComissao(
      ...[
        mes.a_receber,
        mes.aReceber,
        mes.total_a_receber,
        mes.totalAReceber,
        pendente.total,
        pendente.valor,
      ],
      ...[r.total_a_receber_mes, r.totalAReceberMes, registro(r.pendente).total],
    ),
    recebido: extrairNumeroComissao(
      ...[mes.recebido, mes.total_recebido, mes.totalRecebido, pago.total, pago.valor],
      ...[r.total_recebido_mes, r.totalRecebidoMes, registro(r.pago).total],
    ),
  };
}

/** Whether the professional earns commission at all, and so sees the card. */
export function mostraComissao(usuario: Usuario, resumo: ResumoComissao | null): boolean {
  const r = resumo ?? {};
  // Just one registration record is consulted: profissional, if it is an object, keeps
  // configuracao and config from being read.
  const cadastro = registro(r.profissional, r.configuracao, r.config);
  const ativa = (fonte: ResumoComissao, campos: string[]) =>
    campos.some((c) => valorBooleanoComissao(fonte[c]));
  const percentual = (fonte: ResumoComissao, campos: string[]) =>
    campos.some((campo) => numeroComissaoPositivo(fonte[campo]));
  if (ativa(usuario, [...SINALIZADORES, 'profissional_comissionado']) || ativa(cadastro, SINALIZADORES))
    return true;
  // The summary itself is asked for just these two flags, not for the separate service and product
  // ones.
  if (ativa(r, ['comissionado', 'comissao_ativa'])) return true;
  if (percentual(usuario, PERCENTUAIS) || percentual(cadastro, PERCENTUAIS) || percentual(r, PERCENTUAIS)) {
    return true;
  }
  // A flag that is off doesn't hide the card by itself: with no flag or percentage but 50 already
  // received, the answer is still true.
  const { aReceber, recebido } = lerComissao(resumo);
  return aReceber > 0 || recebido > 0;
}
