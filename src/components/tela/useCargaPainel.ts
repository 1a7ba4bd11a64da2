import { skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { router, type Href } from 'expo-router';
import { useEffect, useState } from 'react';

import { textoFalha } from '@/lib/falhas';
import { iguais, manterIguais } from '@/lib/iguais';
import { recomecarEm } from '@/lib/navegacao';
import { verificarAcessoPainel, type Acesso } from '@/services/sessao/guardaPainel';
import { identidade, sessaoAtual } from '@/services/session';
import { useSessao } from '@/services/sessao/useSessao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { janelas } from '@/ui/base/janelas';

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
  /** Shows what the key before brought, marked by `deAntes`, until this one's load has ended. */
  mantemAnterior?: boolean;
}

/** A failure whose page can't tell it. `oQue` says what failed, where the message gives only the reason. */
export const falhaSolta = (mensagem: string, oQue = '') => {
  const nome = oQue === mensagem ? '' : oQue.replace(/\.$/, '');
  return { tipo: 'error', titulo: nome || 'Não foi possível concluir', mensagem } as const;
};

/** How many loads have begun, of all screens: tells those of an opening from the ones before it. */
let cargas = 0;

const administradores = () => verificarAcessoPainel({ papel: 'admin', ignoraCaixa: true });

/**
 * A screen's data: the access check and one load, under a key that names the user and the company. A reload
 * that fails leaves the last good data in place; of several loads only the newest counts.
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

  type Resposta = { recusa: Recusa } | { recusa: null; dados: T; numero: number };
  // The functions are the screen's own, and what they depend on is in its key.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const consulta = useQuery<Resposta>({
    queryKey,
    enabled: sessao !== undefined,
    // Never another user's, whose name ends the key.
    placeholderData: mantemAnterior
      ? (antes, daConsulta) => (daConsulta?.queryKey.at(-1) === quem ? antes : undefined)
      : undefined,
    structuralSharing: manterIguais,
    queryFn: async ({ client }) => {
      const numero = ++cargas;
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
      const dados = await (adiantada && iguais(lembrado, acesso) ? adiantada : ler(acesso));
      return { recusa: null, dados, numero };
    },
  });
  // Known as soon as the check has passed, while the lists are still on their way, and even when they fail.
  const { data: acesso = null } = useQuery<Admitido<G>>({
    queryKey: chaveAcesso,
    queryFn: skipToken,
    staleTime: Infinity,
  });

  const resposta = consulta.data;
  const [antesDeAbrir] = useState(() => cargas);
  const temDados = !!resposta && !resposta.recusa && !consulta.isPlaceholderData;
  const lidaAqui = temDados && resposta.numero > antesDeAbrir;
  // What came is another opening's load, or a save's answer after a failure: this one still has to read for itself.
  const deOutraAbertura = temDados && !lidaAqui && !consulta.isFetching && !consulta.isError;
  const { refetch } = consulta;
  useEffect(() => {
    if (deOutraAbertura) void refetch();
  }, [deOutraAbertura, refetch]);

  const destino = resposta?.recusa?.destino;
  useEffect(() => {
    if (!destino) return;
    // Whoever comes back is asked anew.
    consultas.removeQueries({ queryKey: [chave[0]] });
    // A link may open another role's area: what its user was typing further down stays.
    if (destino === '/login' && !sessaoAtual()) recomecarEm(destino);
    else router.replace(destino);
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [destino]);

  // Once there was something to show, or a failure to tell, the page stays.
  const [aberta, setAberta] = useState(false);
  if (!aberta && !destino && ((resposta && !resposta.recusa) || consulta.isError)) setAberta(true);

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

  const recarregar = async (): Promise<boolean> => !(await consulta.refetch()).isError;

  return {
    /** Who is looking: known as soon as the check has passed, even when the lists then fail. */
    acesso,
    /** What was last read for this key; null where nothing was ever read, and then nothing may be saved over it. */
    dados: resposta && !resposta.recusa ? resposta.dados : null,
    /** `dados` belong to the choice before: they are shown dimmed, and their keys rest. */
    deAntes: consulta.isPlaceholderData,
    /**
     * `dados` were read for this opening, not left by an earlier one; a failure or a save makes nothing read. For what
     * an old list would harm: a page that is a form shows its waiting or its failure until then, and what was handed
     * over to the screen is looked for only then.
     */
    lidaAqui,
    /** Nothing has come yet, and nothing has failed. */
    primeiraCarga: !aberta,
    /** The newest load has failed, and no other has succeeded since. */
    falhou: consulta.isError,
    /** When the last load succeeded; 0 until one did. */
    carregadoEm: consulta.isPlaceholderData ? 0 : consulta.dataUpdatedAt,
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
    /** The user's own refresh: what the strip said before gives way. Tells whether it succeeded. */
    atualizar: async (): Promise<boolean> => {
      setAtualizando(true);
      setDita(null);
      const lida = await recarregar();
      setAtualizando(false);
      return lida;
    },
    /** Puts in what a save answered. A load that began before it would bring the old record back: it starts anew. */
    trocar: (mudar: (dados: T) => T) => {
      consultas.setQueryData<Resposta>(queryKey, (antes) =>
        antes && !antes.recusa ? { ...antes, dados: mudar(antes.dados) } : antes,
      );
      // Asked of the store: a save that ends late knows only the screen of its tap.
      if (consultas.isFetching({ queryKey, exact: true }))
        void consultas.refetchQueries({ queryKey, exact: true });
    },
  };
}

/** What a screen's pieces need of its load. */
export type CargaPainel<T = unknown, G extends Guarda = Acesso> = ReturnType<typeof useCargaPainel<T, G>>;
