/*
 * Lays the agenda's counts over a fixed table of labels and tones and hands the result to the
 * shared count component.
 */
import { Contagens as ContagensTela } from '@/ui/pagina/Contagens';

import type { Indicadores } from './lista';

/**
 * `as const` keeps each `campo` a literal, so it can index `Indicadores` under type checking.
 */
const CONTAGENS = [
  { campo: 'total', rotulo: 'TOTAL', dica: 'Diduramentos no período', tom: 'marinho' },
  { campo: 'confirmados', rotulo: 'CONFIRMADOS', dica: 'Prontos para atendimento', tom: 'verde' },
  { campo: 'concluidos', rotulo: 'CONCLUÍDOS', dica: 'Atendimentos realizados', tom: 'azul' },
  { campo: 'cancelados', rotulo: 'CANCELADOS', dica: 'Fora da agenda válida', tom: 'vermelho' },
] as const;

/** What the agenda's list holds, at a glance; null when the day couldn't be read. */
export function Contagens({ indicadores }: { indicadores: Indicadores | null }) {
  // `??` lets a count of 0 through as 0.
  return (
    <ContagensTela
      destaque
      itens={CONTAGENS.map(({ campo, ...item }) => ({ ...item, valor: indicadores?.[campo] ?? '—' }))}
    />
  );
}
