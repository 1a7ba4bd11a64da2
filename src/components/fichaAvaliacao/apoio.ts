import type { Profissional } from '@/services/admin/equipe';

import type { ProfissionalFicha } from './tipos';

/** The professionals that the fill-in modal may offer: those not switched off. */
export function profissionaisAtivos(profissionais: readonly Profissional[]): ProfissionalFicha[] {
  return profissionais
    .filter(({ ativo }) => ativo === undefined || ativo === null || ativo === true || Number(ativo) === 1)
    .map(({ id, nome, foto_url }) => ({ id: Number(id), nome: nome ?? '', foto_url: foto_url || null }));
}
