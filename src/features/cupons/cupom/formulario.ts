/*
 * Converts a coupon between its stored form and the text fields of an editor. `formularioDoCupom`
 * fills the fields, `problemaDoCupom` checks them and `payloadCupom` turns them back into what the
 * service takes. The preview, the check and the payload read the discount through the same
 * `lerDesconto`, so they agree on its value. Run the check before building the payload, because an
 * unreadable discount would otherwise go out as a number that isn't a valid discount.
 */
import { lerDinheiro, lerPercentual, numeroParaValorTexto } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { inteiroNoCampo, ligado, normalizarIdsNumericos } from '@/lib/valores';
import { moedaCupom, type Cupom, type CupomPayload } from '@/services/cupons';

export interface FormularioCupom {
  /** Null for a new coupon. */
  id: number | null;
  codigo: string;
  descricao: string;
  /**
   * Decides whether `valor` is read as money or as a percentage.
   */
  tipo: 'percentual' | 'valor';
  valor: string;
  valorMinimo: string;
  /** YYYY-MM-DD, or empty. */
  inicio: string;
  fim: string;
  /**
   * Rules over `limiteTotal`: while false, that text is neither checked nor sent.
   */
  limitado: boolean;
  limiteTotal: string;
  /**
   * Empty means no limit and is sent as null.
   */
  limitePorCliente: string;
  canal: string;
  /**
   * Empty means that the coupon covers all services.
   */
  servicosIds: number[];
  primeiraVisita: boolean;
  ativo: boolean;
  usos: number;
}

/** Nothing or 0 leaves a field empty. */
const reaisNoCampo = (valor: unknown) => numeroParaValorTexto(Number(valor) || null);
/**
 * Takes numbers and numeric strings alike: "12.50" becomes 12.5 and then "12,5".
 */
const percentualNoCampo = (valor: unknown) => (Number(valor) ? String(Number(valor)).replace('.', ',') : '');
/**
 * Cuts a stored timestamp to its date: "2025-03-01 00:00:00" gives "2025-03-01", null gives "".
 */
const dia = (valor: unknown) => String(valor ?? '').slice(0, 10);

/**
 * A stored type other than `valor` counts as a percentage. Limits of 0 or null become empty
 * fields, which `payloadCupom` sends as null. A new coupon starts active, with one use per client.
 */
export const formularioDoCupom = (cupom: Cupom | null): FormularioCupom =>
  cupom
    ? {
        id: cupom.id,
        codigo: cupom.codigo ?? '',
        descricao: cupom.descricao ?? '',
        tipo: cupom.tipo === 'valor' ? 'valor' : 'percentual',
        valor: (cupom.tipo === 'valor' ? reaisNoCampo : percentualNoCampo)(cupom.valor),
        valorMinimo: reaisNoCampo(cupom.valor_minimo),
        inicio: dia(cupom.validade_inicio),
        fim: dia(cupom.validade_fim),
        limitado: Boolean(Number(cupom.limite_total)),
        limiteTotal: inteiroNoCampo(cupom.limite_total),
        limitePorCliente: inteiroNoCampo(cupom.limite_por_cliente),
        canal: cupom.canal || 'todos',
        servicosIds: normalizarIdsNumericos(cupom.servicos_ids),
        primeiraVisita: ligado(cupom.somente_primeira_visita),
        ativo: ligado(cupom.ativo),
        usos: Number(cupom.usos) || 0,
      }
    : {
        id: null,
        codigo: '',
        descricao: '',
        tipo: 'percentual',
        valor: '',
        valorMinimo: '',
        inicio: '',
        fim: '',
        limitado: false,
        limiteTotal: '',
        limitePorCliente: '1',
        canal: 'todos',
        servicosIds: [],
        primeiraVisita: false,
        ativo: true,
        usos: 0,
      };

/**
 * Removes inner spaces too, so "bem vindo 10" becomes "BEMVINDO10".
 */
export const mascararCodigo = (texto: string): string => texto.toUpperCase().replace(/\s/g, '');

/** Without the letters and digits that are taken for one another when they are read aloud. */
const LETRAS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/**
 * Gives 11 characters: the prefix and six drawn independently, so a character may repeat.
 */
export const gerarCodigo = (): string =>
  `PROMO${Array.from({ length: 6 }, () => LETRAS[Math.floor(Math.random() * LETRAS.length)]).join('')}`;

const lerDesconto = ({ tipo, valor }: Pick<FormularioCupom, 'tipo' | 'valor'>): number =>
  (tipo === 'valor' ? lerDinheiro : lerPercentual)(valor) ?? 0;

/** What the ticket promises, while it is typed. */
export function previaDesconto(formulario: Pick<FormularioCupom, 'tipo' | 'valor'>): string {
  const { tipo } = formulario;
  const lido = lerDesconto(formulario);
  // Negated rather than `lido <= 0`, so that NaN gets the dash as well.
  if (!(lido > 0)) return tipo === 'valor' ? 'R$ — OFF' : '—% OFF';
  return tipo === 'valor' ? `${moedaCupom(lido)} OFF` : `${String(lido).replace('.', ',')}% OFF`;
}

/** The first thing that keeps the coupon from being saved; null when nothing does. */
export function problemaDoCupom(formulario: FormularioCupom): Falta | null {
  const { codigo, valorMinimo, limitado, limiteTotal } = formulario;
  // Order matters: the first true condition decides which field is named. An empty minimum counts
  // as 0 and passes, while "1,2,3" is refused.
  return acharFalta<keyof FormularioCupom>([
    [codigo.trim().length < 3, 'codigo', 'O código precisa ter pelo menos 3 letras ou números.'],
    [!(lerDesconto(formulario) > 0), 'valor', 'Informe o valor do desconto.'],
    [!((lerDinheiro(valorMinimo) ?? 0) >= 0), 'valorMinimo', 'Valor mínimo inválido.'],
    [limitado && !(Number(limiteTotal) >= 1), 'limiteTotal', 'Informe quantos cupons estarão disponíveis.'],
  ]);
}

/**
 * Leaves out `id` and `usos`, which aren't part of what is saved.
 */
export const payloadCupom = (formulario: FormularioCupom): CupomPayload => ({
  codigo: formulario.codigo.trim(),
  descricao: formulario.descricao,
  tipo: formulario.tipo,
  valor: lerDesconto(formulario),
  valor_minimo: lerDinheiro(formulario.valorMinimo),
  validade_inicio: formulario.inicio || null,
  validade_fim: formulario.fim || null,
  limite_total: formulario.limitado ? Number(formulario.limiteTotal) : null,
  limite_por_cliente: formulario.limitePorCliente ? Number(formulario.limitePorCliente) : null,
  canal: formulario.canal,
  servicos_ids: formulario.servicosIds,
  somente_primeira_visita: formulario.primeiraVisita,
  ativo: formulario.ativo,
});
