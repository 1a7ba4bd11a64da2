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
  const adiantadas = ehPersonalizavel(listado) ? lerOpcoes() : null;
  // Whether their failure matters is known only with the service itself.
  adiantadas?.catch(() => {});
  const [servicos, profissionais] = await Promise.all([
    listarServicosAdminMobile(slug, token),
    // Whether "everybody" performs it depends on who is on the team by now.
    listarProfissionaisAdminMobile(slug, token),
  ]);
  mostrar({ servicos, profissionais });
  const servico = servicos.find(({ id }) => Number(id) === Number(listado.id));
  if (!servico) return undefined;
  // It may have got its options since it was listed.
  const opcoes = ehPersonalizavel(servico) ? await (adiantadas ?? lerOpcoes()) : null;
  return { servico, inicial: rascunhoDoServico(servico, profissionais, opcoes) };
}
