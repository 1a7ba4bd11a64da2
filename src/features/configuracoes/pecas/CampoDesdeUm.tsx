import { useRef, type ComponentProps } from 'react';

import { CampoNumero } from '@/ui/campos/CampoNumero';

/** For a number that `desdeUm` reads: the one that a nought has become gives way to what follows it, so "05" is 5. */
export function CampoDesdeUm({ aoMudar, ...props }: ComponentProps<typeof CampoNumero>) {
  const eraZero = useRef(false);
  return (
    <CampoNumero
      {...props}
      aoMudar={(texto) => {
        const digitado = eraZero.current ? texto.replace(/^1(?=\d)/, '0') : texto;
        eraZero.current = /^0+$/.test(digitado);
        aoMudar(digitado);
      }}
      onBlur={() => {
        eraZero.current = false;
      }}
    />
  );
}
