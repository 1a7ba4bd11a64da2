import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { recomecarLeitura } from '@/lib/consultas';
import { edicoesFeitas, edicoesRestantes } from '@/lib/edicoes';
import { textoFalha } from '@/lib/falhas';
import { iguais, manterIguais } from '@/lib/iguais';
import { comPonto } from '@/lib/texto';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import { identidade, marcarSessao } from '@/services/session';
import { useSessao } from '@/services/sessao/useSessao';

interface Opcoes<D> {
  /** The record's own name within the area. */
  nome: string;
  /** Known once the access check has passed; until then nothing is read. */
  acesso: AcessoPainel | null;
  /** False: not read yet, as for what only an open section shows. */
  ativo?: boolean;
  /** Reads the record into the form in which the screen edits it. Whatever it throws means "not loaded". */
  ler: (slug: string, token: string) => Promise<D>;
  /** The text when a failure has none of its own. */
  falha: string;
  /** Begins the line that a failure leaves in the log. */
  aviso?: string;
  /** Fields that mean something only together, such as a key and whose it is: who changes one means them all. */
  juntos?: readonly (keyof D)[];
}

const difere = <D extends object>(lido: D | null | undefined, edicoes: Partial<D>): boolean =>
  lido != null && Object.entries(edicoes).some(([campo, valor]) => !iguais(lido[campo as keyof D], valor));

/** Said by a save that stops at a reading, before it has sent anything. */
export const antesDeEnviar = <R>(leitura: Promise<R>): Promise<R> =>
  leitura.catch((falha: unknown) => {
    throw new Error(`${comPonto(textoFalha(falha))} Nada foi salvo.`);
  });

/**
 * One record of the settings: its own load, and over it what the user has changed. Where nothing was ever loaded
 * `dados` is null: then there is nothing to edit, to check or to send. A reload brings the server's values, and
 * what the user has changed stays above them until it is saved or given up.
 */
