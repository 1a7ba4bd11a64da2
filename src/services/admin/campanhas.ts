/*
 * Sends a campaign to chosen clients and lists those already sent, both through `chamar` with the
 * caller's slug and token. The history is passed through `comoRegistros` first; the reply to a
 * sending is returned as it comes.
 */
import { comoRegistros } from '@/services/nucleo/respostas';

import { chamar, type Numerico } from './chamada';

/** A campaign that was sent. */
export interface CampanhaEnviada {
  id: number;
  nome?: string | null;
  tipo?: string | null;
  criado_em?: string | null;
  mensagem?: string | null;
  total_envios?: Numerico;
  total_enviados?: Numerico;
  total_erros?: Numerico;
}

export type TipoCampanha =
  'promocao' | 'inativos' | 'aviso' | 'agradecimento' | 'aniversario' | 'data_especial' | 'manual';

export interface NovaCampanha {
  nome: string;
  tipo: TipoCampanha;
  mensagem: string;
  cliente_ids: number[];
}

export interface RespostaCampanha {
  /** Messages put in the sending queue. */
  total_enviados?: Numerico;
  /**
   * Counted apart from the queued ones: three clients with one out of reach give 2 and 1.
   */
  total_erros?: Numerico;
}

export const listarCampanhasHistoricoAdminMobile = async (
  slug: string,
  token: string,
): Promise<CampanhaEnviada[]> => comoRegistros(await chamar(slug, token, 'campanhas/historico'));

export const enviarCampanhaAdminMobile = (slug: string, token: string, campanha: NovaCampanha) =>
  chamar<RespostaCampanha>(slug, token, 'campanhas/enviar', { metodo: 'POST', corpo: campanha });
