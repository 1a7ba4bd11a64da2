import { useEffect, useRef, useState } from 'react';

import { somenteDigitos } from '@/lib/telefone';

import { Campo, type CampoProps } from './Campo';

type Props = Omit<CampoProps, 'maxLength'> & {
  /** For a percentage: the text goes through as typed, and `lerPercentual` reads it. */
  decimal?: boolean;
  /** The most digits that a whole number has. The points of a pasted "1.440" don't count. */
  maxDigitos?: number;
  /** Where the number is never 0: what a nought shows as, and is. */
  zero?: '1' | '';
};

/** A whole number: only the digits of what is typed reach `aoMudar`. The given `valor` is shown as it is. */
export function CampoNumero({ decimal, maxDigitos, zero, valor, aoMudar, onBlur, ...props }: Props) {
  const anterior = useRef('');
  /** The field's 1 stands for a nought, and gives way to what follows it: "05" is 5, not 15. */
  const eraZero = useRef(false);
  /** On its way from "60" to "90" a number is "0" for a moment: it stays as it is until the next key. */
  const [aCaminho, setACaminho] = useState<{ texto: string; vale: string } | null>(null);
  const mostrado = aCaminho?.vale === valor ? aCaminho.texto : valor;
  useEffect(() => {
    if (valor !== '1') eraZero.current = false;
  }, [valor]);
  if (decimal)
    return <Campo keyboardType="decimal-pad" valor={valor} aoMudar={aoMudar} onBlur={onBlur} {...props} />;

  function semZero(digitos: string): string {
    const apagou = digitos.startsWith('0') && digitos !== mostrado && mostrado.endsWith(digitos);
    const numero = (eraZero.current ? digitos.replace(/^1(?=\d)/, '') : digitos).replace(/^0+(?=\d)/, '');
    const vale = numero === '0' ? zero! : numero;
    eraZero.current = !apagou && vale === '1' && (numero === '0' || eraZero.current);
    setACaminho(apagou ? { texto: digitos, vale } : null);
    return vale;
  }

  function limpar(texto: string) {
    // A comma that comes together with its decimals was pasted, and ends the number. Typed, it is dropped; but on
    // the phone the next key can be faster than that, and then follows it.
    const colado = texto.slice(0, -1) !== anterior.current;
    anterior.current = texto;
    const digitos = somenteDigitos(colado ? texto.split(',')[0] : texto).slice(0, maxDigitos);
    aoMudar(zero === undefined ? digitos : semZero(digitos));
  }
  return (
    <Campo
      keyboardType="number-pad"
      valor={mostrado}
      aoMudar={limpar}
      onBlur={(evento) => {
        eraZero.current = false;
        setACaminho(null);
        onBlur?.(evento);
      }}
      {...props}
    />
  );
}
