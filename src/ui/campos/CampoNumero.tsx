import { useRef } from 'react';

import { somenteDigitos } from '@/lib/telefone';

import { Campo, type CampoProps } from './Campo';

type Props = Omit<CampoProps, 'maxLength'> & {
  /** For a percentage: the text goes through as typed, and `lerPercentual` reads it. */
  decimal?: boolean;
  /** The most digits that a whole number has. The points of a pasted "1.440" don't count. */
  maxDigitos?: number;
  /** It is never 0: a typed nought shows as 1. */
  desdeUm?: boolean;
};

/** A whole number: only the digits of what is typed reach `aoMudar`. The given `valor` is shown as it is. */
export function CampoNumero({ decimal, maxDigitos, desdeUm, aoMudar, onBlur, ...props }: Props) {
  const anterior = useRef('');
  /** The field's 1 stands for a nought, and gives way to what follows it: "05" is 5, not 15. */
  const eraZero = useRef(false);
  if (decimal) return <Campo keyboardType="decimal-pad" aoMudar={aoMudar} onBlur={onBlur} {...props} />;

  function semZero(digitos: string): string {
    const numero = (eraZero.current ? digitos.replace(/^1(?=\d)/, '') : digitos).replace(/^0+(?=\d)/, '');
    eraZero.current = numero === '0';
    return eraZero.current ? '1' : numero;
  }

  function limpar(texto: string) {
    // A comma that comes together with its decimals was pasted, and ends the number. Typed, it is dropped; but on
    // the phone the next key can be faster than that, and then follows it.
    const colado = texto.slice(0, -1) !== anterior.current;
    anterior.current = texto;
    const digitos = somenteDigitos(colado ? texto.split(',')[0] : texto);
    aoMudar((desdeUm ? semZero(digitos) : digitos).slice(0, maxDigitos));
  }
  return (
    <Campo
      keyboardType="number-pad"
      aoMudar={limpar}
      onBlur={(evento) => {
        eraZero.current = false;
        onBlur?.(evento);
      }}
      {...props}
    />
  );
}
