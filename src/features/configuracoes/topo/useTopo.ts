import { useEffect, useRef } from 'react';

import { buscarTopoDiduramentoAdminMobile } from '@/services/configuracoesExtras';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import type { Empresa } from '../empresa/empresa';
import { useRegistro } from '../useRegistro';
import { lerTopo } from './topo';

/** The booking page's header, read while its section is open. */
export function useTopo(acesso: AcessoPainel | null, ativo: boolean, empresa: () => Empresa | null) {
  /** What a text that was never set goes by. Edited meanwhile, it would change what stands in the field. */
  const daAbertura = useRef<{ empresa: Empresa | null } | null>(null);
  useEffect(() => {
    daAbertura.current = null;
  }, [ativo]);
  return useRegistro({
    nome: 'topo',
    acesso,
    ativo,
    falha: 'Erro ao carregar o topo.',
    ler: async (slug, token) => {
      const lido = await buscarTopoDiduramentoAdminMobile(slug, token);
      daAbertura.current ??= { empresa: empresa() };
      return lerTopo(lido, daAbertura.current.empresa);
    },
  });
}
