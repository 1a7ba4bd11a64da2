import { useQuery } from '@tanstack/react-query';

import {
  buscarPersonalizacaoServicoAdminMobile,
  type ConfiguracaoPersonalizacao,
  type Servico,
} from '@/services/admin/catalogo';
import { ehPersonalizavel } from '@/services/precoServico';

import { configuracaoAtiva } from './formulario';

const NENHUMA: ConfiguracaoPersonalizacao[] = [];

/** What can be chosen of a customisable service. Without an answer the choice is left to the visit. */
export function useConfiguracoes(
  { slug, token }: { slug: string; token: string },
  servico: Servico | undefined,
): ConfiguracaoPersonalizacao[] {
  const id = servico?.id ?? 0;
  const { data } = useQuery({
    queryKey: ['lista-espera', 'configuracoes', slug, token, id],
    queryFn: async () =>
      (await buscarPersonalizacaoServicoAdminMobile(slug, token, id)).configuracoes.filter(configuracaoAtiva),
    enabled: servico !== undefined && ehPersonalizavel(servico),
  });
  return data ?? NENHUMA;
}
