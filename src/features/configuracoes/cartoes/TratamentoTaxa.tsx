/*
 * Lets the user choose how a fee is treated and, for the manual choice alone, type the customer's
 * surcharge. The fee belongs to the parent: both controls hand back a full copy with one field
 * changed.
 */
import { useState } from 'react';

import { AVista } from '@/ui/pagina/AVista';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import { noLimite } from '../pecas/noLimite';
import { MAXIMO_PERCENTUAL, type TaxaParcelaCreditoUi, type Tratamento } from './cartoes';

const TRATAMENTOS: { valor: Tratamento; texto: string }[] = [
  { valor: 'absorver', texto: 'Absorver' },
  { valor: 'manter_liquido', texto: 'Manter líquido' },
  { valor: 'acrescimo_manual', texto: 'Manual' },
];

interface Props {
  /** As the checks call this fee. */
  nome: string;
  taxa: TaxaParcelaCreditoUi;
  aoMudar: (taxa: TaxaParcelaCreditoUi) => void;
}

/** The machine's fee, and who bears it. */
export function TratamentoTaxa({ nome, taxa, aoMudar }: Props) {
  /** A surcharge that is there from the start isn't scrolled to. */
  const [escolheu, setEscolheu] = useState(false);
  return (
    <>
      <Texto papel="subrotulo">Como tratar a taxa?</Texto>
      <Segmentos
        opcoes={TRATAMENTOS}
        escolhido={taxa.tratamento}
        aoEscolher={(tratamento) => {
          // Both updates come from the same tap, so a surcharge field that this choice brings up
          // is mounted with `quando` already true.
          setEscolheu(true);
          // Only the treatment changes. A surcharge typed earlier stays in the copy and is there
          // again on return to manual; meanwhile it is sent as 0 and not checked.
          aoMudar({ ...taxa, tratamento });
        }}
      />
      {taxa.tratamento === 'acrescimo_manual' && (
        <AVista quando={escolheu}>
          <CampoNumero
            decimal
            nome={`${nome}.acrescimo`}
            rotulo="Acréscimo ao cliente (%)"
            dica="0"
            valor={taxa.acrescimo}
            aoMudar={(texto) => aoMudar({ ...taxa, acrescimo: noLimite(texto, MAXIMO_PERCENTUAL) })}
          />
        </AVista>
      )}
    </>
  );
}
