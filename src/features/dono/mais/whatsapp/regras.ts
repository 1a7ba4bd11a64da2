import { acharFalta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';
import type { WhatsappDono } from '@/services/dono/whatsapp';

import { whatsappConectado } from '../../contexto';

const TITULOS: Record<string, string> = {
  aguardando_codigo: 'Aguardando o código',
  aguardando_qr: 'Aguardando o QR Code',
  erro: 'Conexão com erro',
};

export function tituloConexao(estado: WhatsappDono): string {
  if (whatsappConectado(estado)) return 'Conectado e pronto';
  const situacao = String(estado.status_conexao ?? '').toLowerCase();
  return Object.hasOwn(TITULOS, situacao) ? TITULOS[situacao]! : 'Desconectado';
}

export const numeroConectado = ({ numero_whatsapp, status }: WhatsappDono): string =>
  String(numero_whatsapp || (typeof status === 'object' && status?.numero_whatsapp) || '');

/** The code of a pairing reply, under whichever of its names it came; empty for none. */
export const codigoDe = (resposta: WhatsappDono): string =>
  String(resposta.pairing_code || resposta.codigo_pareamento || resposta.pairingCode || '');

/** As it is read off: eight characters in two halves, any other code as it is. */
export const partesDoCodigo = (codigo: string): string[] =>
  codigo.length === 8 ? [codigo.slice(0, 4), codigo.slice(4)] : [codigo];

/** Why a typed number can't be used. */
export const conferirNumero = (telefone: string) =>
  acharFalta([[somenteDigitos(telefone).length < 10, 'telefone', 'Informe o número com DDD.']]);
