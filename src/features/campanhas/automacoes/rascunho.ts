import { somenteDigitos } from '@/lib/telefone';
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

/** What a whole-number field holds: the digits' number, 0 when none is left. */
export const lerInteiro = (texto: string): number => Number(somenteDigitos(texto)) || 0;

/**
 * An amount in reais or per cent. A point separates thousands, unless it is the last sign and one or two digits
 * follow it where there is no comma.
 */
export function lerValorCupom(texto: string): number {
  const limpo = texto.trim();
  const comPonto = !limpo.includes(',') && /^(.*)\.(\d{1,2})$/.exec(limpo);
  const numero = Number(
    comPonto
      ? `${comPonto[1]!.replaceAll('.', '')}.${comPonto[2]}`
      : limpo.replaceAll('.', '').replace(',', '.'),
  );
  return Number.isFinite(numero) ? numero : 0;
}

export const valorNoCampo = (valor: number | string): string =>
  typeof valor === 'number' ? String(valor).replace('.', ',') : valor;

/** A service without an entry of its own follows the default. */
export function comIntervalo(
  parametros: ParametrosAutomacao,
  servicoId: number,
  dias: number,
): ParametrosAutomacao {
  const { [servicoId]: _, ...outros } = parametros.servicos ?? {};
  return { ...parametros, servicos: dias ? { ...outros, [servicoId]: dias } : outros };
}

/** What the save of a card sends. */
export const paraSalvar = ({ ativo, mensagem, parametros, cupom }: AutomacaoEditada) => ({
  ativo,
  mensagem,
  parametros,
  cupom: { ...cupom, valor: typeof cupom.valor === 'string' ? lerValorCupom(cupom.valor) : cupom.valor },
});
