import { contar } from '@/lib/texto';
import type { NovoEnvio } from '@/services/dono/mensagens';

export type TipoEnvio = 'cobranca' | 'campanha';
export type Publico = 'inadimplentes' | 'todas' | 'status' | 'selecionadas';

export const ABERTURA_CAMPANHA = 'Olá, {responsavel}! Aqui é da QAV Duzava.\n\n';

export interface Composicao {
  tipo: TipoEnvio;
  publico: Publico;
  status: readonly string[];
  /** Empty for any partner. */
  parceiro: string;
  ids: readonly number[];
  titulo: string;
  /** Null until the owner writes: the kind's own text stands there. */
  mensagem: string | null;
}

/** Companies picked elsewhere for a collection; another choice, however alike, is another one. */
export interface PreSelecao {
  ids: readonly number[];
}

export const INICIAL: Composicao = {
  tipo: 'cobranca',
  publico: 'inadimplentes',
  status: ['trial'],
  parceiro: '',
  ids: [],
  titulo: '',
  mensagem: null,
};

/** The message as it stands. `cobranca` is the server's collection text, empty until it has come. */
export const textoDe = ({ tipo, mensagem }: Composicao, cobranca: string): string =>
  mensagem ?? (tipo === 'cobranca' ? cobranca : ABERTURA_CAMPANHA);

/** An untouched text and the audience that goes with the kind change with it; what was written or picked stays. */
export function trocarTipo(antes: Composicao, tipo: TipoEnvio, cobranca: string): Composicao {
  if (tipo === antes.tipo) return antes;
  const texto = textoDe(antes, cobranca);
  const intocada = !escreveuOutra(antes, cobranca);
  const [de, para]: Publico[] = tipo === 'cobranca' ? ['todas', 'inadimplentes'] : ['inadimplentes', 'todas'];
  return {
    ...antes,
    tipo,
    mensagem: intocada ? null : texto,
    publico: antes.publico === de ? para! : antes.publico,
  };
}

/** The message is the owner's own, which a collection's text would replace. */
export const escreveuOutra = (composicao: Composicao, cobranca: string): boolean => {
  const texto = textoDe(composicao, cobranca).trim();
  return texto !== '' && texto !== textoDe({ ...composicao, mensagem: null }, cobranca).trim();
};

/** A collection for companies that were picked elsewhere: with its own text, unless the owner's stays. */
export const cobrarEmpresas = (
  antes: Composicao,
  ids: readonly number[],
  mantemTexto: boolean,
): Composicao => ({
  ...antes,
  tipo: 'cobranca',
  publico: 'selecionadas',
  ids,
  mensagem: mantemTexto ? antes.mensagem : null,
});

/** Whom the server is asked for, and then sends to. */
export function filtroDe({ publico, status, parceiro, ids }: Composicao) {
  if (publico === 'selecionadas') return { publico, parceiro_id: null, empresa_ids: ids };
  const parceiro_id = parceiro ? Number(parceiro) : null;
  return publico === 'status' ? { publico, status, parceiro_id } : { publico, parceiro_id };
}

export const envioDe = (composicao: Composicao, mensagem: string): NovoEnvio => ({
  tipo: composicao.tipo,
  titulo: composicao.titulo.trim(),
  mensagem,
  filtro: filtroDe(composicao),
});

const SO_DA_COBRANCA = ['{valor}', '{vencimento}', '{dias_atraso}', '{pix}'];

export const variaveisDe = <V extends { chave: string }>(tipo: TipoEnvio, variaveis: readonly V[]) =>
  variaveis.filter(({ chave }) => tipo === 'cobranca' || !SO_DA_COBRANCA.includes(chave));

export const recebem = (validos: number) => contar(validos, 'empresa recebe', 'empresas recebem');

/** One message every 40 seconds, the first one at once. */
const minutosPara = (validos: number) => Math.ceil(((validos - 1) * 40) / 60);

/** A collection that also reaches companies without any debt. */
const cobraQuemNaoDeve = ({ tipo, publico, status }: Composicao): boolean =>
  tipo === 'cobranca' &&
  (publico === 'todas' || (publico === 'status' && status.some((nome) => ['trial', 'ativa'].includes(nome))));

/** Exactly what will happen, before it does. */
export function perguntaEnvio(composicao: Composicao, validos: number, semWhatsapp: number) {
  const ritmo = validos > 1 ? `, uma a cada 40 segundos (cerca de ${minutosPara(validos)} min)` : '';
  const fora = semWhatsapp ? ` ${contar(semWhatsapp, 'fica', 'ficam')} de fora por não ter WhatsApp.` : '';
  const semDivida = cobraQuemNaoDeve(composicao) ? ' Quem não deve nada também recebe.' : '';
  return {
    titulo: composicao.tipo === 'cobranca' ? 'Enviar cobrança?' : 'Enviar campanha?',
    mensagem: `${recebem(validos)} pelo WhatsApp da plataforma${ritmo}.${fora}${semDivida}`,
  };
}

export const programadas = (total: number): string =>
  `${contar(total, 'mensagem programada', 'mensagens programadas')}.`;
