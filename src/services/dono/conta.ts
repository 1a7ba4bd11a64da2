import type { Marcador, Numerico } from '@/services/admin/chamada';

import { enviar, ler } from './chamada';
import type { VariavelMensagem } from './mensagens';

export interface TrocaSenhaDono {
  senha_atual: string;
  nova_senha: string;
  confirmar_senha: string;
}

export interface ConfigAutomacoes {
  /** The owner hears of every new company. */
  notificar_cadastro: boolean;
  boas_vindas_auto: boolean;
  boas_vindas_atraso_min: number;
  boas_vindas_modelo: string;
}

export interface AutomacoesDono {
  config?: {
    notificar_cadastro?: Marcador;
    boas_vindas_auto?: Marcador;
    boas_vindas_atraso_min?: Numerico;
    boas_vindas_modelo?: string | null;
  } | null;
  padrao_boas_vindas?: string | null;
  /** In minutes. */
  atrasos?: number[] | null;
  variaveis?: VariavelMensagem[] | null;
  whatsapp_conectado?: Marcador;
}

export const alterarSenhaDono = (token: string, dados: TrocaSenhaDono) =>
  enviar<unknown>(token, 'post', '/conta/alterar-senha', dados);

export const buscarAutomacoesDono = (token: string) => ler<AutomacoesDono>(token, '/automacoes');

export const salvarAutomacoesDono = (token: string, dados: ConfigAutomacoes) =>
  enviar<unknown>(token, 'put', '/automacoes', dados);
