/*
 * Turns the stored settings for selling gift cards on the site into form text, and that text back
 * into what is sent. formularioDoSite fills the fields, problemaDoSite looks for one that must be
 * typed again, and payloadSite builds the request. The last two need the stored settings beside
 * the form, because an untouched list of suggestions and an unreadable hidden limit go back as
 * they were stored. payloadSite reports no problem itself, so problemaDoSite has to give null
 * first.
 */
import { confiraDinheiro, lerDinheiro, numeroParaValorTexto, separarValores } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { ConfiguracaoVendaSite } from '@/services/valePresente';

export interface FormularioSite {
  site_ativo: boolean;
  titulo: string;
  subtitulo: string;
  /** The suggested ones, as typed. */
  valores: string;
  permitir_valor_livre: boolean;
  valor_minimo: string;
  valor_maximo: string;
  permitir_servicos: boolean;
  servicos_ids: number[];
  validade_meses: string;
}

/** What was cleared stays cleared; only what was never saved gets a proposal. */
function limiteNoCampo(
  config: ConfiguracaoVendaSite | null,
  campo: 'valor_minimo' | 'valor_maximo',
  proposta: number,
) {
  // The presence of the key is what counts as saved: a stored null or 0 becomes null here, not the
  // proposal, while settings without the key still get it.
  const valor = config && campo in config ? config[campo] : proposta;
  return numeroParaValorTexto(Number(valor) || null);
}

/** The stored suggestions as the service takes them back, and as people read them. */
function valoresGuardados(config: ConfiguracaoVendaSite | null) {
  const guardados = config?.valores;
  if (typeof guardados === 'string') return { enviados: guardados, noCampo: guardados };
  const valores = Array.isArray(guardados) ? guardados : [50, 100, 150, 200];
  return {
    enviados: valores.join(', '),
    noCampo: valores.map((valor) => String(valor).replace('.', ',')).join(', '),
  };
}

/**
 * An empty stored title gives way to the proposed one, but an empty subtitle is kept. Months are
 * cut to a whole number: 6.9 shows as "6", and text that is no number as "0".
 */
export function formularioDoSite(config: ConfiguracaoVendaSite | null): FormularioSite {
  return {
    site_ativo: ligado(config?.site_ativo),
    titulo: config?.titulo || 'Presenteie quem você ama',
    subtitulo: config?.subtitulo ?? '',
    valores: valoresGuardados(config).noCampo,
    permitir_valor_livre: config ? ligado(config.permitir_valor_livre) : true,
    valor_minimo: limiteNoCampo(config, 'valor_minimo', 30),
    valor_maximo: limiteNoCampo(config, 'valor_maximo', 1000),
    permitir_servicos: config ? ligado(config.permitir_servicos) : true,
    servicos_ids: normalizarIdsNumericos(config?.servicos_ids),
    validade_meses: String(Math.trunc(Number(config?.validade_meses ?? 12) || 0)),
  };
}

/** What the suggestions are sent as: untouched ones go back as they came. Null for what has to be typed again. */
function valoresEnviados({ valores }: FormularioSite, config: ConfiguracaoVendaSite | null): string | null {
  const { noCampo, enviados } = valoresGuardados(config);
  if (valores === noCampo) return enviados;
  const lidos = separarValores(valores).map(lerDinheiro);
  // A null or NaN reading fails the comparison, so one bad entry rejects the whole list. An empty
  // list passes and gives an empty string.
  return lidos.every((valor) => Number(valor) > 0) ? lidos.join(', ') : null;
}

/**
 * The negated comparison catches NaN as well as negative amounts. A null reading counts as 0, and
 * so as readable.
 */
const ilegivel = (texto: string) => !((lerDinheiro(texto) ?? 0) >= 0);

export function problemaDoSite(
  formulario: FormularioSite,
  config: ConfiguracaoVendaSite | null,
): Falta | null {
  const { permitir_valor_livre: livre, valor_minimo, valor_maximo } = formulario;
  return acharFalta<keyof FormularioSite>([
    [valoresEnviados(formulario, config) === null, 'valores', confiraDinheiro('Valores sugeridos')],
    [livre && ilegivel(valor_minimo), 'valor_minimo', 'Valor mínimo inválido.'],
    [livre && ilegivel(valor_maximo), 'valor_maximo', 'Valor máximo inválido.'],
  ]);
}

/** A limit that can't be read while nobody sees it stays as it was stored. */
const limiteEnviado = (
  formulario: FormularioSite,
  config: ConfiguracaoVendaSite | null,
  campo: 'valor_minimo' | 'valor_maximo',
) => (ilegivel(formulario[campo]) ? config?.[campo] : lerDinheiro(formulario[campo])) ?? null;

/**
 * The spread comes first so that the converted fields replace their typed text.
 */
export const payloadSite = (
  formulario: FormularioSite,
  config: ConfiguracaoVendaSite | null,
): ConfiguracaoVendaSite => ({
  ...formulario,
  valores: valoresEnviados(formulario, config),
  valor_minimo: limiteEnviado(formulario, config, 'valor_minimo'),
  valor_maximo: limiteEnviado(formulario, config, 'valor_maximo'),
  validade_meses: Number(formulario.validade_meses),
});
