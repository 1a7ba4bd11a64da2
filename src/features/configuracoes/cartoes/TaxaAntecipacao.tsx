import { useState } from 'react';

import { lerPercentual } from '@/lib/dinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';

import { noLimite } from '../pecas/noLimite';
import { MAXIMO_PERCENTUAL, type Recebimento } from './cartoes';

interface Props {
  /** As the checks call it. */
  nome: string;
  recebimento: Recebimento;
  valor: string;
  aoMudar: (texto: string) => void;
}

/** The fee for money that comes in advance; mount it with the model as its key. */
export function TaxaAntecipacao({ nome, recebimento, valor, aoMudar }: Props) {
  // It is sent with either model: one that can't be read stays in sight, to be put right.
  const [aCorrigir] = useState(() => Number.isNaN(lerPercentual(valor)));
  if (recebimento !== 'antecipado' && !aCorrigir) return null;
  return (
    <CampoNumero
      decimal
      rotulo="Taxa de antecipação (%)"
      nome={nome}
      dica="0"
      valor={valor}
      aoMudar={(texto) => aoMudar(noLimite(texto, MAXIMO_PERCENTUAL))}
    />
  );
}
