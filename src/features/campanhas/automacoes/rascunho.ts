import { confiraDinheiro, lerDinheiro, lerPercentual, numeroParaValorTexto } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import { iguais } from '@/lib/iguais';
import type {
  AutomacaoRelacionamento,
  CupomAutomacao,
  ParametrosAutomacao,
  TipoAutomacao,
} from '@/services/relacionamento';

/** An automation as its card holds it: the coupon's amount stays as it was typed. */
export type AutomacaoEditada = Omit<AutomacaoRelacionamento, 'cupom'> & {
  cupom: Omit<CupomAutomacao, 'valor'> & { valor: number | string };
};

type Cupom = AutomacaoEditada['cupom'];

/**
 * What was changed: each parameter, each service's interval and each of the coupon's fields by itself, so that what a
 * colleague changed beside it stays. An amount means nothing without its kind.
 */
export type EdicaoAutomacao = Partial<
  Pick<AutomacaoEditada, 'mensagem'> &
    Pick<Cupom, 'gerar' | 'validade_dias'> & { desconto: Pick<Cupom, 'tipo' | 'valor'> }
> &
  Omit<ParametrosAutomacao, 'servicos'> & { [intervalo: `servico-${string}`]: number };

export type EdicoesAutomacoes = Partial<Record<TipoAutomacao, EdicaoAutomacao>>;

export const valorNoCampo = ({ tipo, valor }: Cupom): string => {
  if (typeof valor === 'string') return valor;
  return tipo === 'valor' ? numeroParaValorTexto(valor) : String(valor).replace('.', ',');
};

const lerValor = ({ tipo, valor }: Cupom): number => {
  if (typeof valor === 'number') return valor;
  return (tipo === 'valor' ? lerDinheiro(valor) : lerPercentual(valor)) ?? 0;
};

/** The coupon's amount where it has to be typed again. Of a coupon that is off nobody sees it. */
export function conferirCupom({ cupom }: AutomacaoEditada): Falta | null {
  if (!cupom.gerar || lerValor(cupom) >= 0) return null;
  const mensagem =
    cupom.tipo === 'valor'
      ? confiraDinheiro('Valor do cupom')
      : 'Valor do cupom: confira o percentual digitado.';
  return { campo: 'valor', mensagem };
}

/** An automation as it was read, with what was changed over it. */
export const comEdicao = (
  lida: AutomacaoRelacionamento,
  {
    mensagem = lida.mensagem,
    gerar = lida.cupom.gerar,
    validade_dias = lida.cupom.validade_dias,
    desconto,
    ...parametros
  }: EdicaoAutomacao,
): AutomacaoEditada => ({
  ...lida,
  mensagem,
  cupom: { ...lida.cupom, gerar, validade_dias, ...desconto },
  parametros: Object.entries(parametros).reduce(comParametro, lida.parametros),
});

/** Without what was typed or ticked back to what it was: that is no edit. */
export const edicaoFeita = (lida: AutomacaoRelacionamento, edicao: EdicaoAutomacao): EdicaoAutomacao =>
  Object.fromEntries(
    Object.entries(edicao).filter(([campo, valor]) => {
      const { cupom, ...outros } = comEdicao(lida, { [campo]: valor } as EdicaoAutomacao);
      return !iguais({ ...outros, cupom: { ...cupom, valor: lerValor(cupom) } }, lida);
    }),
  ) as EdicaoAutomacao;

function comParametro(
  parametros: ParametrosAutomacao,
  [campo, valor]: [string, unknown],
): ParametrosAutomacao {
  const servico = /^servico-(.+)/.exec(campo)?.[1];
  if (!servico) return { ...parametros, [campo]: valor };
  if (!valor && !parametros.servicos?.[servico]) return parametros;
  // Without an entry of its own it follows the default.
  const { [servico]: _, ...outros } = parametros.servicos ?? {};
  return { ...parametros, servicos: valor ? { ...outros, [servico]: Number(valor) } : outros };
}

/**
 * What the save of a card sends. An amount that can't be read, of a coupon that is off, stays as it was stored, and its
 * kind with it.
 */
export const paraSalvar = (
  { ativo, mensagem, parametros, cupom }: AutomacaoEditada,
  { cupom: { tipo, valor } }: AutomacaoRelacionamento,
) => ({
  ativo,
  mensagem,
  parametros,
  cupom: { ...cupom, ...(lerValor(cupom) >= 0 ? { valor: lerValor(cupom) } : { tipo, valor }) },
});
