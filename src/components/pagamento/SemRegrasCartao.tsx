import type { QueryKey } from '@tanstack/react-query';

import { FaltaReler } from '../tela/FaltaReler';

/** Rules that couldn't be read aren't rules that don't exist. They never stop a payment. */
export const SemRegrasCartao = ({ de }: { de: QueryKey }) => (
  <FaltaReler
    texto="Não foi possível carregar as regras de cartão. Você pode registrar o pagamento, mas sem parcelas nem taxas."
    de={de}
  />
);
