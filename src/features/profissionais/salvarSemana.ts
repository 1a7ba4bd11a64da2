import {
  aplicarJornadaSemanalAdminMobile,
  listarJornadasProfissionaisAdminMobile,
  type JornadaProfissional,
} from '@/services/admin/jornadas';

import { comDiasMudados, jornadaParaPayload, montarJornadaEditor, type DiasMudados } from './semana';

/**
 * Saves somebody's week and gives it as it was sent. The server replaces all of it: the days that nobody changed here go
 * back as they are by now, as a colleague may have changed them since the editor was opened.
 */
export async function salvarSemana(
  { slug, token }: { slug: string; token: string },
  id: number,
  mudados: DiasMudados,
): Promise<JornadaProfissional[]> {
  const dias =
    comDiasMudados(null, mudados) ??
    comDiasMudados(
      montarJornadaEditor(await listarJornadasProfissionaisAdminMobile(slug, token), id),
      mudados,
    )!;
  const semana = jornadaParaPayload(id, dias);
  await aplicarJornadaSemanalAdminMobile(slug, token, id, semana);
  return semana;
}
