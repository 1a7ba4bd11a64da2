import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { textoFalha } from '@/lib/falhas';
import { fariaDeNovo, foiRecusada, semResposta } from '@/services/nucleo/moduloApi';
import { identidade, marcarSessao, sessaoAtual } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { Confirmacao } from '@/ui/dialogos/DialogoConfirmacao';
import { janelas } from '@/ui/base/janelas';
import type { TipoMensagem } from '@/ui/tema';

import { perguntaDeNovo, textoIncerto, type Conferencia } from './incerteza';
import { falhaSolta, type MensagemTela } from './useCargaPainel';
import { trocasDeAba } from './useAba';

type Id = string | number;

/** What is said after an action: a text goes to the screen's strip, a title to a dialog. */
export type Relato = string | { titulo: string; mensagem?: string; tipo?: TipoMensagem };

/**
 * After a POST without an answer the next try is asked about, with what `Conferencia` tells. Where the record that was
 * acted on can tell by itself: `enviarUmaVez`.
 */
export interface Acao<R> extends Conferencia {
  /** Which of the record's actions it is, where its card shows that. */
  nome?: string;
  /** Asked first: a question, or a choice that gives false for "no". */
  confirmar?: Confirmacao | (() => Promise<boolean>);
  /** The write. It alone decides whether the action succeeded. */
  chamar: () => Promise<R>;
  /** The server has taken it: close what showed the record, put in what came back. */
  aoConcluir?: (resposta: R) => void;
  sucesso?: Relato | ((resposta: R) => Relato | undefined);
  /** The text when the failure has none of its own; with a title, it is told in a dialog. */
  falha: string | { titulo: string; mensagem: string };
  /** In place of the strip or the dialog, as in an editor that shows its own message. */
  aoFalhar?: (texto: string, falha: unknown) => void;
  /** False where nothing on the screen changes. */
  recarrega?: boolean;
  /** A message to people: whoever leaves the screen after a try without an answer and comes back is asked too. */
  escreveAPessoas?: boolean;
}

/** What `abrirLido` says, and which key of the record shows that it is busy. */
interface TextosAbertura {
  nome?: string;
  /** The text when a failure has none of its own, or with a title for every failure. */
  falha?: Acao<unknown>['falha'];
  /** Said when the record isn't there any more. */
  sumiu?: string;
}

interface Tela {
  recarregar: () => Promise<unknown>;
  /** `oQue` says what failed, for wherever the page's strip can't be seen. */
  avisar: (texto: string, tipo?: MensagemTela['tipo'], oQue?: string) => void;
  limparMensagem?: () => void;
}

/** How its dialogs are shown: `feedbackBreve`'s, where they close by themselves. */
type Dizer = (tipo: TipoMensagem, titulo: string, mensagem?: string) => unknown;
const semPrazo: Dizer = (tipo, titulo, mensagem) => dialogos.avisar({ tipo, titulo, mensagem });

const DESATUALIZADA = 'A tela não pôde ser atualizada agora.';

/** Tried without an answer, and not again since: messages to people, whichever screen sent them. */
const mensagensIncertas = new Set<string>();

/** An action without what it sends and gets. */
type Dita = Omit<Acao<unknown>, 'confirmar' | 'chamar' | 'aoConcluir' | 'sucesso'>;

const FALHA_ABRIR = 'Não foi possível abrir o cadastro. Tente de novo.';
const SUMIU = 'Este cadastro não existe mais. A lista foi atualizada.';

/**
 * A screen's writes, one at a time for each record, latched at the tap: question, call, reload, report. Until an
 * action has ended, the keys of its record rest.
 */
