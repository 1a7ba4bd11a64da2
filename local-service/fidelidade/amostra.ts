/*
 * Holds the loyalty data of each state: the programme, its rewards, the redemptions and a ledger
 * of point movements. Outside the sample everything starts empty; in the sample, past
 * appointments, welcome bonuses and a few redemptions are played into it. No balance is stored:
 * points exist only as signed movements, added through mover, so a redemption always needs a
 * matching negative entry. Other code changes the lists that fidelidade(estado) returns.
 */
import type { MovimentoFidelidade, RecompensaFidelidadePayload } from '@/services/admin/fidelidade';

import { agendamentos, idDoServico, pessoaDe, pessoas } from '../cadastros';
import { dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';

/** The loyalty programme with its rewards, and the points that clients have earned. */

export type RecompensaLocal = RecompensaFidelidadePayload & { id: number };

export interface ResgateLocal {
  id: number;
  cliente_id: number;
  /** The reward as it was when it was redeemed. */
  recompensa: RecompensaLocal;
  /**
   * A 'reservado' redemption is tied to one appointment and returns to 'resgatado' if that is
   * released; 'utilizado' and 'cancelado' can no longer be used.
   */
  status: 'resgatado' | 'reservado' | 'utilizado' | 'cancelado';
  criado_em: string;
  utilizado_em: string | null;
  /**
   * The appointment that reserved the reward or on which it was used. Null while it is free, and
   * also when it was used without an appointment.
   */
  agendamento_id: number | null;
}

interface MovimentoLocal extends MovimentoFidelidade {
  cliente_id: number;
  /**
   * Signed: credits and refunds are positive, redemptions negative.
   */
  pontos: number;
  criado_em: string;
}

/**
 * Neutral values for a reward that each sample entry overrides in part. Spreading is shallow, so
 * an entry that does not set its own id lists shares these empty arrays; replace them rather than
 * push into them.
 */
const RECOMPENSA = {
  servico_id: null,
  servicos_ids: [],
  todos_servicos: false,
  produto_id: null,
  produtos_ids: [],
  todos_produtos: false,
  valor_desconto: null,
  percentual_desconto: null,
  aplica_servicos: false,
  aplica_produtos: false,
  brinde_tipo: null,
  brinde_descricao: null,
  quantidade_beneficio: 1,
  descricao: null,
  ativo: true,
};

interface Fidelidade {
  /** None until the company has set one up. */
  programa: Record<string, unknown> | null;
  /**
   * Consulted only when the programme scores 'por_servico'.
   */
  servicos_pontos: { servico_id: number; pontos: number }[];
  recompensas: RecompensaLocal[];
  resgates: ResgateLocal[];
  movimentos: MovimentoLocal[];
}

/**
 * The base of the sample programme, which switches it on and keeps the fixed score of one point
 * per appointment. The movements seeded below use that same score.
 */
const PROGRAMA = {
  nome: 'Programa de fidelidade',
  descricao: '',
  ativo: false,
  modo_pontuacao: 'fixo_atendimento',
  pontos_por_atendimento: 1,
};

export const fidelidade = fatia((estado): Fidelidade => {
  // Built anew inside the function, so two states do not share the same lists.
  const vazio = { programa: null, servicos_pontos: [], recompensas: [], resgates: [], movimentos: [] };
  if (!estado.amostra) return vazio;
  const escova = idDoServico(estado, 'Escova');
  const recompensas: RecompensaLocal[] = [
    {
      ...RECOMPENSA,
      id: 1,
      nome: 'Escova por nossa conta',
      pontos_necessarios: 10,
      tipo: 'servico_gratis',
      aplica_servicos: true,
      servico_id: escova,
      servicos_ids: [escova],
    },
    {
      ...RECOMPENSA,
      id: 2,
      nome: 'R$ 20 de desconto',
      pontos_necessarios: 5,
      tipo: 'desconto_fixo',
      valor_desconto: 20,
      aplica_servicos: true,
      todos_servicos: true,
      aplica_produtos: true,
      todos_produtos: true,
    },
    {
      ...RECOMPENSA,
      id: 3,
      nome: '15% em produtos',
      pontos_necessarios: 4,
      tipo: 'desconto_percentual',
      percentual_desconto: 15,
      aplica_produtos: true,
      todos_produtos: true,
    },
    {
      ...RECOMPENSA,
      id: 4,
      nome: 'Creme de mãos de presente',
      pontos_necessarios: 8,
      tipo: 'brinde',
      brinde_tipo: 'produto',
      aplica_produtos: true,
      produto_id: 3,
      produtos_ids: [3],
    },
  ];
  const descricao = 'Cada visita vale pontos para trocar por mimos.';
  const programa = { ...PROGRAMA, nome: 'Clube Aurora', descricao, ativo: true };
  const dados: Fidelidade = { ...vazio, programa, recompensas };
  for (const a of agendamentos(estado)) {
    // Only concluded appointments with a client earn points, so open ones and unidentified
    // visitors leave no movement.
    if (a.status !== 'concluido' || !numero(a.cliente_id)) continue;
    // Brings date and time to one text form, with noon for an appointment without an hour, so that
    // '2030-01-05' and '09:30:00' give '2030-01-05 09:30:00'.
    const criado_em = `${String(a.data_agendamento).slice(0, 10)} ${String(a.hora_agendamento ?? '12:00').slice(0, 5)}:00`;
    mover(
      dados.movimentos,
      pessoaDe(estado, a.cliente_id),
      1,
      'credito_atendimento',
      'Atendimento concluído',
      String(a.servico_nome ?? ''),
      criado_em,
    );
  }
  pessoas(estado)
    .slice(0, 4)
    .forEach(({ id }, i) => {
      // Only the fourth person may have a reserved reward, and only if one of their appointments
      // is still scheduled.
      const reserva =
        i === 3
          ? agendamentos(estado).find((a) => a.cliente_id === id && a.status === 'agendado')
          : undefined;
      // The bonuses are 14, 12, 10 and 8 points, enough for the reward each person redeems next.
      mover(
        dados.movimentos,
        id,
        14 - i * 2,
        'ajuste',
        'Bônus de boas-vindas',
        'Ajuste manual',
        `${dia(estado, -20)} 09:30:00`,
      );
      // The first three people take the rewards in order, costing 10, 5 and 4 points and leaving
      // 4, 7 and 6 of the bonus. The fourth takes the 5-point discount if there is an appointment
      // to reserve it for, leaving 3, or else the 8-point gift, leaving 0. Visit points come on
      // top.
      const recompensa = recompensas[reserva ? 1 : i]!;
      const criado_em = `${dia(estado, -3)} 15:1${i}:00`;
      incluir(dados.resgates, {
        cliente_id: id,
        recompensa: structuredClone(recompensa),
        status: reserva ? ('reservado' as const) : ('resgatado' as const),
        criado_em,
        utilizado_em: null,
        agendamento_id: reserva?.id ?? null,
      });
      mover(
        dados.movimentos,
        id,
        -recompensa.pontos_necessarios,
        'resgate',
        'Resgate de recompensa',
        recompensa.nome,
        criado_em,
      );
    });
  // Runs after the loop so that its older redemptions can be put in front of those just added.
  jaUsados(dados, pessoas(estado)[0]!.id, (dias) => dia(estado, dias));
  return dados;
});

/** What became of a client's earlier redemptions: one was used, one taken back. */
function jaUsados(
  { recompensas, resgates, movimentos }: Fidelidade,
  cliente_id: number,
  dia: (dias: number) => string,
) {
  // Takes the first and third rewards by position, so the order of the sample list matters here.
  const [gratis, , desconto] = recompensas as [RecompensaLocal, RecompensaLocal, RecompensaLocal];
  const [usado, cancelado] = [`${dia(-10)} 10:40:00`, `${dia(-15)} 17:05:00`];
  const comum = { cliente_id, agendamento_id: null };
  // Pays in advance for the free service redeemed six days later. The movements of this function
  // cancel out, +10 −10 −4 +4, so the client's balance stays what the loop left.
  mover(
    movimentos,
    cliente_id,
    gratis.pontos_necessarios,
    'ajuste',
    'Aniversário',
    'Ajuste manual',
    `${dia(-16)} 09:00:00`,
  );
  mover(
    movimentos,
    cliente_id,
    -gratis.pontos_necessarios,
    'resgate',
    'Resgate de recompensa',
    gratis.nome,
    usado,
  );
  mover(
    movimentos,
    cliente_id,
    -desconto.pontos_necessarios,
    'resgate',
    'Resgate de recompensa',
    desconto.nome,
    cancelado,
  );
  // A cancelled redemption is not erased: its cost is credited back by a second movement, which
  // keeps both steps in the history.
  mover(
    movimentos,
    cliente_id,
    desconto.pontos_necessarios,
    'estorno_resgate',
    'Estorno de resgate',
    desconto.nome,
    cancelado,
  );
  // Ordered by creation, the cancelled one from 15 days ago before the one from 10 days ago. They
  // go to the front of the list with ids of their own, 900 and 901, as incluir is not used for
  // them.
  const usados = [
    {
      ...comum,
      recompensa: structuredClone(desconto),
      status: 'cancelado' as const,
      criado_em: cancelado,
      utilizado_em: null,
    },
    {
      ...comum,
      recompensa: structuredClone(gratis),
      status: 'utilizado' as const,
      criado_em: usado,
      utilizado_em: `${dia(0)} 09:10:00`,
    },
  ];
  // The oldest first, as they came.
  resgates.unshift(...usados.map((resgate, i) => ({ id: 900 + i, ...resgate })));
}

export function mover(
  lista: MovimentoLocal[],
  clienteId: number,
  pontos: number,
  tipo: string,
  titulo: string,
  subtitulo: string,
  criado_em: string,
) {
  incluir(lista, { cliente_id: clienteId, pontos, tipo, titulo, subtitulo, criado_em });
}
