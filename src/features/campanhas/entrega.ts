import type { Cliente } from '@/services/admin/clientes';

import type { EventoCampanha } from './estado';
import { ORDEM_MODELOS_CAMPANHA, type ChaveModelo } from './modelos';
import {
  clienteTemTelefone,
  FILTROS_PUBLICO_CAMPANHA,
  idsDe,
  topNaEntrega,
  type ChavePublico,
  type Publicos,
} from './publicos';

/** What the clients page hands over, as the route carries it. */
export interface Entrega {
  filtro: string;
  modelo: string;
  assunto: string;
  clienteId: number;
  abrir: boolean;
}

type Parametros = Record<string, string | string[] | undefined>;

/** Null unless the clients page is where the user comes from. */
export function lerEntrega(parametros: Parametros): Entrega | null {
  const texto = (nome: string) => String([parametros[nome]].flat()[0] ?? '');
  if (texto('origem') !== 'clientes') return null;
  return {
    filtro: texto('filtro'),
    modelo: texto('modelo'),
    assunto: texto('assunto'),
    clienteId: Number(texto('cliente_id')) || 0,
    abrir: texto('abrir') === '1',
  };
}

const MODELO_DO_FILTRO: Partial<Record<ChavePublico, ChaveModelo>> = {
  inativos: 'reativar_clientes',
  aniversariantes: 'aniversario',
  top_clientes: 'agradecimento',
};

/** By the id that stands for the person; another's own id may be the same number. */
function acharCliente(clientes: readonly Cliente[], clienteId: number): Cliente[] {
  const achado =
    clientes.find(({ cliente_id_principal }) => Number(cliente_id_principal) === clienteId) ??
    clientes.find(({ id }) => Number(id) === clienteId);
  return achado ? [achado] : [];
}

/** The campaign that was asked for, and which window it opens. */
export function aplicarEntrega(
  { filtro: pedido, modelo: nomeado, assunto, clienteId, abrir }: Entrega,
  publicos: Publicos,
): { evento: EventoCampanha; abre: 'compositor' | 'destinatarios' | null } {
  const filtro = FILTROS_PUBLICO_CAMPANHA.find(({ valor }) => valor === pedido)?.valor ?? 'todos';
  const modelo =
    ORDEM_MODELOS_CAMPANHA.find((chave) => chave === nomeado) ?? MODELO_DO_FILTRO[filtro] ?? 'manual';
  if (filtro === 'sem_telefone') {
    return { evento: { tipo: 'modelo', modelo, publico: filtro, selecao: [] }, abre: 'destinatarios' };
  }
  const quem = clienteId
    ? acharCliente(publicos.todos, clienteId)
    : filtro === 'top_clientes'
      ? publicos.todos.filter((cliente) => topNaEntrega(cliente, ''))
      : publicos[filtro];
  return {
    evento: {
      tipo: 'modelo',
      modelo,
      publico: filtro,
      selecao: idsDe(quem.filter(clienteTemTelefone)),
      assunto,
      umaSo: clienteId > 0,
    },
    abre: abrir ? 'compositor' : null,
  };
}
