import { useQueries, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import type { MensagemTela } from '@/components/tela/useCargaPainel';
import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { reler } from '@/lib/consultas';
import { textoFalha } from '@/lib/falhas';
import {
  listarAvaliacoesLandingAdminMobile,
  moderarAvaliacaoLandingAdminMobile,
  type AvaliacaoLanding,
  type StatusAvaliacao,
} from '@/services/configuracoesExtras';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';

import { STATUS_AVALIACAO_LANDING } from './status';

const CHAVE = ['configuracoes', 'avaliacoes-landing'];

/**
 * The reviews of each status under a key of their own: what was read for one choice never shows under another,
 * where the same key would do something else with it.
 */
export function useModeracao(slug: string, token: string) {
  const [escolhido, setEscolhido] = useState<StatusAvaliacao>('pendente');
  const [mensagem, setMensagem] = useState<MensagemTela | null>(null);
  const client = useQueryClient();
  // What is unsaved in a section is the page's.
  const tentarDeNovo = useTentarDeNovo({ semPerda: true });
  const listas = useQueries({
    queries: STATUS_AVALIACAO_LANDING.map(({ status }) => ({
      queryKey: [...CHAVE, slug, token, status],
      enabled: Boolean(slug && token) && status === escolhido,
      queryFn: () => listarAvaliacoesLandingAdminMobile(slug, token, status),
    })),
  });
  const lista = listas[STATUS_AVALIACAO_LANDING.findIndex(({ status }) => status === escolhido)]!;
  const maisNova = listas.reduce((a, b) => (b.dataUpdatedAt > a.dataUpdatedAt ? b : a));

  const acoes = useAcoesPainel({
    // Only the choice of now is read. The others are from before: they are read when they are chosen.
    recarregar: () => {
      void client.resetQueries({ queryKey: CHAVE, type: 'inactive' });
      return reler(client, CHAVE);
    },
    carregadoEm: maisNova.dataUpdatedAt,
    avisar: (texto, tipo = 'ok') => setMensagem({ texto, tipo }),
  });
  return {
    escolhido,
    escolher: (status: StatusAvaliacao) => {
      setMensagem(null);
      setEscolhido(status);
    },
    /** Null: not read. */
    avaliacoes: lista.data?.avaliacoes ?? null,
    contagem: maisNova.data?.contagem ?? null,
    /** The first time. Later the list stays while it is read again: whoever goes through many keeps the place. */
    carregando: lista.data === undefined && (lista.isFetching || lista.isPending),
    recarregar: () => void tentarDeNovo(lista),
    mensagem:
      mensagem ??
      (lista.isError
        ? { texto: textoFalha(lista.error, 'Erro ao carregar avaliações.'), tipo: 'erro' as const }
        : null),
    moderando: acoes.ocupado,
    moderar: ({ id }: AvaliacaoLanding, status: StatusAvaliacao) =>
      acoes.executar(id, {
        chamar: () =>
          enviarUmaVez(
            () => moderarAvaliacaoLandingAdminMobile(slug, token, id, status),
            conferirNaLista(
              id,
              async () => (await listarAvaliacoesLandingAdminMobile(slug, token, status)).avaliacoes,
              () => true,
            ),
          ),
        sucesso: status === 'aprovada' ? 'Avaliação publicada na página.' : 'Avaliação removida da página.',
        falha: 'Erro ao moderar.',
      }),
  };
}
