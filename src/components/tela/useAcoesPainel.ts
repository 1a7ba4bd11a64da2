import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useId, useRef, useState } from 'react';

import { dentroDe } from '@/lib/dentroDe';
import { textoFalha } from '@/lib/falhas';
import { comPonto } from '@/lib/texto';
import { conferenciaDe, ESPERA_FALHA, type Conferido } from '@/services/nucleo/enviarUmaVez';
import { fariaDeNovo, foiRecusada, semLogin, semResposta } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { Confirmacao } from '@/ui/dialogos/DialogoConfirmacao';
import { janelas } from '@/ui/base/janelas';
import type { TipoMensagem } from '@/ui/tema';

import { perguntaDeNovo, tentativas, textoIncerto, type Conferencia } from './incerteza';
import { falhaSolta, type MensagemTela } from './useCargaPainel';
import { trocasDeAba } from './useAba';
import { useTentarDeNovo } from './useTentarDeNovo';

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
  /**
   * In place of the strip or the dialog, as in an editor that shows its own message. Where that is a dialog it is given
   * back: it goes once the record tells that it was done.
   */
  aoFalhar?: (texto: string, falha: unknown) => unknown;
  /** False where nothing on the screen changes; "seFalhar" where what was saved stands there as it was typed. */
  recarrega?: false | 'seFalhar';
  /**
   * Its keys are free as soon as the server has taken it: the next one doesn't go by what the page shows, but by what is
   * read for it, or typed.
   */
  livre?: boolean;
}

const SEPARA = '#';
/**
 * What something new is known by while it is made: by an id of its own, so that the next of its kind can be made
 * meanwhile. A try without an answer is remembered for all of them.
 */
export const idNovo = (oQue: string, vez: string | number): string => oQue + SEPARA + vez;
/** The same for a window that makes something new, one for each opening. */
export const useIdNovo = (oQue: string): string => idNovo(oQue, useId());

declare const lido: unique symbol;
/**
 * A record that was read for the opening of the window that shows it. Only `abrirLido` gives one: a window that sends a
 * record back asks for it, and so can't open on a list's row.
 */
export type Lido<T> = T & { readonly [lido]: true };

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
  /**
   * When what is on the screen was last read, or changed by what a save has answered. A function where part of it is read
   * by itself, and nothing here is drawn again for that.
   */
  carregadoEm?: number | (() => number);
  /** `oQue` says what failed, for wherever the page's strip can't be seen. */
  avisar: (texto: string, tipo?: MensagemTela['tipo'], oQue?: string) => void;
  limparMensagem?: () => void;
  limparFalha?: () => void;
}

/** How its dialogs are shown: `feedbackBreve`'s, where they close by themselves. */
type Dizer = (tipo: TipoMensagem, titulo: string, mensagem?: string) => unknown;
const semPrazo: Dizer = (tipo, titulo, mensagem) => dialogos.avisar({ tipo, titulo, mensagem });

const DESATUALIZADA = 'A tela não pôde ser atualizada agora.';
const TELA_ATUALIZADA = [
  'Tela atualizada',
  'A tela ainda não mostrava sua última ação. Confira e toque de novo.',
] as const;
const SEM_ATUALIZAR: Confirmacao = {
  titulo: 'Continuar sem atualizar?',
  mensagem: `${DESATUALIZADA} Ela ainda mostra os dados de antes da sua última ação.`,
  textoConfirmar: 'Continuar',
};

/** Whoever hears nothing for longer does it again. */
const ESPERA_SUCESSO = 1_000;

/** An action on its way, from the tap on. It is kept afterwards, and so holds neither the action nor its page. */
interface Corrida {
  id: Id;
  /** What it is known by once it got no answer. */
  chave: string;
  /** The same without its record's name: what was tried like that may have been this one. */
  semNome: string;
  /** The same within its window, whatever its record is called by then. */
  janela: string;
  /** Whether its user is still signed in. */
  daSessao: () => boolean;
  /** Noted once one with a name, asked about one without, was done: the next ones with a name aren't asked. */
  dispensa: string;
  /** Its success notes that. */
  dispensaOutras?: boolean;
  /** The last question before it is sent. */
  pergunta?: unknown;
  /** Its last try turns out to have done it: this one isn't sent. */
  feita?: boolean;
  /** What told of its failure, where that is a dialog. */
  dialogo?: unknown;
  /** The reading that shows it, where that takes longer than its user is left waiting. */
  leitura?: Promise<unknown>;
  /** It has let go of its record's keys: the next one may hold them by now. */
  solta?: boolean;
  fim?: Promise<boolean>;
}

