/*
 * Holds the actions on one appointment: changing its status, opening it to be worked on and
 * opening its evaluation form. They all go through `useAcoesPainel`, which is handed a key for
 * each, the appointment's id or one made from it for the form. A status change runs in
 * `mudarStatus`: question, fresh look at the appointment, sending, then `aoAlterar`. The openers
 * read first and pass on what was read.
 */
import { useAcoesPainel, type Lido } from '@/components/tela/useAcoesPainel';
import { dentroDe } from '@/lib/dentroDe';
import { iguais } from '@/lib/iguais';
import { ligado } from '@/lib/valores';
import {
  atualizarStatusDiduramentoAdminMobile,
  atualizarStatusDiduramentoDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';
import { atualizarStatusDiduramentoMobile } from '@/services/auth';
import {
  listarFichas,
  type AberturaFicha,
  type ConfiguracaoFichaServico,
  type SessaoFichas,
} from '@/services/fichas';
import { enviarUmaVez, ESPERA_FALHA } from '@/services/nucleo/enviarUmaVez';
import { dialogos } from '@/ui/dialogos/dialogos';

import { agendamentoFechado, chaveStatus, diaDiduramento } from './agendamento';
import type { PapelDidura } from './contexto';
import { aberturaDaFicha } from './fichas';
import { formatarHora } from './formatos';
import { perguntaCancelar, perguntaConfirmar, textoStatusAlterado } from './mensagens';
import { relerAgendamento } from './relerAgendamento';
import type { TeclaQueAbre } from './TeclasAgendamento';

type Id = Diduramento['id'];

interface Props {
  slug: string;
  token: string;
  papel: PapelDidura;
  recarregar: () => Promise<unknown>;
  carregadoEm: number;
  /** The server has taken the change. */
  aoAlterar: (id: Id) => void;
}

/**
 * Keyed by the values of `papel`, so that sending needs no branch. A new role needs its entry
 * here.
 */
const ENVIAR = {
  admin: atualizarStatusDiduramentoAdminMobile,
  profissional: atualizarStatusDiduramentoDiduraProfissionalMobile,
  generico: atualizarStatusDiduramentoMobile,
};

/**
 * `falha` is for a reading that failed; `sumiu` is for one that worked but left nothing to open,
 * as when `abrirAgora` gets a closed appointment.
 */
const NAO_ABRIU = {
  falha: {
    titulo: 'Não foi possível abrir o atendimento',
    mensagem: 'Verifique sua conexão e tente novamente.',
  },
  sumiu: 'Este atendimento já foi encerrado, ou mudou de dia ou de profissional. A agenda foi atualizada.',
};

const MUDOU_DE_HORA =
  'Este atendimento não está mais neste horário, ou passou para outro profissional. A agenda foi atualizada.';
const ENCERRADO = 'Este atendimento já foi encerrado. A agenda foi atualizada.';

/**
 * Day and time as one text, to compare two readings of an appointment. Both sides pass through the
 * same formatting, so a time merely written differently by the server needn't count as a move.
 */
const quando = (agendamento: Diduramento) =>
  `${diaDiduramento(agendamento)} ${formatarHora(agendamento.hora_agendamento)}`;

const FICHA_NAO_ABRIU = {
  titulo: 'Ficha de avaliação',
  mensagem: 'Não foi possível abrir a ficha de avaliação.',
};

/** On its way, a form keeps none of its appointment's other keys. */
const daFicha = (id: Id) => `ficha-${id}`;

/** Confirming and cancelling, each asked first and sent once. */
export function useStatusDidura({ slug, token, papel, recarregar, carregadoEm, aoAlterar }: Props) {
  const acoes = useAcoesPainel({ recarregar, carregadoEm, avisar: () => {} });
  const { executar, marcar } = acoes;

  /** Why its old row can't speak for it: a colleague may have ended it, and its client too may have moved it. */
  async function lerMudanca(agendamento: Diduramento): Promise<string | undefined> {
    // Without a single reading there is nothing to compare, so this role's change goes ahead
    // unchecked.
    if (papel === 'generico') return undefined;
    const dia = diaDiduramento(agendamento);
    const atual = await relerAgendamento({ slug, token, papel }, agendamento.id, dia);
    // Comes before the comparison of times, so that an appointment that has ended is reported as
    // ended even if it has moved too.
    if (atual && agendamentoFechado(atual)) return ENCERRADO;
    // An appointment that wasn't found gets the same answer as one that moved: 10:00 reread as
    // 11:00, or not at all, both give `MUDOU_DE_HORA`.
    return atual && quando(atual) === quando(agendamento) ? undefined : MUDOU_DE_HORA;
  }

  // The one way a status is sent from here. `extras` is a function because the answer to the
  // question may decide what goes along, and that is known only after `confirmar` has run.
  function mudarStatus(
    agendamento: Diduramento,
    status: string,
    extras: () => object = () => ({}),
    confirmar?: () => Promise<boolean>,
  ): Promise<boolean> {
    /** Read while the question is on the screen, so that nobody waits for it. */
    let mudanca: Promise<string | undefined> | undefined;
    return executar(agendamento.id, {
      confirmar:
        confirmar &&
        (() => {
          // Starts the reading without awaiting it, then asks at once. A failed reading becomes
          // `undefined`, which counts as no change: it must neither block the action nor end as an
          // unhandled rejection.
          mudanca = lerMudanca(agendamento).catch(() => undefined);
          return confirmar();
        }),
      chamar: async () => {
        // `mudanca` is set only when a question was asked; without one this check is skipped.
        const mudou = mudanca && (await dentroDe(ESPERA_FALHA, mudanca));
        if (mudou) {
          // The row on the screen is out of date, so this is reported as an alteration even though
          // nothing was sent. The error then carries the reason to the user.
          aoAlterar(agendamento.id);
          throw new Error(mudou);
        }
        // Concluding needs payment and services, which this call doesn't carry. Only the generic
        // role may send that status from here.
        if (status === 'concluido' && papel !== 'generico') {
          throw new Error('Use a tela de conclusão para registrar pagamento e serviços realizados.');
        }
        // Copied once, at sending time, so that the check below compares with exactly what was
        // sent. Cancelling with "Bloquear horário" gives `{ bloqueia_horario: true }`.
        const enviados: { bloqueia_horario?: boolean } = { ...extras() };
        // The first function sends; the second tells from a fresh reading whether the server
        // already holds the change.
        return enviarUmaVez(
          () => ENVIAR[papel](slug, token, agendamento.id, status, enviados),
          async () => {
            const dia = diaDiduramento(agendamento);
            const atual = await relerAgendamento({ slug, token, papel }, agendamento.id, dia);
            // Left `undefined` when confirming, and then the status alone decides. When
            // cancelling, the status isn't enough: a cancelled appointment whose time is free
            // doesn't match a request to block it.
            const { bloqueia_horario: bloqueia } = enviados;
            return (
              atual &&
              chaveStatus(atual) === status &&
              (bloqueia === undefined || ligado(atual.bloqueia_horario) === bloqueia)
            );
          },
        );
      },
      aoConcluir: () => aoAlterar(agendamento.id),
      sucesso: () => ({ titulo: 'Tudo certo', mensagem: textoStatusAlterado(status, agendamento) }),
      falha: { titulo: 'Erro ao atualizar', mensagem: 'Erro ao atualizar status.' },
    });
  }

  /** Opens what sends an appointment back on the appointment as it is now. */
  function abrirAgora(
    nome: TeclaQueAbre,
    agendamento: Diduramento,
    abrir: (lido: Lido<Diduramento>) => void,
  ) {
    const { id } = agendamento;
    const dia = diaDiduramento(agendamento);
    // Gives `undefined` for an appointment that is gone or closed, so that nobody works on a stale
    // copy.
    const ler = async () => {
      // Such a user can't ask for a single one, and changes nothing but its status.
      if (papel === 'generico') return agendamento;
      const atual = await relerAgendamento({ slug, token, papel }, id, dia);
      // The agenda still shows it as it was.
      if (!iguais(atual, agendamento)) void recarregar();
      return atual && !agendamentoFechado(atual) ? atual : undefined;
    };
    void acoes.abrirLido(id, ler, abrir, { ...NAO_ABRIU, nome });
  }

  /** Opens an appointment's evaluation form. */
  function abrirFichaDoDiduramento(
    agendamento: Diduramento,
    sessao: SessaoFichas,
    exigencias: readonly ConfiguracaoFichaServico[],
    abrir: (abertura: AberturaFicha) => void,
  ) {
    const ler = async () =>
      aberturaDaFicha(
        agendamento,
        await listarFichas(sessao, { agendamento_id: agendamento.id }),
        exigencias,
      );
    // Kept apart from the appointment's own id by `daFicha`; `abrindoFicha` has to ask with the
    // same key.
    void acoes.abrirLido(daFicha(agendamento.id), ler, abrir, { falha: FICHA_NAO_ABRIU });
  }

  function confirmar(agendamento: Diduramento) {
    const { titulo, mensagem, confirmarTexto } = perguntaConfirmar(agendamento);
    return mudarStatus(agendamento, 'confirmado', undefined, () =>
      dialogos.confirmar({ tipo: 'success', titulo, mensagem, textoConfirmar: confirmarTexto }),
    );
  }

  function cancelar(agendamento: Diduramento) {
    // Shared by the two functions below: the question writes it, and `mudarStatus` reads it
    // afterwards through `extras`.
    let bloqueia = false;
    return mudarStatus(
      agendamento,
      'cancelado',
      () => ({ bloqueia_horario: bloqueia }),
      async () => {
        // "Voltar" and the system's back both give `null`, which cancels nothing. The other two
        // answers both cancel and differ only in what becomes of the time.
        const escolha = await dialogos.perguntar<'liberar' | 'bloquear' | null>({
          tipo: 'warning',
          ...perguntaCancelar(agendamento),
          opcoes: [
            { valor: 'liberar', texto: 'Liberar horário', tom: 'success', icone: 'close-circle' },
            { valor: 'bloquear', texto: 'Bloquear horário', tom: 'error' },
            { valor: null, texto: 'Voltar' },
          ],
          aoVoltar: null,
        });
        bloqueia = escolha === 'bloquear';
        return escolha !== null;
      },
    );
  }

  return {
    /** Only what opens has a name here. */
    ocupado: (id: Id) => (acoes.qual(id) as TeclaQueAbre | '' | undefined) || acoes.ocupado(id),
    abrirAgora,
    abrirFichaDoDiduramento,
    abrindoFicha: (id: Id) => acoes.ocupado(daFicha(id)),
    // Passes no question, so the change is sent straight away and without the reading that goes
    // with one. A caller that wants either has to see to it first.
    executarAtualizacaoStatus: (agendamento: Diduramento, status: string, extras: object = {}) =>
      mudarStatus(agendamento, status, () => extras),
    confirmar,
    cancelar,
    /** For the conclusion, which sends its own call. */
    marcarOcupado: marcar,
  };
}
