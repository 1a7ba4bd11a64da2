import { dataParaISO, formatarData, lerDataHora, lerDia } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';

import {
  RESULTADOS_FICHA,
  type AjusteAvaliacao,
  type Ficha,
  type ItemElegibilidadeFicha,
  type ResultadoFicha,
} from './registros';

/** "09/03/2025"; "—" without a value; a text that is no date comes back as it is. */
export function dataBRFicha(valor: unknown): string {
  if (!valor) return '—';
  const texto = String(valor);
  // A day may come as its midnight in UTC, which here is still the evening before.
  const dia = texto.length <= 10 || texto.endsWith('T00:00:00.000Z');
  const data = dia ? lerDia(texto) : lerDataHora(texto);
  return data ? formatarData(dataParaISO(data)) : texto;
}

export const moedaFicha = (valor: unknown): string => formatarMoeda(valor);

/** What an earlier evaluation does to a service's price. */
export function textoAjusteAvaliacao(ajuste: AjusteAvaliacao | null | undefined): string {
  if (!ajuste) return '';
  const data = dataBRFicha(ajuste.data_avaliacao);
  const valor = moedaFicha(ajuste.valor);
  if (ajuste.tipo === 'abatimento') {
    return `Avaliação de ${data} já paga: -\u00a0${valor} abatidos do valor deste serviço.`;
  }
  if (ajuste.tipo === 'acrescimo') {
    return `Avaliação de ${data} ficou para cobrar junto: +\u00a0${valor} somados ao valor deste serviço.`;
  }
  return `Avaliação de ${data} incluída neste serviço (não é cobrada à parte).`;
}

/** What a client's last valid form says of a service, where that isn't "Aprovado". */
export function resultadoContrario({ ultima_ficha: ultima }: Pick<ItemElegibilidadeFicha, 'ultima_ficha'>) {
  const vale = ultima && ultima.status !== 'rascunho' && ultima.situacao !== 'vencida';
  if (!vale || !ultima.resultado || ultima.resultado === 'aprovado') return '';
  return RESULTADOS_FICHA[ultima.resultado]?.curto ?? ultima.resultado;
}

export interface Selo {
  texto: string;
  cor: string;
  fundo: string;
}

const CINZA = { cor: '#64748b', fundo: '#f1f5f9' };
const VERDE = { cor: '#047857', fundo: '#ecfdf5' };

/** The validity badge of a form. */
export function textoSituacaoFicha(ficha: Ficha | null | undefined): Selo {
  if (!ficha) return { texto: '', ...CINZA };
  if (ficha.status === 'rascunho') return { texto: 'Em preenchimento', cor: '#b45309', fundo: '#fffbeb' };
  if (ficha.status === 'cancelada') return { texto: 'Descartada', ...CINZA };
  if (!ficha.valida_ate) return { texto: 'Sem vencimento', ...VERDE };
  const data = dataBRFicha(ficha.valida_ate);
  if (ficha.situacao === 'vencida') return { texto: `Vencida em ${data}`, cor: '#b91c1c', fundo: '#fef2f2' };
  return { texto: `Válida até ${data}`, ...VERDE };
}

/** The badge of a form's result, or none. */
export function seloResultado(resultado: string | null | undefined): Selo | null {
  if (!resultado || !Object.hasOwn(RESULTADOS_FICHA, resultado)) return null;
  const { curto, cor, fundo } = RESULTADOS_FICHA[resultado as ResultadoFicha];
  return { texto: curto, cor, fundo };
}
