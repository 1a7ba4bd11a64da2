import type { Cliente } from '@/services/admin/clientes';
import type { PacoteCliente } from '@/services/admin/pacotes';

import type { DadosPacotes } from '../carregar';
import type { Quem } from '../consultas';
import type { TelaPacotes } from '../useTelaPacotes';
import type { RascunhoPacote } from './rascunhoPacote';
import type { AcoesPacotes } from './useAcoesPacotes';

/** What opens above the lists, each with the records that it is for. */
export type Aberto =
  | { tipo: 'pacote'; rascunho: RascunhoPacote }
  | { tipo: 'venda' | 'historico'; cliente: Cliente }
  | { tipo: 'renovacao'; cliente: Cliente; contrato: PacoteCliente }
  | { tipo: 'recebimento'; compra: PacoteCliente };

/** What every segment works with. */
export interface PropsSegmento {
  acesso: Quem;
  tela: TelaPacotes;
  dados: DadosPacotes;
  acoes: AcoesPacotes;
  abrir: (aberto: Aberto) => void;
  abrirVendaPacote: (cliente: Cliente) => void;
  abrirRenovacaoPacote: (cliente: Cliente, contrato: PacoteCliente) => void;
  abrirRecebimentoPacote: (compra: PacoteCliente) => void;
}
