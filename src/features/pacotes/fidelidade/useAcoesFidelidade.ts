/*
 * Gathers the writes of the loyalty screens and what must be read again after them. Two runners
 * share the work: cadastro, tied to the whole screen's load, takes the programme and the rewards,
 * while contas takes whatever moves a client's points and reloads only the account, the client
 * list and the figures. Each write runs under an id, by which the screens ask whether it is busy.
 * Account writes for one client share one id, and their nome tells them apart. Results reach the
 * screen through carga.trocar or through a reload, and dialogs hear of them through aoConcluir and
 * aoFalhar.
 */
import { useRef } from 'react';

import { lerDaLista } from '@/components/tela/naLista';
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { dispensavel } from '@/lib/falhas';
import { comoLista, ligado } from '@/lib/valores';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import {
  ajustarPontosFidelidadeAdminMobile,
  buscarClienteFidelidadeAdminMobile,
  buscarProgramaFidelidadeAdminMobile,
  buscarResumoFidelidadeAdminMobile,
  cancelarResgateFidelidadeAdminMobile,
  desativarRecompensaFidelidadeAdminMobile,
  listarClientesFidelidadeAdminMobile,
  listarRecompensasFidelidadeAdminMobile,
  reativarRecompensaFidelidadeAdminMobile,
  resgatarRecompensaFidelidadeAdminMobile,
  salvarProgramaFidelidadeAdminMobile,
  salvarRecompensaFidelidadeAdminMobile,
  type BeneficioFidelidade,
  type ClienteFidelidade,
  type ProgramaFidelidadePayload,
  type RecompensaFidelidade,
  type RecompensaFidelidadePayload,
} from '@/services/admin/fidelidade';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';

import type { DadosPacotes } from '../carregar';
import { marcando, useRegistrosDoCliente, type Quem } from '../consultas';
import type { RetornoDialogo } from '../dialogo';
import type { TelaPacotes } from '../useTelaPacotes';
import type { ProgramaLido } from './rascunhoPrograma';
import { brindeDescrito } from './rotulos';

/**
 * The id under which the programme is saved. usePrograma asks ocupado with the same one, so the
 * two must stay equal.
 */
export const PROGRAMA = 'programa';
/** One account, one write at a time: the next starts from the balance that the last one left. */
export const idDaConta = (clienteId: number) => `conta-${clienteId}`;

