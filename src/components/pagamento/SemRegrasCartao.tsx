import type { QueryKey } from '@tanstack/react-query';

import { FaltaReler } from '../tela/FaltaReler';

/** Rules that couldn't be read aren't rules that don't exist. They never stop a payment. */
export const SemRegrasCartao = ({ de }: { de: QueryKey }) => (
  <FaltaReler
    texto="As regras de cartão não puderam ser carregadas: faltam as parcelas e as taxas. O pagamento pode ser registrado."
    de={de}
  />
);
