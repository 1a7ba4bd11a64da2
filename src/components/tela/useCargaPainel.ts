import { hashKey, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { router, useIsFocused, type Href } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { textoFalha } from '@/lib/falhas';
import { recomecarLeitura, reler } from '@/lib/consultas';
import { iguais, manterIguais } from '@/lib/iguais';
import { recomecarEm } from '@/lib/navegacao';
import { verificarAcessoPainel, type Acesso } from '@/services/sessao/guardaPainel';
import { identidade, sessaoAtual } from '@/services/session';
import { useSessao } from '@/services/sessao/useSessao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { janelas } from '@/ui/base/janelas';

import { useTentarDeNovo } from './useTentarDeNovo';

export interface MensagemTela {
  texto: string;
  tipo: 'ok' | 'erro' | 'info';
  /** When it was said. */
  em?: number;
  /** A load failed: it stays until one succeeds, or its user has put it away. */
  daCarga?: boolean;
}

interface Recusa {
  liberado: false;
  destino: Href;
}

/** What an access check answers: somebody who may see the screen, or where anybody else goes. */
type Guarda = { liberado: true } | Recusa;
type Admitido<G extends Guarda> = Extract<G, { liberado: true }>;
type Verificacao<G extends Guarda> = Promise<G> & { lembrado?: Admitido<G> | null };

interface Opcoes<G extends Guarda, T> {
  /** The area, and everything else that the load depends on: a period, a filter, a day. */
  chave: readonly unknown[];
  /**
   * Who may see the screen, and where anybody else goes. Left out: the company's administrators. Where it remembers who
   * will pass (`lembrado`), the load begins beside it, and counts only once it has passed with the same answer.
   */
  guarda?: () => Verificacao<G>;
  /**
   * Reads everything that belongs together. `anterior` is what the last load of this key brought: what may fail
   * without taking the screen with it keeps that (`dispensavel`).
   */
  carregar: (acesso: Admitido<G>, anterior: T | undefined) => Promise<T>;
  /** Said when a failure has no text of its own. */
  falha: string;
  /**
   * Shows what there is until this key's load has ended, marked by `deAntes`: what it had brought when it was chosen
   * before, else what the key before brought.
   */
  mantemAnterior?: boolean;
}

/** A failure whose page can't tell it. `oQue` says what failed, where the message gives only the reason. */
export const falhaSolta = (mensagem: string, oQue = '') => {
  const nome = oQue === mensagem ? '' : oQue.replace(/\.$/, '');
  return { tipo: 'error', titulo: nome || 'Não foi possível concluir', mensagem } as const;
};

const administradores = () => verificarAcessoPainel({ papel: 'admin', ignoraCaixa: true });

/**
 * A screen's data: the access check and one load, under a key that names the user and the company. Each opening begins
 * with nothing and reads for itself; a reload that fails leaves the last good data in place; of several loads only the
 * newest counts.
 */
export function useCargaPainel<T, G extends Guarda = Acesso>({
  chave,
  guarda = administradores as () => Promise<Guarda> as () => Verificacao<G>,
  carregar,
  falha,
  mantemAnterior = false,
}: Opcoes<G, T>) {
  const consultas = useQueryClient();
  const sessao = useSessao();
  const quem = identidade(sessao);
  const queryKey = [...chave, quem];
  const chaveAcesso = ['acesso', chave[0], quem];

  type Resposta = { recusa: Recusa } | { recusa: null; dados: T };
  // The functions are the screen's own, and what they depend on is in its key.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const consulta = useQuery<Resposta>({
    queryKey,
    enabled: sessao !== undefined,
    gcTime: mantemAnterior ? undefined : 0,
    // Never another user's, whose name ends the key.
    placeholderData: mantemAnterior
      ? (antes, daConsulta) => (daConsulta?.queryKey.at(-1) === quem ? antes : undefined)
      : undefined,
    structuralSharing: manterIguais,
    // Whoever takes the signal has the load end with its page: the next opening isn't given what was asked for before it.
    queryFn: async ({ client, signal }) => {
      const ler = async (acesso: Admitido<G>) => {
        const antes = client.getQueryData<Resposta>(queryKey);
        return carregar(acesso, antes?.recusa === null ? antes.dados : undefined);
      };
      const verificacao = guarda();
      const { lembrado } = verificacao;
      const adiantada = lembrado && ler(lembrado);
      // Whatever the check refuses is dropped, and so is its failure.
      adiantada?.catch(() => undefined);
      const visto = await verificacao;
      if (!visto.liberado) return { recusa: visto };
      const acesso = visto as Admitido<G>;
      client.setQueryData(chaveAcesso, acesso);
      // Nobody waits for the lists any more. (A signal that nothing used would be gone from the built app.)
      if (signal.aborted) throw new Error();
      const dados = await (adiantada && iguais(lembrado, acesso) ? adiantada : ler(acesso));
      return { recusa: null, dados };
    },
  });
  // Known as soon as the check has passed, while the lists are still on their way, and even when they fail.
  const { data: acesso = null } = useQuery<Admitido<G>>({
    queryKey: chaveAcesso,
    queryFn: skipToken,
    staleTime: Infinity,
  });

  // Once there was something to show, or a failure to tell, the page stays. What a late save puts in is neither.
  const [aberta, setAberta] = useState(false);
  const terminou = !consulta.isFetching && !consulta.isPending;
  const resposta = aberta || terminou ? consulta.data : undefined;
  const destino = resposta?.recusa?.destino;
  if (!aberta && !destino && terminou) setAberta(true);

  // Only the page in view follows its refusal: a login above it isn't cut short.
  const emVista = useIsFocused();
  useEffect(() => {
    if (!destino || !emVista) return;
    // A link may open another role's area: what its user was typing further down stays.
    if (destino === '/login' && !sessaoAtual()) recomecarEm(destino);
    else router.replace(destino);
  }, [destino, emVista]);

  // What this key had brought when it was chosen is shown as such until something newer comes.
  const escolhida = hashKey(queryKey);
  const [lida, setLida] = useState('');
  const veio = lida === escolhida || (terminou && consulta.isSuccess);
  if (lida !== (veio ? escolhida : '')) setLida(veio ? escolhida : '');
  const deAntes = !veio && consulta.data !== undefined;

  const [dita, setDita] = useState<(MensagemTela & { em: number }) | null>(null);
  const [atualizando, setAtualizando] = useState(false);
  // Whichever was said last, the load's failure or what the screen had to say. Why an action failed stays readable
  // when the reload after it fails too.
  const [falhaVista, setFalhaVista] = useState(0);
  const falhaEm = consulta.isError && consulta.errorUpdatedAt !== falhaVista ? consulta.errorUpdatedAt : 0;
  const mensagem: MensagemTela | null =
    falhaEm > (dita?.em ?? 0) && dita?.tipo !== 'erro'
      ? { texto: textoFalha(consulta.error, falha), tipo: 'erro', em: falhaEm, daCarga: true }
      : dita;

  // Whatever is on the screen by then: a save may end after another day was chosen, or the page opened again.
  const naTela = useRef(queryKey);
  useEffect(() => {
    naTela.current = queryKey;
  });
  const recarregar = () => reler(consultas, naTela.current);
  const tentarDeNovo = useTentarDeNovo();

  return {
    /** Who is looking: known as soon as the check has passed, even when the lists then fail. */
    acesso,
    /** What was last read for this key; null where nothing was ever read, and then nothing may be saved over it. */
    dados: resposta && !resposta.recusa ? resposta.dados : null,
    /**
     * `dados` were there when this key was chosen, also once reading them again has failed: they are shown dimmed, and
     * their keys rest.
     */
    deAntes,
    /** Nothing has come yet, and nothing has failed. */
    primeiraCarga: !aberta,
    /** The newest load has failed, and no other has succeeded since. */
    falhou: consulta.isError,
    /** When the last load succeeded; 0 until one did. */
    carregadoEm: deAntes ? 0 : consulta.dataUpdatedAt,
    /** Any load is under way. */
    carregando: consulta.isFetching,
    /** One that the user asked for. */
    atualizando,
    mensagem,
    avisar: (texto: string, tipo: MensagemTela['tipo'] = 'ok', oQue?: string) => {
      // Under what is open over the page nobody would see it; what went well can wait there.
      if (tipo === 'erro' && janelas.algumaAberta()) void dialogos.avisar(falhaSolta(texto, oQue));
      else setDita({ texto, tipo, em: Date.now() });
    },
    /** Puts away what the screen has said; a load's failure stays. */
    limparMensagem: () => setDita(null),
    /** Puts away why the last action failed: its user has gone on to the next. */
    limparFalha: () => setDita((antes) => (antes?.tipo === 'erro' ? null : antes)),
    /** Puts away what shows, whoever said it: what lay behind it shows again, and so does the next failure. */
    fecharMensagem: () => {
      if (mensagem?.daCarga) setFalhaVista(falhaEm);
      else setDita(null);
    },
    /** Reads again without a word, as after an action; tells whether it succeeded. Never rejects. */
    recarregar,
    /**
     * The user's own refresh: what the strip said before gives way. Tells whether it succeeded. With `calado` the page
     * doesn't say that it reads.
     */
    atualizar: async ({ calado = false } = {}): Promise<boolean> => {
      setAtualizando(!calado);
      setDita(null);
      const { isError } = await tentarDeNovo(consulta);
      setAtualizando(false);
      return !isError;
    },
    /** Puts in what a save answered. A load that began before it would bring the old record back: it starts anew. */
    trocar: (mudar: (dados: T) => T) => {
      consultas.setQueryData<Resposta>(queryKey, (antes) =>
        antes && !antes.recusa ? { ...antes, dados: mudar(antes.dados) } : antes,
      );
      recomecarLeitura(consultas, queryKey);
    },
  };
}

/** What a screen's pieces need of its load. */
export type CargaPainel<T = unknown, G extends Guarda = Acesso> = ReturnType<typeof useCargaPainel<T, G>>;