export function useRegistro<D extends object>(opcoes: Opcoes<D>) {
  const { nome, acesso, ativo = true, ler, falha, aviso, juntos = [] } = opcoes;
  const consultas = useQueryClient();
  const queryKey = ['configuracoes', nome, identidade(useSessao())];
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const { data, dataUpdatedAt, isError, error, errorUpdatedAt, isFetching, refetch } = useQuery<D>({
    queryKey,
    enabled: acesso !== null && ativo,
    structuralSharing: manterIguais,
    queryFn: async () => {
      try {
        return await ler(acesso!.slug, acesso!.token);
      } catch (erro) {
        if (aviso) console.warn(aviso, textoFalha(erro));
        throw erro;
      }
    },
  });
  const [edicoes, setEdicoes] = useState<Partial<D>>({});
  const ultimas = useRef(edicoes);
  const gravando = useRef(false);
  const [aCaminho, setACaminho] = useState(false);
  /** What each change's field held when it was first touched: a partner's newer value may be stored by now. */
  const deAntes = useRef<Partial<D>>({});
  const guardar = (novas: Partial<D>) => {
    ultimas.current = novas;
    deAntes.current = Object.fromEntries(
      Object.entries(deAntes.current).filter(([campo]) => campo in novas),
    ) as Partial<D>;
    setEdicoes(novas);
  };
  /** A save was sent since the last success: what it held may be stored. */
  const enviada = useRef(false);

  // The next opening reads for itself. What a save is reading goes on.
  const lendoParaSalvar = useRef(0);
  const abandonar = useEffectEvent(() => {
    if (!lendoParaSalvar.current) void consultas.cancelQueries({ queryKey, exact: true, type: 'inactive' });
  });
  useEffect(() => () => abandonar(), []);

  const lido = data ?? null;
  const guardado = (): D | null => consultas.getQueryData<D>(queryKey) ?? null;
  const atual = (): D | null => {
    const base = guardado();
    return base ? { ...base, ...ultimas.current } : null;
  };
  const trocar = (campos: Partial<D>) => {
    consultas.setQueryData<D>(queryKey, (base) => (base ? { ...base, ...campos } : base));
    // What is being read just now may be from before: it must not come back over what was stored.
    recomecarLeitura(consultas, queryKey);
  };

  /**
   * The record as it is now, for what is about to be written over it. It rejects where it can't be read: a `recarregar`
   * that read nothing is no failure.
   */
  async function lerAgora(): Promise<D> {
    const daSessao = marcarSessao();
    lendoParaSalvar.current += 1;
    try {
      await refetch({ throwOnError: true }).finally(() => (lendoParaSalvar.current -= 1));
    } catch (erro) {
      throw new Error(textoFalha(erro, falha));
    }
    // Whoever has signed out meanwhile writes nothing any more.
    if (!daSessao()) throw new Error();
    return consultas.getQueryData<D>(queryKey)!;
  }

  const naTela = (campos: readonly (keyof D)[], mudadas = ultimas.current): Partial<D> => {
    const base = guardado();
    const dados = base && { ...base, ...mudadas };
    return dados ? (Object.fromEntries(campos.map((campo) => [campo, dados[campo]])) as Partial<D>) : {};
  };

  /** Keeps what is a change, with what belongs to it as it stands on the screen, whatever is read later. */
  function guardarMudadas(novas: Partial<D>) {
    const mudadas = enviada.current
      ? novas
      : edicoesFeitas(deAntes.current, edicoesFeitas(guardado(), novas));
    const comJuntos = juntos.some((campo) => campo in mudadas);
    guardar(comJuntos ? { ...mudadas, ...naTela(juntos, novas) } : mudadas);
  }

  function tocar(campos: readonly (keyof D)[]) {
    const base = guardado();
    for (const campo of juntos.some((junto) => campos.includes(junto)) ? [...campos, ...juntos] : campos) {
      // One that stands as it is stored is touched anew.
      if (!(campo in deAntes.current) || iguais(ultimas.current[campo], base?.[campo]))
        deAntes.current = { ...deAntes.current, [campo]: base?.[campo] };
    }
  }

  return {
    /** What is on the screen: as loaded, with the user's changes over it. Null: never loaded. */
    dados: lido && { ...lido, ...edicoes },
    /** Something on the screen differs from what is stored, and isn't on its way there by a save of the record's own. */
    alterado: !aCaminho && difere(lido, edicoes),
    /** The same at this very moment. */
    mudou: () => !gravando.current && difere(consultas.getQueryData<D>(queryKey), ultimas.current),
    /** Runs a save of the record's own. */
    gravar: async <R>(acao: () => Promise<R>): Promise<R> => {
      const marcar = (agora: boolean) => {
        gravando.current = agora;
        setACaminho(agora);
      };
      marcar(true);
      return acao().finally(() => marcar(false));
    },
    /** The newest load has failed; `dados` may still hold an earlier one. */
    falhou: isError,
    /** What that failure says, and when it came. */
    erro: isError ? textoFalha(error, falha) : null,
    erroEm: errorUpdatedAt,
    carregando: isFetching,
    /** When it was last read, or changed by what a save has answered. */
    carregadoEm: dataUpdatedAt,
    /** Reads again; tells whether it succeeded. Never rejects. */
    recarregar: async (): Promise<boolean> => !acesso || !ativo || !(await refetch()).isError,
    lerAgora,
    /** The reading itself, for a retry of its user's own. */
    consulta: { error, refetch },
    /** `dados` of this very moment, for what goes on after an `await`. */
    atual,
    /** The same as it was last read, without the user's changes. */
    guardado,
    /** The user's changes. A function gets the newest values. */
    mudar: (campos: Partial<D> | ((dados: D) => Partial<D>)) => {
      const dados = atual();
      if (!dados) return;
      const novas = typeof campos === 'function' ? campos(dados) : campos;
      tocar(Object.keys(novas) as (keyof D)[]);
      guardarMudadas({ ...ultimas.current, ...novas });
    },
    /** What a call of its own has stored already: it is no change of the user's any more. */
    trocar,
    /** Remembers the changes as they are now. What is changed later stays, whatever happens to these. */
    marcar: () => {
      const noToque = atual();
      let marcadas = ultimas.current;
      const restantes = () => edicoesRestantes(ultimas.current, marcadas);
      let emDuvida = false;
      const sair = () => {
        emDuvida = enviada.current;
        enviada.current = true;
        // What was typed back since the tap is stored all the same: it is a change again.
        guardar({ ...naTela(Object.keys(marcadas) as (keyof D)[]), ...ultimas.current });
      };
      return {
        /** What came later and belongs to them all the same. */
        incluir: (campos: Partial<D>) => {
          marcadas = { ...marcadas, ...campos };
        },
        /** They leave: until an answer tells, they may be stored from now on. */
        sair,
        /** The server took none of them: only what an earlier save left without an answer may be stored. */
        recusar: () => {
          enviada.current = emDuvida;
          guardarMudadas(ultimas.current);
        },
        /**
         * What a save sends: the record as it is now, with these changes over it. Rejects where it can't be read. Whoever
         * doesn't send it at once tells by `sair` when it leaves.
         */
        sobreAgora: async (saiJa = true): Promise<D> => {
          const agora = await lerAgora();
          // What this reading lacks would be gone from the screen if the save fails: it is the user's now.
          const faltam = Object.fromEntries(
            Object.entries(noToque ?? {}).filter(([campo]) => !(campo in agora)),
          ) as Partial<D>;
          marcadas = { ...faltam, ...marcadas };
          guardar({ ...faltam, ...ultimas.current });
          if (saiJa) sair();
          return { ...agora, ...marcadas };
        },
        /** They are given up: the loaded values show again. */
        descartar: () => guardar(restantes()),
        /** They were saved: they are the stored values now. */
        assentar: () => {
          trocar(marcadas);
          deAntes.current = { ...deAntes.current, ...marcadas };
          enviada.current = false;
          guardarMudadas(restantes());
        },
      };
    },
  };
}

export type Registro<D extends object> = ReturnType<typeof useRegistro<D>>;
