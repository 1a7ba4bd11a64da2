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
  /** Why there is nothing to choose from, for a service that is customisable; null for any other. */
  espera: string | null;
}

/** What can be chosen of a customisable service. Without an answer the choice is left to the visit. */
export function useConfiguracoes(
  { slug, token }: { slug: string; token: string },
  servico: Servico | undefined,
): Configuracoes {
  const id = servico?.id ?? 0;
  const personalizavel = servico !== undefined && ehPersonalizavel(servico);
  const { data = [], isPending } = useQuery({
    queryKey: ['lista-espera', 'configuracoes', slug, token, id],
    queryFn: async () =>
      (await buscarPersonalizacaoServicoAdminMobile(slug, token, id)).configuracoes.filter(configuracaoAtiva),
    enabled: personalizavel,
  });
  if (!personalizavel) return { lista: [], espera: null };
  return { lista: data, espera: isPending ? 'Carregando...' : 'A combinar no atendimento' };
}
