import { useRef } from 'react';

import { somenteDigitos } from '@/lib/telefone';

import { Campo, type CampoProps } from './Campo';

type Props = Omit<CampoProps, 'maxLength'> & {
  /** For a percentage: the text goes through as typed, and `lerPercentual` reads it. */
  decimal?: boolean;
  /** The most digits that a whole number has. The points of a pasted "1.440" don't count. */
  maxDigitos?: number;
};

/** A whole number: only the digits of what is typed reach `aoMudar`. The given `valor` is shown as it is. */
export function CampoNumero({ decimal, maxDigitos, aoMudar, ...props }: Props) {
  const anterior = useRef('');
  if (decimal) return <Campo keyboardType="decimal-pad" aoMudar={aoMudar} {...props} />;

  function limpar(texto: string) {
    // A comma that comes together with its decimals was pasted, and ends the number. Typed, it is dropped; but on
    // the phone the next key can be faster than that, and then follows it.
    const colado = texto.slice(0, -1) !== anterior.current;
    anterior.current = texto;
    aoMudar(somenteDigitos(colado ? texto.split(',')[0] : texto).slice(0, maxDigitos));
  }
  return <Campo keyboardType="number-pad" aoMudar={limpar} {...props} />;
}
