/*
 * Turns a tap on a row of the financial report into a question, a form or a receipt, and the
 * confirmed answer into one service call with its reload and its report. `agir` sorts the taps:
 * settling goes through `baixar`, and from there to `pagarLote` for a batch of commissions,
 * deleting through `excluir`, while editing reads the report again before the editor opens. Each
 * question carries its own `onConfirmar`, so nothing is sent before the user agrees. Settling and
 * deleting hand `enviarUmaVez` both the call and a check against a freshly read report, and run
 * inside `executar`, which needs the access held by `carga`.
 */
import { router } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { hojeLocal } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { comoLista, normalizarIdsNumericos } from '@/lib/valores';
import {
  buscarFinanceiroAdminMobile,
  excluirContaPagarFinanceiraAdminMobile,
  excluirContaReceberFinanceiraAdminMobile,
  excluirMovimentacaoFinanceiraAdminMobile,
  marcarComissaoComoPagaAdminMobile,
  marcarComissoesComoPagasEmLoteAdminMobile,
  marcarContaPagarComoPagaAdminMobile,
  marcarContaReceberComoRecebidaAdminMobile,
  type EscopoRecorrencia,
} from '@/services/admin/financeiro';
import { enviarUmaVez, type Conferido } from '@/services/nucleo/enviarUmaVez';
import type { NomeIcone } from '@/ui/Icone';
import type { TipoMensagem } from '@/ui/tema';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { abrirAlertaFinanceiro, dizer } from './alertas';
import { lerRelatorio } from './carregar';
import {
  acharAlvo,
  acharDeNovo,
  acharRegistro,
  avisoContaInteira,
  ehRecorrente,
  itensDoRelatorio,
  obterBaixa,
  resumoDaBaixa,
  type Alvo,
} from './modelo/acoes';
import { ehLoteComissao } from './modelo/comissoes';
import { consultaDoFiltro } from './modelo/filtros';
import {
  estaQuitado,
  normalizarChaveFinanceira,
  obterSaldoAbertoFinanceiroItem,
  obterValorFinanceiroItem,
  type ItemFinanceiro,
} from './modelo/item';
import { editarLancamento, novoLancamento, type RascunhoLancamento } from './modelo/lancamento';
import type { Aba } from './modelo/tabelas';
import type { TelaFinancas } from './useFinancas';

/** A question whose dialog stays until its answer has been carried out. */
export interface ConfirmacaoFinanceira {
  titulo: string;
  mensagem: string;
  tipo: TipoMensagem;
  icone?: NomeIcone;
  textoConfirmar: string;
  textoCancelar: string;
  /**
   * An answer that sends something returns its promise, so that the dialog has something to wait
   * for; one that only navigates returns nothing.
   */
  onConfirmar: () => Promise<unknown> | void;
}

interface Sucesso {
  titulo: string;
  mensagem: string;
}

export interface LancamentoAberto {
  inicial: RascunhoLancamento;
  /** Reads its record as it was read for this opening; none for a new entry. */
  reler?: () => Promise<Alvo | undefined>;
}

export type AcaoLinha = 'baixar' | 'editar' | 'excluir';

/**
 * The settlements that a plain question can carry out; `baixar` deals with 'lote', 'produto' and
 * 'pacote' before it looks in here. `lista` names the array of the report in which `jaBaixados`
 * later looks for the record, so it must match the table that `chamar` writes to.
 */
const BAIXAS = {
  receber: {
    titulo: 'Marcar como recebida',
    mensagem: 'Deseja marcar esta conta como recebida?',
    tipo: 'success',
    textoConfirmar: 'Receber agora',
    chamar: marcarContaReceberComoRecebidaAdminMobile,
    lista: 'contas_receber',
    sucesso: 'Conta marcada como recebida.',
  },
  comissao: {
    titulo: 'Marcar como paga',
    mensagem: 'Deseja marcar esta comissão como paga?',
    tipo: 'warning',
    textoConfirmar: 'Registrar pagamento',
    chamar: marcarComissaoComoPagaAdminMobile,
    lista: 'comissoes',
    sucesso: 'Pagamento registrado com sucesso.',
  },
  pagar: {
    titulo: 'Marcar como paga',
    mensagem: 'Deseja marcar esta conta como paga?',
    tipo: 'warning',
    textoConfirmar: 'Registrar pagamento',
    chamar: marcarContaPagarComoPagaAdminMobile,
    lista: 'contas_pagar',
    sucesso: 'Pagamento registrado com sucesso.',
  },
} as const;

/**
 * `as const` above keeps these names literal. Without it this type would be a plain string and
 * could no longer index the report safely by name.
 */
type ListaBaixada = (typeof BAIXAS)[keyof typeof BAIXAS]['lista'];

