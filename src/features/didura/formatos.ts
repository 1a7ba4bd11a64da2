import { FORMAS_PAGAMENTO } from '@/components/pagamento/formas';
import { arredondarCentavos } from '@/lib/dinheiro';
import { semAcentos } from '@/lib/texto';

export { dataParaISO as dateParaISO } from '@/lib/datas';
export { formatarMoeda } from '@/lib/dinheiro';
export { somenteDigitos as telefoneSomenteNumeros } from '@/lib/telefone';

export const ehDataISO = (texto: unknown): texto is string => /^\d{4}-\d{2}-\d{2}$/.test(String(texto ?? ''));

/** DD/MM/YYYY, or the label of a date button on which nothing is chosen. */
export function formatarDataBR(texto: string | null | undefined): string {
  const dia = String(texto ?? '').slice(0, 10);
  return ehDataISO(dia) ? `${dia.slice(8)}/${dia.slice(5, 7)}/${dia.slice(0, 4)}` : 'Selecionar data';
}

export const formatarHora = (hora: string | null | undefined): string =>
  hora ? String(hora).slice(0, 5) : '--:--';

/** Minutes after midnight; -1 for an empty time, NaN for a text that is none. */
export function horaParaMinutos(hora: string | null | undefined): number {
  if (!hora) return -1;
  const [horas, minutos] = String(hora).slice(0, 5).split(':');
  return Number(horas || 0) * 60 + Number(minutos || 0);
}

export const normalizarStatus = (status: string | null | undefined): string =>
  String(status || '').toLowerCase();

/** The deposit that the client has paid, in reais. */
export function obterSinalPagoDiduramentoMobile(agendamento: {
  sinal_status?: string | null;
  sinal_valor_calculado?: number | string | null;
}): number {
  const valor = Number(agendamento.sinal_valor_calculado || 0);
  const pago = normalizarStatus(agendamento.sinal_status).trim() === 'pago';
  return pago && Number.isFinite(valor) && valor > 0 ? arredondarCentavos(valor) : 0;
}

const SIM = ['1', 'true', 'sim', 's', 'yes', 'ativo', 'ativa'];

export const valorBooleanoComissao = (valor: unknown): boolean => SIM.includes(semAcentos(valor));

export function numeroComissaoPositivo(valor: unknown): boolean {
  const numero = Number(valor || 0);
  return Number.isFinite(numero) && numero > 0;
}

/** The first candidate that is there and reads as a number; a present 0 counts. */
export function extrairNumeroComissao(...candidatos: unknown[]): number {
  for (const candidato of candidatos) {
    if (candidato === null || candidato === undefined || candidato === '') continue;
    const numero = Number(candidato);
    if (Number.isFinite(numero)) return numero;
  }
  return 0;
}

export function nomeFormaPagamentoMobile(forma: string | null | undefined): string {
  const id = String(forma || '')
    .trim()
    .toLowerCase();
  return FORMAS_PAGAMENTO.find((opcao) => opcao.valor === id)?.label ?? id.replace(/_/g, ' ');
}
