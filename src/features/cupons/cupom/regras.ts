/*
 * Derives what a coupon's list and details say from its stored fields: state, remaining quantity,
 * validity, rules, services and the wording of each use. The functions are pure; those that depend
 * on the date take `hoje` as a YYYY-MM-DD string, which lets them compare days as plain text.
 * `situacaoAgora` builds on `quantidadeCupom`, so the state and the quantity share one idea of a
 * limit.
 */
import { formatarData } from '@/lib/datas';
import { semAcentos } from '@/lib/texto';
import { ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { CANAIS_CUPOM, moedaCupom, SITUACOES_CUPOM, type Cupom, type UsoCupom } from '@/services/cupons';
import type { Tom } from '@/ui/tema';

export const filtrarCupons = (cupons: readonly Cupom[], busca: string): Cupom[] => {
  // Both sides go through `semAcentos`, so "joao" finds "João". An absent description or client
  // name joins as an empty string.
  const procurado = semAcentos(busca);
  return cupons.filter(({ codigo, descricao, cliente_nome }) =>
    semAcentos([codigo, descricao, cliente_nome].join(' ')).includes(procurado),
  );
};

const TONS: Record<string, Tom> = {
  ativo: 'verde',
  esgotado: 'vermelho',
  vencido: 'ambar',
  agendado: 'azul',
  inativo: 'cinza',
};

/** The state's chip, and the tone of the ticket. */
export function situacaoCupom({ situacao }: Cupom) {
  // A missing or unknown state falls back to `inativo`. `TONS` therefore needs an entry for each
  // key of `SITUACOES_CUPOM`, or the tone would be undefined.
  const chave = situacao && situacao in SITUACOES_CUPOM ? situacao : 'inativo';
  return { ...SITUACOES_CUPOM[chave]!, tom: TONS[chave]! };
}

/** How much is left; null while the number of uses isn't limited. */
export function quantidadeCupom({ limite_total, usos }: Cupom) {
  // A limit of 0 counts as none, which also keeps the division below from dividing by zero.
  const limite = Number(limite_total) || 0;
  if (!limite) return null;
  const usados = Number(usos) || 0;
  // Clamped because uses can exceed the limit: 52 of 50 gives 0 left and a share of 1, not -2 and
  // 1.04.
  return { limite, restantes: Math.max(0, limite - usados), parte: Math.min(1, usados / limite) };
}

/** A coupon's state as the service will tell it, once it has taken what was changed. */
export function situacaoAgora(cupom: Cupom, hoje: string): string {
  // The first match wins: inactive, expired, used up, scheduled, active. The last day still
  // counts, since only an end before `hoje` has expired. A missing start becomes "", which sorts
  // before any date and so never reads as scheduled.
  if (!ligado(cupom.ativo)) return 'inativo';
  const dia = (valor: unknown) => String(valor ?? '').slice(0, 10);
  if (cupom.validade_fim && dia(cupom.validade_fim) < hoje) return 'vencido';
  if (quantidadeCupom(cupom)?.restantes === 0) return 'esgotado';
  return dia(cupom.validade_inicio) > hoje ? 'agendado' : 'ativo';
}

/** "Hoje até …" isn't true of a day that has passed. */
export function textoValidade({ validade_inicio, validade_fim }: Cupom, hoje: string): string {
  if (!validade_inicio && !validade_fim) return 'Sem prazo de validade';
  if (!validade_inicio) {
    return `${String(validade_fim).slice(0, 10) < hoje ? 'Até' : 'Hoje até'} ${formatarData(validade_fim)}`;
  }
  // With a start date, `hoje` plays no part, and a missing end reads "sem prazo".
  return `${formatarData(validade_inicio)} até ${formatarData(validade_fim, { vazio: 'sem prazo' })}`;
}

/** Where, how often, from what amount and for whom. */
export function regrasDoCupom(cupom: Cupom): string {
  const canal = String(cupom.canal ?? '');
  // A channel not in the list is shown by its raw value. Empty parts are filtered out before
  // joining, so no separator is left dangling.
  return [
    CANAIS_CUPOM.find(([valor]) => valor === canal)?.[1] ?? canal,
    Number(cupom.limite_por_cliente) ? `${cupom.limite_por_cliente}x por cliente` : 'sem limite por cliente',
    Number(cupom.valor_minimo) ? `mínimo ${moedaCupom(cupom.valor_minimo)}` : '',
    ligado(cupom.somente_primeira_visita) ? 'só primeira visita' : '',
    cupom.cliente_nome ? `Pessoal: ${cupom.cliente_nome}` : '',
  ]
    .filter(Boolean)
    .join(' · ');
}

type ServicoDoCupom = Pick<Servico, 'id' | 'nome' | 'foto_url'>;
const A_VISTA = 3;

/** The first services that a coupon covers, and how many others; null when it covers all. */
export function servicosDoCupom(
  cupom: Cupom,
  servicos: ReadonlyMap<number, ServicoDoCupom>,
): { primeiros: ServicoDoCupom[]; nomes: string; outros: number } | null {
  const ids = normalizarIdsNumericos(cupom.servicos_ids);
  if (!ids.length) return null;
  // A service missing from the map still gets an entry named by its id, so the count stays right:
  // ids 1, 7, 8 and 9 give three entries and `outros` 1.
  const primeiros = ids
    .slice(0, A_VISTA)
    .map((id) => servicos.get(id) ?? { id, nome: `Serviço #${id}`, foto_url: null });
  const nomes = primeiros.map(({ nome }) => nome).join(', ');
  return { primeiros, nomes, outros: ids.length - primeiros.length };
}

export function estadoDoUso({ devolvido, agendamento_status }: UsoCupom): string {
  // Tested first, so a returned use reads as cancelled whatever the status of its booking.
  if (ligado(devolvido)) return 'Cancelado (devolvido)';
  if (agendamento_status === 'no_show') return 'Não compareceu';
  return agendamento_status === 'concluido' ? 'Concluído' : 'Didurado';
}

export const linhaDoUso = (uso: UsoCupom): string =>
  `${uso.servico_nome ?? ''} · ${formatarData(uso.data_agendamento, { vazio: '' })} às ${uso.hora_agendamento ?? ''} · ` +
  (uso.canal === 'equipe' ? 'pela equipe' : 'pelo site');
