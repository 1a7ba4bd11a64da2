import { EstadoFalha } from '@/ui/pagina/EstadoFalha';

import type { TelaEquipe } from './useEquipe';

/** In place of hours that couldn't be read: what isn't known can't be saved either. */
export function HorasNaoLidas({ carga }: Pick<TelaEquipe, 'carga'>) {
  return (
    <EstadoFalha
      titulo="Horários não carregados"
      texto="Sem eles, a jornada não pode ser alterada. O que está salvo continua valendo."
      aoTentar={() => void carga.atualizar()}
      tentando={carga.carregando}
    />
  );
}
