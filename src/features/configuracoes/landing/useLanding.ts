import {
  buscarLandingConfigAdminMobile,
  buscarLandingTemaAdminMobile,
  listarLandingFotosAdminMobile,
} from '@/services/admin/landing';
import type { AcessoPainel } from '@/services/guardaPainel';

import type { Parte } from '../salvar';
import { useRegistro } from '../useRegistro';

const falha = 'Erro ao carregar configurações.';

/** The company's public page: its look and texts, its pictures, its photos. */
export function useLanding(acesso: AcessoPainel | null) {
  const tema = useRegistro({ nome: 'landing-tema', acesso, falha, ler: buscarLandingTemaAdminMobile });
  const config = useRegistro({ nome: 'landing-config', acesso, falha, ler: buscarLandingConfigAdminMobile });
  const fotos = useRegistro({
    nome: 'landing-fotos',
    acesso,
    falha,
    ler: async (slug, token) => ({ lista: await listarLandingFotosAdminMobile(slug, token) }),
  });
  const partes: Parte[] = [];
  return { tema, config, fotos, partes };
}
