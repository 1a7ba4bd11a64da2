import { confiraDinheiro, lerDinheiro, lerPercentual, numeroParaValorTexto } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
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

export type EdicoesAutomacoes = Partial<Record<TipoAutomacao, Partial<AutomacaoEditada>>>;

export const valorNoCampo = ({ tipo, valor }: AutomacaoEditada['cupom']): string => {
  if (typeof valor === 'string') return valor;
  return tipo === 'valor' ? numeroParaValorTexto(valor) : String(valor).replace('.', ',');
};

const lerValor = ({ tipo, valor }: AutomacaoEditada['cupom']): number => {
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

/** A service without an entry of its own follows the default. */
export function comIntervalo(
  parametros: ParametrosAutomacao,
  servicoId: number,
  dias: number,
): ParametrosAutomacao {
  const { [servicoId]: _, ...outros } = parametros.servicos ?? {};
  return { ...parametros, servicos: dias ? { ...outros, [servicoId]: dias } : outros };
}

/** What the save of a card sends. An amount that can't be read, of a coupon that is off, stays as it was stored. */
export const paraSalvar = (
  { ativo, mensagem, parametros, cupom }: AutomacaoEditada,
  gravada: AutomacaoRelacionamento,
) => ({
  ativo,
  mensagem,
  parametros,
  cupom: { ...cupom, valor: lerValor(cupom) >= 0 ? lerValor(cupom) : gravada.cupom.valor },
});
