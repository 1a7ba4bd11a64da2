import { useEffect, useRef, useState } from 'react';

import { textoFalha } from '@/lib/falhas';
import { semResposta } from '@/services/enviarUmaVez';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos';
import type { Confirmacao } from '@/ui/DialogoConfirmacao';
import type { TipoMensagem } from '@/ui/tema';

import { falhaSolta, type MensagemTela } from './useCargaPainel';

type Id = string | number;

/** What is said after an action: a text goes to the screen's strip, a title to a dialog. */
export type Relato = string | { titulo: string; mensagem?: string; tipo?: TipoMensagem };

export interface Acao<R> {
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
  /**
   * "as compras do cliente": for what a second try would do twice, where its user can see whether the first has done
   * it. After a try without an answer the next one asks. Where the records themselves can tell: `useEnvioUnico`.
   */
  conferirEm?: string;
}

interface Tela {
  recarregar: () => Promise<unknown>;
  avisar: (texto: string, tipo?: MensagemTela['tipo']) => void;
}

/** How its dialogs are shown: `feedbackBreve`'s, where they close by themselves. */
type Dizer = (tipo: TipoMensagem, titulo: string, mensagem?: string) => unknown;
const semPrazo: Dizer = (tipo, titulo, mensagem) => dialogos.avisar({ tipo, titulo, mensagem });

const DESATUALIZADA = 'A tela não pôde ser atualizada agora.';

const tentativaDe = (id: Id, { nome, conferirEm }: Pick<Acao<unknown>, 'nome' | 'conferirEm'>) =>
  [id, nome, conferirEm].join('/');

const deNovo = (onde: string): Confirmacao => ({
  tipo: 'warning',
  titulo: 'Tentar de novo?',
  mensagem: `A resposta da tentativa anterior não chegou. Confira ${onde} antes de repetir.`,
  textoConfirmar: 'Repetir',
  textoCancelar: 'Voltar',
});

/**
 * A screen's writes, one at a time for each record, latched at the tap: question, call, reload, report. Until an
 * action has ended, the keys of its record rest.
 */
export function useAcoesPainel({ recarregar, avisar }: Tela, dizer: Dizer = semPrazo) {
  const emCurso = useRef(new Map<Id, string>());
  const [ocupados, setOcupados] = useState<ReadonlyMap<Id, string>>(() => new Map());
  const perguntando = useRef(false);
  /** Tried without an answer, and not again since. */
  const incertas = useRef(new Set<string>());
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

  function relatar(relato: Relato, tipo: 'success' | 'error') {
    if (typeof relato !== 'string') void dizer(relato.tipo ?? tipo, relato.titulo, relato.mensagem);
    else if (montada.current) avisar(relato, tipo === 'error' ? 'erro' : 'ok');
    // The strip went with its screen, but a failure must be known.
    else if (tipo === 'error') void dialogos.avisar(falhaSolta(relato));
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

  async function perguntarDeNovo(tentativa: string, conferirEm = ''): Promise<boolean> {
    if (!conferirEm || !incertas.current.has(tentativa)) return true;
    const repete = await perguntar(deNovo(conferirEm));
    if (repete) incertas.current.delete(tentativa);
    return repete;
  }

  async function enviar<R>(id: Id, acao: Acao<R>): Promise<boolean> {
    const daSessao = marcarSessao();
    let resposta: R;
    try {
      resposta = await acao.chamar();
    } catch (falha) {
      if (!daSessao()) return false;
      const perdida = semResposta(falha);
      if (perdida && acao.recarrega !== false) await recarregar();
      const com = acao.falha;
      let texto = textoFalha(falha, typeof com === 'string' ? com : com.mensagem);
      if (perdida && acao.conferirEm) {
        incertas.current.add(tentativaDe(id, acao));
        texto += ` Antes de repetir, confira ${acao.conferirEm}.`;
      }
      if (acao.aoFalhar && montada.current) acao.aoFalhar(texto, falha);
      else relatar(typeof com === 'string' ? texto : { titulo: com.titulo, mensagem: texto }, 'error');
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
      if (!(await perguntarDeNovo(tentativaDe(id, acao), acao.conferirEm))) return false;
      marcar(id, acao.nome ?? '');
      return await enviar(id, acao);
    } finally {
      marcar(id, null);
    }
  }

  return {
    executar,
    /** Its keys rest. */
    ocupado: (id: Id) => ocupados.has(id),
    /** The name of the action under way on a record. */
    qual: (id: Id): string | undefined => ocupados.get(id),
    /** For an action that sends its own call. */
    marcar: (id: Id, ocupado: boolean) => marcar(id, ocupado ? '' : null),
  };
}

/** It worked, but what is on the screen may be from before. */
const comAviso = (relato: Relato): Relato =>
  typeof relato === 'string'
    ? `${relato} ${DESATUALIZADA}`
    : { ...relato, mensagem: [relato.mensagem, DESATUALIZADA].filter(Boolean).join('\n\n') };