/**
 * Wording for a bill that recurs; `excluir` uses a plain question for everything else, whatever
 * scope it was given. The `Record` makes a new scope fail to compile until it has its texts.
 */
const EXCLUSOES: Record<
  EscopoRecorrencia,
  Pick<ConfirmacaoFinanceira, 'titulo' | 'mensagem' | 'textoConfirmar'>
> = {
  este: {
    titulo: 'Excluir este lançamento',
    mensagem:
      'Deseja excluir somente este lançamento da recorrência? Os demais lançamentos da série serão mantidos.',
    textoConfirmar: 'Excluir só este',
  },
  proximos: {
    titulo: 'Excluir este e próximos',
    mensagem:
      'Deseja excluir este lançamento e todos os próximos lançamentos desta recorrência? Os lançamentos anteriores serão mantidos.',
    textoConfirmar: 'Excluir este e próximos',
  },
  todos: {
    titulo: 'Excluir toda a série',
    mensagem:
      'Deseja excluir todos os lançamentos desta recorrência? Esta ação será aplicada à série inteira.',
    textoConfirmar: 'Excluir toda a série',
  },
};

const SUMIU = 'Este lançamento não está mais neste período. Atualize a lista e tente de novo.';
const PAGA_DE_FORA =
  'Este lançamento paga uma conta que vence fora deste período. Em “Filtros”, inclua o vencimento dela no período e tente de novo.';

/** Money moves once at a time: while one action runs, the keys of every row rest. */
const UMA_POR_VEZ = 'financeiro';
/** They rest too while one of them is being read to be edited; what is open above them doesn't. */
const ABRIR = 'abrir';

