import { enderecoSite } from './empresa';

/** The demonstration company's page, at the site's "www" name. */
export const enderecoTeste = () => `${enderecoSite().replace(/^(https?:\/\/)(www\.)?/, '$1www.')}/qavteste`;

export const semProtocolo = (endereco: string) => endereco.replace(/^https?:\/\//, '');
/** In two lines, for where there is little room. */
export const enderecoTesteCurto = () => `${semProtocolo(enderecoSite())}\n/qavteste`;
