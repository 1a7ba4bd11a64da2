/*
 * Splits the connection code into parts with `partesDoCodigo` and shows them with the fixed steps
 * for typing it in WhatsApp.
 */
import { CodigoPareamento } from '@/components/CodigoPareamento';

import { partesDoCodigo } from './regras';

const PASSOS = [
  'Abra o WhatsApp no celular.',
  'Entre em Aparelhos conectados.',
  'Toque em Conectar um aparelho.',
  'Escolha Conectar com número de telefone.',
  'Digite o código acima.',
];

export const Codigo = ({ codigo }: { codigo: string }) => (
  <CodigoPareamento partes={partesDoCodigo(codigo)} rotulo="Seu código de conexão" passos={PASSOS} />
);
