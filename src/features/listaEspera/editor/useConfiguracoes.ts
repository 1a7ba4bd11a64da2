import { useQuery } from '@tanstack/react-query';

import {
  buscarPersonalizacaoServicoAdminMobile,
  type ConfiguracaoPersonalizacao,
  type Servico,
} from '@/services/admin/catalogo';
import { ehPersonalizavel } from '@/services/precoServico';

import { configuracaoAtiva } from './formulario';

export interface Configuracoes {
  lista: readonly ConfiguracaoPersonalizacao[];
  /** Its field is there from the first moment: "vazio" keeps the place of one that has nothing to choose. */
  campo: 'nenhum' | 'carregando' | 'falhou' | 'vazio' | 'escolha';
}

export const CONFIGURACOES = ['lista-espera-configuracoes'] as const;

/** What can be chosen of a customisable service. Without an answer the choice is left to the visit. */
export function useConfiguracoes(
  { slug, token }: { slug: string; token: string },
  servico: Servico | undefined,
): Configuracoes {
  const id = servico?.id ?? 0;
  const personalizavel = servico !== undefined && ehPersonalizavel(servico);
  const { data, isError } = useQuery({
    queryKey: [...CONFIGURACOES, slug, token, id],
    queryFn: async () =>
      (await buscarPersonalizacaoServicoAdminMobile(slug, token, id)).configuracoes.filter(configuracaoAtiva),
    enabled: personalizavel,
  });
  if (!personalizavel) return { lista: [], campo: 'nenhum' };
  if (!data) return { lista: [], campo: isError ? 'falhou' : 'carregando' };
  return { lista: data, campo: data.length ? 'escolha' : 'vazio' };
}