/** An action without what it sends and gets. */
type Dita = Omit<Acao<unknown>, 'confirmar' | 'chamar' | 'aoConcluir' | 'sucesso'>;

const FALHA_ABRIR = 'Não foi possível abrir o cadastro. Tente de novo.';
const SUMIU = 'Este cadastro não existe mais. A lista foi atualizada.';

/**
 * A screen's writes, one at a time for each record, latched at the tap: an old screen is read first, then question, call,
 * reload, report. On a slow line the report comes before the reload has ended; until then the keys of its record rest.
 */
export function useAcoesPainel(
  { recarregar, carregadoEm = 0, avisar, limparMensagem, limparFalha }: Tela,
  dizer: Dizer = semPrazo,
) {
  const emCurso = useRef(new Map<Id, string>());
  const [ocupados, setOcupados] = useState<ReadonlyMap<Id, string>>(() => new Map());
  function marcar(id: Id, nome: string | null) {
    if (nome === null) emCurso.current.delete(id);
    else emCurso.current.set(id, nome);
    setOcupados(new Map(emCurso.current));
  }
  function soltar(corrida: Corrida) {
    if (!corrida.solta) marcar(corrida.id, null);
    corrida.solta = true;
  }

  const montada = useRef(true);
  useEffect(() => {
    montada.current = true;
    return () => {
      montada.current = false;
    };
  }, []);
  /** Gives what `dizer` gave: its dialog, where there is one. */
  function relatar(relato: Relato, tipo: 'success' | 'error', oQue?: string): unknown {
    if (typeof relato !== 'string') return dizer(relato.tipo ?? tipo, relato.titulo, relato.mensagem);
    if (tipo === 'success') {
      if (montada.current) avisar(relato, 'ok');
    }
    // The strip went with its screen, but a failure must be known.
    else if (!montada.current) return dialogos.avisar(falhaSolta(relato, oQue));
    else if (oQue) avisar(relato, 'erro', oQue);
    else avisar(relato, 'erro');
    return undefined;
  }

  /** When the last write was made that the screen couldn't be read again after, and what it is known by if it failed. */
  const naoRelida = useRef<{ em: number; falhou?: string }>({ em: 0 });
  const relidaEm = useRef(carregadoEm);
  useEffect(() => {
    relidaEm.current = carregadoEm;
  });
  /** What failed may simply be tried again. */
  function mostraDeAntes({ chave }: Corrida): boolean {
    const lida = relidaEm.current;
    const em = typeof lida === 'function' ? lida() : lida;
    return naoRelida.current.em > em && naoRelida.current.falhou !== chave;
  }
  /**
   * Nobody decides by what was there before the last write: it is read first, and its user looks before the next tap.
   * Can't it be read even now, they choose.
   */
  async function atualizarAntes(corrida: Corrida): Promise<boolean> {
    const atual = (await recarregar()) !== false;
    if (!corrida.daSessao()) return false;
    if (!atual) return perguntar(corrida, SEM_ATUALIZAR);
    naoRelida.current = { em: 0 };
    void dizer('info', ...TELA_ATUALIZADA);
    return false;
  }
  /** Reads the screen again after a write; tells whether it shows how things stand. */
  async function reler({ recarrega }: Dita, em: number, falhou?: string): Promise<boolean> {
    if (recarrega === false || (recarrega && !falhou)) return true;
    const atual = (await recarregar()) !== false;
    if (!atual) naoRelida.current = { em, falhou };
    // What ended during this reading isn't in it.
    else if (naoRelida.current.em <= em) naoRelida.current = { em: 0 };
    return atual;
  }

  const perguntando = useRef(false);
  async function perguntar(corrida: Corrida, confirmar: Acao<unknown>['confirmar']): Promise<boolean> {
    if (!confirmar) return true;
    if (perguntando.current) return false;
    perguntando.current = true;
    try {
      const resposta = typeof confirmar === 'function' ? confirmar() : dialogos.confirmar(confirmar);
      corrida.pergunta = resposta;
      return await resposta;
    } finally {
      perguntando.current = false;
    }
  }

  /** What each window last tried to make without an answer. */
  const semNoticia = useRef(new Map<string, Pick<Corrida, 'chave'> & Conferencia>());
  /** What is found while the question stands, and so wasn't named, is asked about too. */
  async function perguntarDeNovo(corrida: Corrida, acao: Dita): Promise<boolean> {
    const ultima = semNoticia.current.get(corrida.janela);
    let emDuvida: Conferencia | undefined;
    if (await tentativas.aberta(corrida.chave)) emDuvida = acao;
    // A name that was corrected since then makes a second record.
    else if (ultima && (await tentativas.aberta(ultima.chave))) emDuvida = ultima;
    else if (await tentativas.aberta(corrida.semNome, corrida.dispensa))
      emDuvida = { ...acao, registro: undefined };
    corrida.dispensaOutras = emDuvida && !emDuvida.registro?.trim() && corrida.chave !== corrida.semNome;
    let aceita: string | undefined;
    while (!corrida.feita) {
      const pergunta = emDuvida && perguntaDeNovo(emDuvida);
      if (!pergunta || pergunta.mensagem === aceita) return true;
      if (!(await perguntar(corrida, pergunta))) return false;
      aceita = pergunta.mensagem;
    }
    return false;
  }

  /**
   * Whatever failed, the screen may be out of date: after a lost answer that is read before its user is told to look,
   * unless the record itself was asked. Where the login has ended nothing can be read, and what was typed would go.
   */
  async function contarFalha(corrida: Corrida, acao: Dita, falha: unknown): Promise<void> {
    const com = acao.falha;
    const leitura = semLogin(falha) ? undefined : reler(acao, Date.now(), corrida.chave);
    const aguarda = semResposta(falha) && !conferenciaDe(falha);
    const relida = leitura && aguarda ? await dentroDe(ESPERA_FALHA, leitura) : undefined;
    let texto = textoDe(falha, com);
    if (fariaDeNovo(falha)) {
      texto = textoIncerto(texto, acao);
      if (relida === false) texto += ` ${DESATUALIZADA}`;
    }
    if (!corrida.daSessao()) return;
    if (acao.aoFalhar && montada.current) corrida.dialogo = acao.aoFalhar(texto, falha);
    else if (typeof com === 'string') corrida.dialogo = relatar(texto, 'error', com);
    else corrida.dialogo = relatar({ titulo: com.titulo, mensagem: texto }, 'error');
  }

  /** The server has taken it. */
  async function contarSucesso<R>(corrida: Corrida, acao: Acao<R>, resposta: R): Promise<void> {
    void tentativas.riscar(corrida.chave);
    if (!corrida.daSessao()) return;
    const em = Date.now();
    acao.aoConcluir?.(resposta);
    const leitura = reler(acao, em);
    const atual = await dentroDe(ESPERA_SUCESSO, leitura);
    if (!corrida.daSessao()) return;
    const relato = typeof acao.sucesso === 'function' ? acao.sucesso(resposta) : acao.sucesso;
    // One that fails later is told by the page.
    if (relato) relatar(atual === false ? comAviso(relato) : relato, 'success');
    if (atual === undefined) corrida.leitura = leitura;
  }

  /** Each record's last action. */
  const corridas = useRef(new Map<Id, Corrida>());
  /** Each record's last action that was sent: what an older one's record tells late is no longer so. */
  const enviadas = useRef(new Map<Id, Corrida>());
  /** The record tells only now whether it was done: its window closes as it does then, unless it was tried again. */
  async function saberTarde<R>(corrida: Corrida, acao: Acao<R>, feito: Conferido, contada: Promise<void>) {
    const { id, chave } = corrida;
    if (enviadas.current.get(id) !== corrida) return;
    if (feito === false) return void tentativas.riscar(chave);
    if (!feito) return;
    const ultima = corridas.current.get(id);
    if (ultima?.chave === chave) {
      // Whether to do it again is no question any more.
      ultima.feita = true;
      dialogos.retirar(ultima.pergunta);
    }
    await ultima?.fim;
    if (enviadas.current.get(id) !== corrida || emCurso.current.has(id)) return;
    // Also where a success is told without a word.
    limparFalha?.();
    marcar(id, acao.nome ?? '');
    await contada;
    dialogos.retirar(corrida.dialogo);
    try {
      await contarSucesso(corrida, acao, undefined as R);
      if (!acao.livre) await corrida.leitura;
    } finally {
      marcar(id, null);
    }
  }

  /** The call, with the reload and the report; tells whether it succeeded. */
  async function enviar<R>(corrida: Corrida, acao: Acao<R>): Promise<boolean> {
    const { id, chave, janela } = corrida;
    // Anew: somebody else may have signed in while it was asked about.
    corrida.daSessao = marcarSessao();
    const emDuvida = await tentativas.aberta(chave);
    // Before it leaves: the app may be closed while it is under way.
    if (acao.conferirEm) await tentativas.anotar(chave);
    if (corrida.feita) return false;
    enviadas.current.set(id, corrida);
    let resposta: R;
    try {
      resposta = await acao.chamar();
    } catch (falha) {
      // That this try was refused doesn't tell what became of the last one.
      if (fariaDeNovo(falha)) {
        if (acao.conferirEm) semNoticia.current.set(janela, { ...acao, chave });
        await tentativas.anotar(chave);
      } else if (!emDuvida || semResposta(falha)) await tentativas.riscar(chave);
      if (!corrida.daSessao()) return false;
      const contada = contarFalha(corrida, acao, falha);
      void conferenciaDe(falha)?.then((feito) => saberTarde(corrida, acao, feito, contada));
      await contada;
      return false;
    }
    semNoticia.current.delete(janela);
    // What was tried without a name stays in doubt until it was done itself.
    if (corrida.dispensaOutras) void tentativas.anotar(corrida.dispensa);
    if (acao.livre) soltar(corrida);
    await contarSucesso(corrida, acao, resposta);
    return true;
  }

  async function correr<R>(corrida: Corrida, acao: Acao<R>): Promise<boolean> {
    const { id } = corrida;
    const { nome = '' } = acao;
    emCurso.current.set(id, nome);
    try {
      if (mostraDeAntes(corrida)) {
        marcar(id, nome);
        if (!(await atualizarAntes(corrida))) return false;
      }
      if (!(await perguntar(corrida, acao.confirmar))) return false;
      if (!(await perguntarDeNovo(corrida, acao))) return false;
      marcar(id, nome);
      // One that succeeds without a word would seem to have failed as the last did.
      limparFalha?.();
      return await enviar(corrida, acao);
    } finally {
      if (corrida.leitura) void corrida.leitura.then(() => soltar(corrida));
      else soltar(corrida);
    }
  }

  /** Runs an action on a record; tells whether it succeeded. A tap while another runs on it does nothing. */
  async function executar<R>(id: Id, acao: Acao<R>): Promise<boolean> {
    if (emCurso.current.has(id)) return false;
    const { nome, falha, registro, conferirEm } = acao;
    const oQue = typeof id === 'string' ? id.split(SEPARA)[0] : id;
    // A form may create and change records under one id: only the creation says where to look.
    const chaveDe = (dela?: string) => tentativas.chave([oQue, nome, falha, conferirEm, dela]);
    const corrida: Corrida = {
      id,
      chave: chaveDe(registro?.trim().toLowerCase() || undefined),
      semNome: chaveDe(),
      dispensa: chaveDe(''),
      janela: JSON.stringify([id, nome, falha, conferirEm]),
      daSessao: marcarSessao(),
    };
    corridas.current.set(id, corrida);
    corrida.fim = correr(corrida, acao);
    return corrida.fim;
  }

  /** Not there where a test draws no routes. */
  const navegacao = useNavigationContainerRef() as ReturnType<typeof useNavigationContainerRef> | undefined;
  /** Where the user is now: the route, its tab, and what is open above it. */
  const lugar = () => {
    const rota = navegacao?.current?.getCurrentRoute() as { key: string } | undefined;
    return [rota?.key, trocasDeAba(), janelas.abertas()].join();
  };

  /** Opened and not overtaken by another opening. */
  const ultimaAbertura = useRef(0);
  /** Why each key last opened nothing, until one does: only the same key again is another try. */
  const naoAbriu = useRef(new Map<string, unknown>());
  const tentarDeNovo = useTentarDeNovo();
  /**
   * Opens an editor on a record as it is now. A save sends the whole record back, and a list's row may be hours old: so
   * the record is read for this opening, by `ler`, which also puts it into the screen's data (`naLista.ts`). Can't it be
   * read, that is told and nothing opens; neither does it for whoever has left or opened something else meanwhile. What
   * only tells something isn't that: it is waited for.
   */
  async function abrirLido<T>(
    id: Id,
    ler: () => Promise<T | null | undefined>,
    abrir: (registro: Lido<T>) => void,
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
      naoAbriu.current.clear();
      await dialogos.avisosLidos();
      if (!aindaAqui()) return;
      if (registro) abrir(registro as Lido<T>);
      else relatar(typeof falha === 'string' ? sumiu : { titulo: falha.titulo, mensagem: sumiu }, 'error');
    } catch (erro) {
      if (!aindaAqui()) return;
      const texto = textoDe(erro, falha);
      relatar(typeof falha === 'string' ? texto : { titulo: falha.titulo, mensagem: texto }, 'error');
      // The list is old. After a lost connection a whole load would only stand in the way of the next try, and after the
      // end of the login what was typed on the page would go.
      if (foiRecusada(erro)) void recarregar();
      const tecla = `${id} ${nome}`;
      void tentarDeNovo({ error: naoAbriu.current.get(tecla), refetch: async () => ({ error: erro }) });
      naoAbriu.current.set(tecla, erro);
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
    ? `${comPonto(relato)} ${DESATUALIZADA}`
    : { ...relato, mensagem: [relato.mensagem, DESATUALIZADA].filter(Boolean).join('\n\n') };