export function useAcoesPainel({ recarregar, avisar, limparMensagem }: Tela, dizer: Dizer = semPrazo) {
  const emCurso = useRef(new Map<Id, string>());
  const [ocupados, setOcupados] = useState<ReadonlyMap<Id, string>>(() => new Map());
  const perguntando = useRef(false);
  /** Tried without an answer, and not again since. */
  const incertas = useRef(new Set<string>());
  const tentativa = (id: Id, { nome, conferirEm, escreveAPessoas }: Dita) =>
    escreveAPessoas
      ? { chave: [identidade(sessaoAtual()), id, nome, conferirEm].join('/'), lista: mensagensIncertas }
      : { chave: [id, nome, conferirEm].join('/'), lista: incertas.current };
  /** Not there where a test draws no routes. */
  const navegacao = useNavigationContainerRef() as ReturnType<typeof useNavigationContainerRef> | undefined;
  /** Opened and not overtaken by another opening. */
  const ultimaAbertura = useRef(0);
  const montada = useRef(true);
  useEffect(() => {
    montada.current = true;
    return () => {
      montada.current = false;
    };
  }, []);

  function marcar(id: Id, nome: string | null) {
    if (nome === null) emCurso.current.delete(id);
    else emCurso.current.set(id, nome);
    setOcupados(new Map(emCurso.current));
  }

  function relatar(relato: Relato, tipo: 'success' | 'error', oQue?: string) {
    if (typeof relato !== 'string') void dizer(relato.tipo ?? tipo, relato.titulo, relato.mensagem);
    else if (tipo === 'success') {
      if (montada.current) avisar(relato, 'ok');
    }
    // The strip went with its screen, but a failure must be known.
    else if (!montada.current) void dialogos.avisar(falhaSolta(relato, oQue));
    else if (oQue) avisar(relato, 'erro', oQue);
    else avisar(relato, 'erro');
  }

  async function perguntar(confirmar: Acao<unknown>['confirmar']): Promise<boolean> {
    if (!confirmar) return true;
    if (perguntando.current) return false;
    perguntando.current = true;
    try {
      return await (typeof confirmar === 'function' ? confirmar() : dialogos.confirmar(confirmar));
    } finally {
      perguntando.current = false;
    }
  }

  async function perguntarDeNovo(id: Id, acao: Dita): Promise<boolean> {
    const { chave, lista } = tentativa(id, acao);
    if (!lista.has(chave)) return true;
    const repete = await perguntar(perguntaDeNovo(acao));
    if (repete) lista.delete(chave);
    return repete;
  }

  /** Whatever failed, the screen may be out of date: after a lost answer that is read before its user is told to look. */
  async function contarFalha(id: Id, acao: Dita, falha: unknown, daSessao: () => boolean) {
    const { chave, lista } = tentativa(id, acao);
    const reler = async () => acao.recarrega === false || (await recarregar()) !== false;
    const com = acao.falha;
    let texto = textoDe(falha, com);
    if (fariaDeNovo(falha)) {
      lista.add(chave);
      const atual = await reler();
      texto = textoIncerto(texto, acao);
      if (!atual) texto += ` ${DESATUALIZADA}`;
    } else if (semResposta(falha)) await reler();
    else void reler();
    if (!daSessao()) return;
    if (acao.aoFalhar && montada.current) acao.aoFalhar(texto, falha);
    else if (typeof com === 'string') relatar(texto, 'error', com);
    else relatar({ titulo: com.titulo, mensagem: texto }, 'error');
  }

  async function enviar<R>(id: Id, acao: Acao<R>): Promise<boolean> {
    const daSessao = marcarSessao();
    let resposta: R;
    try {
      resposta = await acao.chamar();
    } catch (falha) {
      if (daSessao()) await contarFalha(id, acao, falha, daSessao);
      return false;
    }
    if (!daSessao()) return true;
    acao.aoConcluir?.(resposta);
    const atual = acao.recarrega === false || (await recarregar()) !== false;
    if (!daSessao()) return true;
    const relato = typeof acao.sucesso === 'function' ? acao.sucesso(resposta) : acao.sucesso;
    if (relato) relatar(atual ? relato : comAviso(relato), 'success');
    return true;
  }

  /** Runs an action on a record; tells whether it succeeded. A tap while another runs on it does nothing. */
  async function executar<R>(id: Id, acao: Acao<R>): Promise<boolean> {
    if (emCurso.current.has(id)) return false;
    emCurso.current.set(id, acao.nome ?? '');
    try {
      if (!(await perguntar(acao.confirmar))) return false;
      if (!(await perguntarDeNovo(id, acao))) return false;
      marcar(id, acao.nome ?? '');
      return await enviar(id, acao);
    } finally {
      marcar(id, null);
    }
  }

  /** Where the user is now: the route, its tab, and what is open above it. */
  const lugar = () => {
    const rota = navegacao?.current?.getCurrentRoute() as { key: string } | undefined;
    return [rota?.key, trocasDeAba(), janelas.abertas()].join();
  };

  /**
   * Opens an editor on a record as it is now. A save sends the whole record back, and a list's row may be hours old: so
   * the record is read for this opening, by `ler`, which also puts it into the screen's data (`naLista.ts`). Can't it be
   * read, that is told and nothing opens; neither does it for whoever has left or opened something else meanwhile.
   */
  async function abrirLido<T>(
    id: Id,
    ler: () => Promise<T | null | undefined>,
    abrir: (registro: T) => void,
    { nome = 'editar', falha = FALHA_ABRIR, sumiu = SUMIU }: TextosAbertura = {},
  ): Promise<void> {
    if (emCurso.current.has(id)) return;
    const daSessao = marcarSessao();
    const vez = ++ultimaAbertura.current;
    const deOnde = lugar();
    const aindaAqui = () =>
      montada.current && daSessao() && vez === ultimaAbertura.current && deOnde === lugar();
    marcar(id, nome);
    // Why the last try failed is no longer so.
    limparMensagem?.();
    try {
      const registro = await ler();
      if (!aindaAqui()) return;
      if (registro) abrir(registro);
      else relatar(sumiu, 'error');
    } catch (erro) {
      if (!aindaAqui()) return;
      const texto = textoDe(erro, falha);
      relatar(typeof falha === 'string' ? texto : { titulo: falha.titulo, mensagem: texto }, 'error');
      // The list is old. After a lost connection a whole load would only stand in the way of the next try.
      if (foiRecusada(erro)) void recarregar();
    } finally {
      marcar(id, null);
    }
  }

  return {
    executar,
    abrirLido,
    /** Its keys rest. */
    ocupado: (id: Id) => ocupados.has(id),
    /** The name of the action under way on a record. */
    qual: (id: Id): string | undefined => ocupados.get(id),
    /** For an action that sends its own call. */
    marcar: (id: Id, ocupado: boolean) => marcar(id, ocupado ? '' : null),
  };
}

/** The failure's own text, or else the one told for it. */
const textoDe = (falha: unknown, com: Acao<unknown>['falha']) =>
  textoFalha(falha, typeof com === 'string' ? com : com.mensagem);

/** It worked, but what is on the screen may be from before. */
const comAviso = (relato: Relato): Relato =>
  typeof relato === 'string'
    ? `${relato} ${DESATUALIZADA}`
    : { ...relato, mensagem: [relato.mensagem, DESATUALIZADA].filter(Boolean).join('\n\n') };