/** The programme, its rewards, and what is done to a client's points. */
export function useAcoesFidelidade({ carga, sobre }: TelaPacotes) {
  // The hooks below must run on every render, so a missing acesso gives empty strings here instead
  // of an early return.
  const slug = carga.acesso?.slug ?? '';
  const token = carga.acesso?.token ?? '';
  const registros = useRegistrosDoCliente({ slug });
  const cadastro = useAcoesPainel(carga);
  /** Of two readings that overlap, the one asked for first holds the older balances. */
  const leituras = useRef({ pedidas: 0, mostrada: 0 });
  /** The account on the screen, the list and the figures; the rest of the screen has nothing to do with points. */
  async function recarregarClienteFid() {
    // The number is taken before the first await, so it follows the order of asking and not of
    // answering. If reading 2 answers first, mostrada becomes 2, and reading 1 then fails the test
    // 1 > 2 and leaves the screen alone.
    const numero = ++leituras.current.pedidas;
    // The three readings run side by side. A null from either of the last two means that it was
    // not obtained, which is different from an empty list.
    const [conta, clientesFidelidade, resumoFidelidade] = await Promise.all([
      registros.relerContas(),
      dispensavel(listarClientesFidelidadeAdminMobile(slug, token), null),
      dispensavel(buscarResumoFidelidadeAdminMobile(slug, token), null),
    ]);
    if (numero > leituras.current.mostrada) {
      // The mark moves only when the client list came. A reading that lacks it therefore does not
      // shut out another one that is still on its way with the list.
      if (clientesFidelidade) leituras.current.mostrada = numero;
      // What was not obtained keeps its present value, so one failed reading does not blank the
      // list or the figures.
      carga.trocar((dados) => ({
        ...dados,
        clientesFidelidade: clientesFidelidade ?? dados.clientesFidelidade,
        resumoFidelidade: resumoFidelidade ?? dados.resumoFidelidade,
      }));
    }
    // True only if all three parts were read; contas receives this as the result of its reload.
    return conta && clientesFidelidade !== null && resumoFidelidade !== null;
  }
  const contas = useAcoesPainel({
    avisar: carga.avisar,
    recarregar: recarregarClienteFid,
    carregadoEm: registros.contasLidasEm,
  });

  return {
    /** Why a write failed whose dialog was closed meanwhile. */
    avisarFalha: (texto: string, cliente?: ClienteFidelidade) =>
      carga.avisar(cliente ? sobre(cliente, texto) : texto, 'erro'),
    // Callers need not know which runner holds an id: programme and reward ids are found in
    // cadastro, "conta-3" in contas.
    ocupado: (id: string | number) => cadastro.ocupado(id) || contas.ocupado(id),
    qual: cadastro.qual,
    /** "resgate-3": which of the account's writes is under way. */
    naConta: (clienteId: number) => contas.qual(idDaConta(clienteId)),

    /** `montar` lays what was changed over the programme and the services as they are now. */
    salvarPrograma: (
      montar: (lido: ProgramaLido, servicos: readonly Servico[]) => ProgramaFidelidadePayload,
      aoConcluir: () => void,
    ) =>
      cadastro.executar(PROGRAMA, {
        // Both are read afresh at the moment of saving, so montar lays the user's changes over
        // current data and not over what the screen loaded earlier.
        chamar: async () => {
          const [lido, servicos] = await Promise.all([
            buscarProgramaFidelidadeAdminMobile(slug, token),
            listarServicosAdminMobile(slug, token),
          ]);
          // An empty reply says that there is none, and would be saved over what there is.
          const { dados } = carga;
          // An empty reply is refused only if the screen already holds something. With 8 services
          // on screen and none in the reply it throws before the write; with none in either place,
          // saving goes on. The same goes for the programme.
          if ((dados?.programa.programa && !lido.programa) || (dados?.servicos.length && !servicos.length)) {
            throw new Error('Erro ao salvar programa.');
          }
          // The payload is also what chamar returns, so aoConcluir can show exactly what was sent
          // without another reading.
          const programa = montar(lido, servicos);
          await salvarProgramaFidelidadeAdminMobile(slug, token, programa);
          return programa;
        },
        // The payload is flat while the screen keeps servicos_pontos beside the programme, hence
        // the split. The new programme is put in first, and only then does the caller's aoConcluir
        // run: usePrograma drops its edits there, and they must fall back on the saved values, not
        // the old ones.
        aoConcluir: ({ servicos_pontos, ...salvo }) => {
          carga.trocar((dados) => ({ ...dados, programa: { programa: salvo, servicos_pontos } }));
          aoConcluir();
        },
        sucesso: 'Programa de fidelidade salvo.',
        falha: 'Erro ao salvar programa.',
        livre: true,
      }),

    salvarRecompensa: (
      chave: string,
      id: number | null,
      recompensa: RecompensaFidelidadePayload,
      { aoConcluir, aoFalhar }: RetornoDialogo,
    ) =>
      cadastro.executar(chave, {
        // A null id creates and a number updates. The success text follows the same test, and
        // conferirEm is given only for a creation.
        chamar: () => salvarRecompensaFidelidadeAdminMobile(slug, token, recompensa, id),
        aoConcluir,
        sucesso: id ? 'Recompensa atualizada.' : 'Recompensa criada.',
        falha: 'Erro ao salvar recompensa.',
        aoFalhar,
        registro: recompensa.nome,
        conferirEm: id ? undefined : 'as recompensas',
      }),

    // The reward is looked up in a fresh list, so the dialog opens on its present values and not
    // on the card's. That list also replaces the one on screen.
    abrirEditarRecompensa: ({ id }: RecompensaFidelidade, abrir: (lida: RecompensaFidelidade) => void) =>
      void cadastro.abrirLido(
        id,
        () =>
          lerDaLista(
            id,
            () => listarRecompensasFidelidadeAdminMobile(slug, token, true),
            (recompensas) => carga.trocar((dados) => ({ ...dados, recompensas })),
          ),
        abrir,
      ),

    alternarRecompensa: ({ id, ativo }: RecompensaFidelidade) =>
      void cadastro.executar(id, {
        // The state seen on the card picks the call, and the check compares against that same
        // state. For an active reward it sends the deactivation, and the check holds once the list
        // shows that reward as inactive.
        chamar: () =>
          enviarUmaVez<unknown>(
            () =>
              (ligado(ativo)
                ? desativarRecompensaFidelidadeAdminMobile
                : reativarRecompensaFidelidadeAdminMobile)(slug, token, id),
            conferirNaLista(
              id,
              () => listarRecompensasFidelidadeAdminMobile(slug, token, true),
              (atual) => ligado(atual.ativo) !== ligado(ativo),
            ),
          ),
        falha: 'Não foi possível concluir a operação.',
      }),

    resgatar: (cliente: ClienteFidelidade, recompensa: RecompensaFidelidade) =>
      void contas.executar(idDaConta(cliente.id), {
        nome: `resgate-${recompensa.id}`,
        // The ids are turned into numbers for the service, while tocarConta gets the client's id
        // as it stands.
        chamar: () =>
          marcando(
            resgatarRecompensaFidelidadeAdminMobile(slug, token, Number(cliente.id), Number(recompensa.id)),
            () => registros.tocarConta(cliente.id),
          ),
        // A gift described in words ends with the redemption, so its message stops there. Any
        // other reward still has to be used in a sale or an appointment, and the message says so.
        sucesso: () => {
          const resgatada = `Recompensa “${recompensa.nome ?? ''}” resgatada.`;
          const falta = ' Falta usar na venda ou ao concluir o atendimento.';
          return sobre(cliente, brindeDescrito(recompensa) ? resgatada : resgatada + falta);
        },
        falha: 'Erro ao resgatar recompensa.',
        conferirEm: 'os resgates do cliente',
      }),

    executarEstornoResgate: (
      cliente: ClienteFidelidade,
      resgate: BeneficioFidelidade,
      dialogo: RetornoDialogo,
    ) =>
      contas.executar(idDaConta(cliente.id), {
        nome: `estorno-${resgate.id}`,
        // The reversal carries its own check: the client's account is read again and this
        // redemption must appear there as "cancelado", in any letter case. comoLista stands
        // between the reply and the search because the check needs a list.
        chamar: () =>
          marcando(
            enviarUmaVez(
              () =>
                cancelarResgateFidelidadeAdminMobile(
                  slug,
                  token,
                  Number(resgate.id),
                  'Estorno realizado pelo aplicativo administrativo.',
                ),
              conferirNaLista(
                resgate.id,
                async () =>
                  comoLista(
                    (await buscarClienteFidelidadeAdminMobile(slug, token, Number(cliente.id))).resgates,
                  ),
                ({ status }) => status?.toLowerCase() === 'cancelado',
              ),
            ),
            () => registros.tocarConta(cliente.id),
          ),
        aoConcluir: dialogo.aoConcluir,
        sucesso: () =>
          sobre(
            cliente,
            `Resgate “${resgate.recompensa_nome_snapshot || 'recompensa'}” estornado e pontos devolvidos ao cliente.`,
          ),
        falha: 'Erro ao estornar a recompensa.',
        aoFalhar: dialogo.aoFalhar,
      }),

    // The type of ajuste is taken from the service's fourth parameter, so it follows any change
    // made there. The write shares the client's account id with redemptions and reversals, so the
    // three count as one busy account.
    salvarAjuste: (
      cliente: ClienteFidelidade,
      ajuste: Parameters<typeof ajustarPontosFidelidadeAdminMobile>[3],
      dialogo: RetornoDialogo,
    ) =>
      contas.executar(idDaConta(cliente.id), {
        nome: 'ajuste',
        chamar: () =>
          marcando(ajustarPontosFidelidadeAdminMobile(slug, token, Number(cliente.id), ajuste), () =>
            registros.tocarConta(cliente.id),
          ),
        aoConcluir: dialogo.aoConcluir,
        sucesso: () => sobre(cliente, 'Saldo de fidelidade ajustado.'),
        falha: 'Erro ao ajustar pontos.',
        aoFalhar: dialogo.aoFalhar,
        conferirEm: 'o histórico do cliente',
      }),
  };
}

/**
 * Derived from the hook, so a new action reaches the segments without a second declaration.
 */
export type AcoesFidelidade = ReturnType<typeof useAcoesFidelidade>;

/** What every segment works with. */
export interface PropsFidelidade {
  acesso: Quem;
  tela: TelaPacotes;
  dados: DadosPacotes;
  /**
   * One result handed down to all segments. A segment that called the hook itself would get its
   * own leituras counters, and overlapping readings could no longer be put in order.
   */
  acoes: AcoesFidelidade;
}
