/*
 * Turns the service's loosely typed reply into values with fixed types, for the general rules and
 * for the automations. Switches go through `ligado` and amounts through `numero`, so the code that
 * compares, edits and saves them needn't check them again.
 */
import { ligado } from '@/lib/valores';
import {
  AUTOMACOES_INFO,
  type AutomacaoRelacionamento,
  type Automacoes,
  type ConfiguracaoRelacionamento,
} from '@/services/relacionamento';

/**
 * Missing or unreadable input gives 0, as `Number` yields NaN for it: '12.5' becomes 12.5 and 'x'
 * becomes 0.
 */
const numero = (valor: unknown): number => Number(valor) || 0;

/** Null without the rules: a switch or a save would write over what nobody has read. */
export function lerConfig(config: Partial<ConfiguracaoRelacionamento> | null | undefined) {
  if (!config || typeof config !== 'object' || !Object.keys(config).length) return null;
  const { ativo, janela_inicio, janela_fim, limite_diario, intervalo_min_dias, dias_semana } = config;
  // Weekdays come out as numbers in ascending order: ['5', '1'] becomes [1, 5].
  return {
    ativo: ligado(ativo),
    janela_inicio: String(janela_inicio ?? ''),
    janela_fim: String(janela_fim ?? ''),
    limite_diario: numero(limite_diario),
    intervalo_min_dias: numero(intervalo_min_dias),
    dias_semana: Array.isArray(dias_semana) ? dias_semana.map(Number).sort((a, b) => a - b) : [],
  } satisfies ConfiguracaoRelacionamento;
}

/**
 * The coupon is spread first, so fields unknown here survive while the known ones are overwritten
 * with their read form. A kind other than `valor` counts as a percentage.
 */
function lerAutomacao(lida: Partial<AutomacaoRelacionamento>): AutomacaoRelacionamento {
  const { cupom } = lida;
  return {
    ativo: ligado(lida.ativo),
    mensagem: String(lida.mensagem ?? ''),
    mensagem_padrao: lida.mensagem_padrao,
    parametros: lida.parametros ?? {},
    cupom: {
      ...cupom,
      gerar: ligado(cupom?.gerar),
      tipo: cupom?.tipo === 'valor' ? 'valor' : 'percentual',
      valor: numero(cupom?.valor),
      validade_dias: numero(cupom?.validade_dias),
    },
  };
}

/** Kinds that the reply doesn't hold get no card. */
export function lerAutomacoes(lidas: Partial<Automacoes> | null | undefined): Partial<Automacoes> {
  return Object.fromEntries(
    AUTOMACOES_INFO.flatMap(({ tipo }) => {
      const lida = lidas?.[tipo];
      return lida && typeof lida === 'object' ? [[tipo, lerAutomacao(lida)]] : [];
    }),
  );
}
