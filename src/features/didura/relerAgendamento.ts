import {
  listarDiduramentosAdminMobile,
  listarDiduramentosDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';

import type { ContextoDidura } from './contexto';

const LISTAR = {
  admin: listarDiduramentosAdminMobile,
  profissional: listarDiduramentosDiduraProfissionalMobile,
};

/** An appointment as the service has it by now; undefined where that day doesn't hold it, or nobody may ask. */
export async function relerAgendamento(
  { slug, token, papel }: Pick<ContextoDidura, 'slug' | 'token' | 'papel'>,
  id: Diduramento['id'],
  dia: string,
): Promise<Diduramento | undefined> {
  if (papel === 'generico') return undefined;
  return (await LISTAR[papel](slug, token, dia)).find((agendamento) => agendamento.id === id);
}
