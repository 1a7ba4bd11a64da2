import { buscarTopoDiduramentoAdminMobile } from '@/services/configuracoesExtras';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import type { Empresa } from '../empresa/empresa';
import { useRegistro } from '../useRegistro';
import { lerTopo } from './topo';

/** The booking page's header, read while its section is open. */
export const useTopo = (acesso: AcessoPainel | null, ativo: boolean, empresa: () => Empresa | null) =>
  useRegistro({
    nome: 'topo',
    acesso,
    ativo,
    falha: 'Erro ao carregar o topo.',
    ler: async (slug, token) => lerTopo(await buscarTopoDiduramentoAdminMobile(slug, token), empresa()),
  });
