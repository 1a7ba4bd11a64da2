import { digitosTelefone } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';

/** A name as it stands in an address: "Esmalteria Flor de Lis" gives "esmalteria-flor-de-lis". */
export const comoSlug = (nome: string): string =>
  semAcentos(nome)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** Whether messages can reach a number: a mobile or landline one with its area code. */
export const temWhatsapp = (telefone: unknown): boolean =>
  [10, 11].includes(digitosTelefone(telefone).length);