export function useAcoesFinanceiras({ carga, financas, filtros, hoje }: TelaFinancas) {
  const acoes = useAcoesPainel(carga, dizer);
  const confirmacao = useAbertura<ConfirmacaoFinanceira>();
  const editor = useAbertura<LancamentoAberto>();
  const recebimento = useAbertura<ItemFinanceiro>();
  const { acesso } = carga;

  /** One call with its reload and its report. */
  async function executar<R>(
    chamar: (slug: string, token: string) => Promise<R>,
    relato: {
      /** For what is new, so that the next one can be made meanwhile (`useIdNovo`). Left out, money moves once at a time. */
      id?: string;
      registro?: string;
      /** Which action on which record: an unanswered one is asked about before it is tried again, and no other. */
      nome?: string;
      /**
       * A function when the wording depends on what the service answered.
       */
      sucesso: Sucesso | ((resposta: R) => Sucesso);
      falha: string;
      conferirEm?: string;
      livre?: boolean;
    },
    aoConcluir?: () => void,
  ): Promise<boolean> {
    // Without an access there is no slug or token to send. The result is false and `aoConcluir`
    // isn't called, so a form that closes itself there stays open.
    if (!acesso) {
      abrirAlertaFinanceiro('Atenção', 'Sessão inválida. Faça login novamente.', 'warning');
      return false;
    }
    // An action with its own `id` runs under that key; the others share one, which is also the key
    // that `processando` and `linhasParadas` ask about.
    return acoes.executar(relato.id ?? UMA_POR_VEZ, {
      nome: relato.nome,
      chamar: () => chamar(acesso.slug, acesso.token),
      aoConcluir,
      sucesso: relato.sucesso,
      falha: { titulo: 'Erro', mensagem: relato.falha },
      registro: relato.registro,
      conferirEm: relato.conferirEm,
      livre: relato.livre,
    });
  }

  /** Whether the period's report shows each of these records settled by now: one that it lacks says nothing. */
  async function jaBaixados(slug: string, token: string, lista: ListaBaixada, ids: readonly number[]) {
    const todos = consultaDoFiltro({ ...filtros, statusFiltro: 'todos' });
    const registros = comoLista((await buscarFinanceiroAdminMobile(slug, token, todos))[lista]);
    const pedidos = registros.filter(({ id }) => ids.includes(Number(id)));
    // Asked about 4, 7 and 9 while the report holds only 4 and 7, 2 < 3 gives undefined: no
    // verdict. With all three present, one that is still open makes it false. An empty `ids` would
    // come out as true, so callers pass at least one.
    return pedidos.length < ids.length ? undefined : pedidos.every(estaQuitado);
  }

  // `obterBaixa` decides the path. No kind means that nothing happens, a product opens its own
  // receipt form, and a package is only pointed to the screen where it is received; the remaining
  // kinds ask their question from `BAIXAS`.
  function baixar(item: ItemFinanceiro, aba: Aba) {
    const baixa = obterBaixa(item, aba);
    if (!baixa) return;
    if (baixa === 'lote') return pagarLote(item);
    if (baixa === 'produto') return recebimento.abrir(item);
    if (baixa === 'pacote') {
      return confirmacao.abrir({
        titulo: 'Receba em Pacotes',
        mensagem:
          'Este valor é da venda de um pacote. Registre o recebimento em Pacotes › Compras: assim o pacote é liberado para o cliente e as regras de cartão são aplicadas.',
        tipo: 'info',
        textoConfirmar: 'Ir para Pacotes',
        textoCancelar: 'Voltar',
        onConfirmar: () => router.navigate('/admin-pacotes'),
      });
    }
    // Only the texts and the kind of message remain in `pergunta`, so the request and its success
    // line don't end up in the dialog's content.
    const { chamar, lista, sucesso, ...pergunta } = BAIXAS[baixa];
    confirmacao.abrir({
      ...pergunta,
      mensagem: `${pergunta.mensagem}\n\n${resumoDaBaixa(item, baixa)}`,
      textoCancelar: 'Voltar',
      onConfirmar: () => {
        // The body is built when the user confirms, not when the dialog opens: a question left
        // open past midnight is recorded on the day of the answer. The amount still comes from the
        // row as it was tapped.
        const valor = obterValorFinanceiroItem(item);
        // The same body serves all three calls, hence the amount under both names. A commission is
        // sent as 'nao_informado' even if its row has a form of payment; a bill is only when it
        // has none.
        const corpo = {
          valor_pago: valor,
          valor_recebido: valor,
          forma_pagamento: (baixa !== 'comissao' && item.forma_pagamento) || 'nao_informado',
          data_movimento: hojeLocal(),
        };
        // One number for the request, the check and the name. Payable bill 12 becomes
        // `contas_pagar-12` and receivable 12 `contas_receber-12`, so an unanswered attempt on one
        // isn't taken for the other.
        const id = Number(item.id);
        return executar(
          (slug, token) =>
            enviarUmaVez(
              () => chamar(slug, token, id, corpo),
              () => jaBaixados(slug, token, lista, [id]),
            ),
          {
            nome: `${lista}-${id}`,
            sucesso: { titulo: 'Sucesso', mensagem: sucesso },
            falha: 'Erro ao registrar baixa financeira.',
          },
        );
      },
    });
  }

  function pagarLote(item: ItemFinanceiro) {
    // A row that isn't a batch of commissions yields no ids and ends at the alert below, as does a
    // batch with nothing pending.
    const ids = ehLoteComissao(item) ? normalizarIdsNumericos(item.ids_comissoes_pendentes) : [];
    if (!ids.length) {
      return abrirAlertaFinanceiro('Atenção', 'Este lote não possui comissões pendentes.', 'warning');
    }
    // For the question only: the request carries the ids and no sum.
    const aberto = formatarMoeda(obterSaldoAbertoFinanceiroItem(item));
    confirmacao.abrir({
      titulo: 'Pagar comissões em lote',
      mensagem: `Deseja marcar ${ids.length} comissão(ões) de ${item.profissional_nome || 'profissional'} como pagas? Total aberto: ${aberto}.`,
      tipo: 'warning',
      textoConfirmar: 'Pagar lote',
      textoCancelar: 'Voltar',
      // The check is all or nothing: the batch counts as paid only when each of its commissions is
      // settled. The name holds the ids, as in `lote-4,7,9`, so a batch whose pending commissions
      // have changed is another action.
      onConfirmar: () =>
        executar(
          (slug, token) =>
            enviarUmaVez(
              () =>
                marcarComissoesComoPagasEmLoteAdminMobile(slug, token, ids, {
                  forma_pagamento: 'nao_informado',
                  data_movimento: hojeLocal(),
                }),
              () => jaBaixados(slug, token, 'comissoes', ids),
            ),
          {
            nome: `lote-${ids.join()}`,
            sucesso: { titulo: 'Comissões pagas', mensagem: 'O lote de comissões foi baixado com sucesso.' },
            falha: 'Erro ao pagar comissões em lote.',
          },
        ),
    });
  }

  /** Whether the period, which held this record, does so no more, or only as a cancelled one. */
  async function jaExcluido(alvo: Alvo): Promise<Conferido> {
    // Undefined stands for "can't tell". If the report on screen didn't hold the record, its
    // absence from a new one proves nothing.
    if (!acharRegistro(alvo, financas?.relatorio)) return undefined;
    const agora = await lerRelatorio(acesso!, { ...filtros, statusFiltro: 'todos' }, hoje);
    const atual = acharRegistro(alvo, agora);
    // Deleting may leave the record in place as cancelled, which counts as done; with any other
    // status it is still there, and the answer is false.
    if (atual) return normalizarChaveFinanceira(atual.status) === 'cancelado';
    // A missing record counts as deleted only if the new report holds other entries. A wholly
    // empty report gives undefined, so the deletion of a period's only entry stays unconfirmed.
    return itensDoRelatorio(agora).length > 0 || undefined;
  }

  /** `aviso` is what its user couldn't know from the row. */
  function excluir(alvo: Alvo, escopo: EscopoRecorrencia = 'este', aviso = '') {
    const { tabela, id, item } = alvo;
    // A movement is never treated as part of a series, even when its item recurs: its delete call
    // takes no scope.
    const serie = tabela !== 'movimentacao' && ehRecorrente(item);
    const pergunta = serie
      ? EXCLUSOES[escopo]
      : {
          titulo: 'Excluir lançamento',
          mensagem: 'Deseja remover este lançamento financeiro?',
          textoConfirmar: 'Excluir',
        };
    confirmacao.abrir({
      ...pergunta,
      mensagem: [pergunta.mensagem, aviso].filter(Boolean).join('\n\n'),
      tipo: 'warning',
      icone: 'trash-outline',
      textoCancelar: 'Voltar',
      onConfirmar: () =>
        executar(
          (slug, token) =>
            enviarUmaVez(
              () => {
                const alcance = serie ? escopo : 'este';
                if (tabela === 'conta_pagar')
                  return excluirContaPagarFinanceiraAdminMobile(slug, token, id, alcance);
                if (tabela === 'conta_receber')
                  return excluirContaReceberFinanceiraAdminMobile(slug, token, id, alcance);
                return excluirMovimentacaoFinanceiraAdminMobile(slug, token, id);
              },
              // One bill that is gone says nothing of a whole series.
              async () => (serie && escopo !== 'este' ? undefined : jaExcluido(alvo)),
            ),
          {
            sucesso: { titulo: 'Sucesso', mensagem: 'Lançamento removido/cancelado com sucesso.' },
            falha: 'Erro ao excluir lançamento.',
          },
        ),
    });
  }

  function agir(acao: AcaoLinha, item: ItemFinanceiro, aba: Aba) {
    // Settling works from the row itself. Editing and deleting need the record behind it, with its
    // table and id, which is looked up in the report on screen; while that is absent, `financas`
    // is null and the lookup gets undefined.
    if (acao === 'baixar') return baixar(item, aba);
    const alvo = acharAlvo(item, aba, financas?.relatorio);
    if (!alvo) {
      return abrirAlertaFinanceiro('Atenção', 'Não foi possível identificar este lançamento.', 'warning');
    }
    // A tap on a row asks for the narrowest scope. The wider ones can only come through the
    // `excluir` that the hook returns.
    if (acao === 'excluir') return excluir(alvo, 'este', avisoContaInteira(alvo, item));
    // The new report goes into `carga` as well, so the rows behind the form show the same reading
    // as the form. The editor receives this very function and can repeat the reading with the
    // filters that were in force at the tap.
    const reler = async () => {
      const relatorio = await lerRelatorio(acesso!, filtros, hoje);
      carga.trocar((antes) => ({ ...antes, relatorio }));
      return acharDeNovo(alvo, item, aba, relatorio);
    };
    // A bill that was among the period's when this was tapped has been deleted since.
    const deOutroPeriodo = alvo.item === item && avisoContaInteira(alvo, item) !== '';
    // The draft is made from the record just read, not from the row, which may be older. `sumiu`
    // is the wording for a record that can't be found again.
    void acoes.abrirLido(
      ABRIR,
      reler,
      (lido) => editor.abrir({ inicial: editarLancamento(lido, aba, hojeLocal()), reler }),
      { sumiu: deOutroPeriodo ? PAGA_DE_FORA : SUMIU },
    );
  }

  // One identity for the rows of a long list, whatever else is drawn anew.
  const agora = useRef(agir);
  // It has no dependency list on purpose: after each render the ref takes the newest `agir`, with
  // that render's filters, report and access. Otherwise the stable callback would keep acting on
  // the first render's.
  useEffect(() => {
    agora.current = agir;
  });
  // The empty list keeps the identity, and the ref is read at the moment of the call, not when the
  // callback is made.
  const agirEstavel = useCallback<typeof agir>((...alvo) => agora.current(...alvo), []);

  return {
    ocupado: acoes.ocupado,
    processando: acoes.ocupado(UMA_POR_VEZ),
    linhasParadas: acoes.ocupado(UMA_POR_VEZ) || acoes.ocupado(ABRIR),
    executar,
    agir: agirEstavel,
    excluir,
    // The day is read at the tap, so a screen left open overnight hands the new day to the draft.
    novo: () => editor.abrir({ inicial: novoLancamento(hojeLocal()) }),
    confirmacao,
    editor,
    recebimento,
  };
}

export type AcoesFinanceiras = ReturnType<typeof useAcoesFinanceiras>;
