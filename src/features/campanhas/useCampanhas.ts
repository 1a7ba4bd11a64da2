import { useLocalSearchParams } from 'expo-router';
import { useEffect, useMemo, useReducer, useRef, useState } from 'react';

import { idNovo, useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { useHoje } from '@/lib/useHoje';
import { listarCampanhasHistoricoAdminMobile, type CampanhaEnviada } from '@/services/admin/campanhas';
import { listarClientesAdminMobile, type Cliente } from '@/services/admin/clientes';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';

import { lerEntrega, type Entrega } from './entrega';
import { CAMPANHA_INICIAL, perdaAoSair, reduzir } from './estado';
import { calcularPublicos, clienteTemTelefone } from './publicos';

export interface DadosCampanhas {
  /** The search that gave these clients; empty for all of them. */
  busca: string;
  clientes: Cliente[];
  historico: CampanhaEnviada[];
}

/** The search among the clients, which the whole page goes by. */
export interface BuscaDestinatarios {
  /** What is typed, asked for or not. */
  texto: string;
  digitar: (texto: string) => void;
  /** What the list on show was searched for. */
  aplicada: string;
  /** What was asked for last; differs from it while that is on its way. */
  pedida: string;
  buscar: () => void;
  limpar: () => void;
  buscando: boolean;
  falhou: boolean;
}

/** The page is one window: it holds one campaign at a time. */
export const ENVIO = idNovo('campanha', 0);

/** The clients and the campaigns so far, the one being written, and its sending. */
export function useCampanhas() {
  const hoje = useHoje();
  const [texto, digitar] = useState('');
  const [busca, setBusca] = useState('');
  const carga = useCargaPainel({
    chave: ['campanhas', busca],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: async ({ slug, token }): Promise<DadosCampanhas> => {
      const [clientes, historico] = await Promise.all([
        listarClientesAdminMobile(slug, token, busca),
        listarCampanhasHistoricoAdminMobile(slug, token),
      ]);
      return { busca, clientes, historico };
    },
    falha: 'Erro ao carregar campanhas.',
    mantemAnterior: true,
  });

  // A search that fails leaves the list and the filter as they were together.
  const [ultima, setUltima] = useState<DadosCampanhas | null>(null);
  const [buscaFalhou, setBuscaFalhou] = useState(false);
  /** Whether each client that any search has found has a phone. */
  const [telefones, setTelefones] = useState<ReadonlyMap<number, boolean>>(new Map());
  if (carga.dados && !carga.deAntes && carga.dados !== ultima) {
    setUltima(carga.dados);
    const achados = carga.dados.clientes.map((c) => [Number(c.id), clienteTemTelefone(c)] as const);
    setTelefones(new Map([...telefones, ...achados]));
  }
  if (ultima && carga.falhou && !carga.carregando && busca !== ultima.busca) {
    setBuscaFalhou(true);
    setBusca(ultima.busca);
  }
  const dados = ultima;

  const [campanha, mudar] = useReducer(reduzir, CAMPANHA_INICIAL);
  const clientes = dados?.clientes;
  const publicos = useMemo(() => calcularPublicos(clientes ?? [], hoje), [clientes, hoje]);
  const acoes = useAcoesPainel(carga);
  // A closed composer keeps what was written; with the page it would be gone.
  usePerguntaAoSair(acoes.ocupado(ENVIO) ? null : perdaAoSair(campanha));
  const aplicar = (pedida: string) => {
    setBuscaFalhou(false);
    if (pedida === busca) void carga.recarregar();
    else setBusca(pedida);
  };

  return {
    carga,
    dados,
    publicos,
    telefones,
    campanha,
    mudar,
    acoes,
    busca: {
      texto,
      digitar,
      aplicada: dados?.busca ?? '',
      pedida: busca,
      buscar: () => aplicar(texto.trim()),
      limpar: () => {
        digitar('');
        aplicar('');
      },
      buscando: carga.deAntes && carga.carregando,
      falhou: buscaFalhou,
    },
  };
}

/** Gives, once, what the clients page handed over, as soon as there are clients to find it among. */
export function useEntrega(temClientes: boolean, aoReceber: (entrega: Entrega) => void) {
  const parametros = useLocalSearchParams();
  const recebida = useRef(false);
  useEffect(() => {
    const entrega = temClientes && !recebida.current && lerEntrega(parametros);
    if (!entrega) return;
    recebida.current = true;
    aoReceber(entrega);
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [temClientes]);
}
