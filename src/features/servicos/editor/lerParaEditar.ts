import { dispensavel } from '@/lib/falhas';
import {
  buscarPersonalizacaoParaEditar,
  listarServicosAdminMobile,
  type Servico,
} from '@/services/admin/catalogo';
import { listarProfissionaisAdminMobile } from '@/services/admin/equipe';
import { ehPersonalizavel } from '@/services/precoServico';

import type { Acesso, DadosCatalogo } from '../useTelaServicos';
import { rascunhoDoServico } from './rascunho';

/**
 * A service as it is now, ready to be edited; undefined when there is none any more. Everything that its editor shows is
 * read before it opens, so that nothing moves in it later. `mostrar` gets the lists.
 */
export async function lerParaEditar(
  { slug, token }: Acesso,
  listado: Servico,
  mostrar: (lidos: Pick<DadosCatalogo, 'servicos' | 'profissionais'>) => void,
) {
  const lerOpcoes = () => buscarPersonalizacaoParaEditar(slug, token, listado.id);
  const [servicos, profissionais, adiantadas] = await Promise.all([
    listarServicosAdminMobile(slug, token),
    // Whether "everybody" performs it depends on who is on the team by now.
    listarProfissionaisAdminMobile(slug, token),
    ehPersonalizavel(listado) ? dispensavel(lerOpcoes(), null) : null,
  ]);
  mostrar({ servicos, profissionais });
  const servico = servicos.find(({ id }) => Number(id) === Number(listado.id));
  if (!servico) return undefined;
  // It may have got its options since it was listed. A first try that failed is repeated, and its failure told.
  const opcoes = ehPersonalizavel(servico) ? (adiantadas ?? (await lerOpcoes())) : null;
  return { servico, inicial: rascunhoDoServico(servico, profissionais, opcoes) };
}
