import { useState, useTransition, type ComponentProps } from 'react';

import { Busca } from '@/ui/campos/Busca';

/** The search field of a long page: a key shows at once, and the page follows when it can. */
export function BuscaClientes({ valor, aoMudar, ...busca }: ComponentProps<typeof Busca>) {
  const [digitado, setDigitado] = useState(valor);
  const [aCaminho, seguir] = useTransition();
  return (
    <Busca
      {...busca}
      valor={aCaminho ? digitado : valor}
      aoMudar={(texto) => {
        setDigitado(texto);
        seguir(() => aoMudar(texto));
      }}
    />
  );
}
