/*
 * Turns the support configuration, whose fields may hold almost anything, into strings and lists
 * the cards can draw. Both list readers first pass the value through parseValorEstruturado, then
 * accept a text to be cut in pieces or an array to be read item by item; any other shape gives an
 * empty list. Items without a title are dropped at the end. The channels become ready links, with
 * an empty string where there is nothing to link to.
 */
import { linkWhatsapp, somenteDigitos } from '@/lib/telefone';
import { ehRegistro } from '@/services/nucleo/respostas';
import type { ConfiguracaoSuporte } from '@/services/suporte';

/** The help centre's texts. Whoever typed its lists wrote them as lists, as JSON or line by line. */

export const texto = (valor: unknown): string => String(valor ?? '').trim();

export interface Entrada {
  titulo: string;
  texto: string;
  numero: string;
  icone: string;
}

/**
 * Gives null for nothing, an object or array as it is, and for the rest whatever the text means as
 * JSON. So '["a"]' becomes an array, and '7' the number 7, which the list readers then take for no
 * list at all.
 */
export function parseValorEstruturado(valor: unknown): unknown {
  if (valor === null || valor === undefined || valor === '') return null;
  if (typeof valor === 'object') return valor;
  const limpo = texto(valor);
  if (!limpo) return null;
  try {
    return JSON.parse(limpo) as unknown;
  } catch {
    // The usual way out for plain text such as "Agenda; Vendas", which isn't JSON.
    return limpo;
  }
}

/** A text's pieces, one a line or between ";". */
const pedacos = (valor: string) =>
  valor
    .split(/\r?\n|;/)
    .map(texto)
    .filter(Boolean);

const simples = (valor: unknown): valor is string | number =>
  typeof valor === 'string' || typeof valor === 'number';

/** The first field that is there at all, an empty one included. */
function primeiroPresente(registro: Record<string, unknown>, ...campos: string[]): string | null {
  const campo = campos.find((nome) => registro[nome] !== null && registro[nome] !== undefined);
  return campo === undefined ? null : texto(registro[campo]);
}

export function lerTopicos(valor: unknown): string[] {
  const lido = parseValorEstruturado(valor);
  if (typeof lido === 'string') return pedacos(lido);
  if (!Array.isArray(lido)) return [];
  return lido
    .map((item: unknown) => {
      if (simples(item)) return texto(item);
      if (!ehRegistro(item)) return '';
      return primeiroPresente(item, 'titulo', 'nome', 'label', 'texto', 'descricao', 'topico') ?? '';
    })
    .filter(Boolean);
}

/**
 * The number is set from the place in the source, before entries without a title are filtered out.
 */
function lerEntrada(item: unknown, posicao: number): Entrada {
  const vazia = { texto: '', numero: String(posicao + 1), icone: '' };
  if (simples(item)) return { ...vazia, titulo: texto(item) };
  if (!ehRegistro(item)) return { ...vazia, titulo: '' };
  // The text itself is the last resort for a title, so an entry with nothing else still appears.
  const titulo = primeiroPresente(item, 'titulo', 'nome', 'label', 'assunto', 'topico', 'texto') ?? '';
  // Some write the title there again.
  const reserva = texto(item.texto) === texto(item.titulo) ? '' : texto(item.texto);
  return {
    titulo,
    texto: primeiroPresente(item, 'descricao', 'subtitulo', 'mensagem') ?? reserva,
    numero: texto(item.numero) || vazia.numero,
    icone: texto(item.icone),
  };
}

export function lerEntradas(valor: unknown): Entrada[] {
  const lido = parseValorEstruturado(valor);
  const itens: unknown[] = typeof lido === 'string' ? pedacos(lido) : Array.isArray(lido) ? lido : [];
  return itens.map(lerEntrada).filter(({ titulo }) => titulo);
}

export interface Canais {
  whatsapp: string;
  email: string;
  youtube: string;
}

/** The way to each channel, with a message that names the partner; empty for one that isn't configured. */
export function montarCanais(suporte: ConfiguracaoSuporte, parceiro: string): Canais {
  // The typed message and the partner are parted by a blank line. Either may be missing, and with
  // both gone the result is empty.
  const comNome = (mensagem: unknown) =>
    [texto(mensagem), parceiro && `Parceiro: ${parceiro}.`].filter(Boolean).join('\n\n');
  const endereco = texto(suporte.email_endereco);
  // Empty parts are left out, so an address with no subject, message or partner gets no question
  // mark after it.
  const partes = [
    ['subject', texto(suporte.email_assunto)],
    ['body', comNome(suporte.email_mensagem)],
  ]
    .filter(([, valor]) => valor)
    .map(([nome, valor = '']) => `${nome}=${encodeURIComponent(valor)}`);
  const numero = somenteDigitos(suporte.whatsapp_numero);
  return {
    whatsapp: numero && linkWhatsapp(numero, comNome(suporte.whatsapp_mensagem)),
    email: endereco && `mailto:${endereco}${partes.length ? `?${partes.join('&')}` : ''}`,
    youtube: texto(suporte.youtube_url),
  };
}
