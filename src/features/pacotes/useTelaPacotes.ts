import { useState } from 'react';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { textoFalha } from '@/lib/falhas';
import type { ClienteFidelidade } from '@/services/admin/fidelidade';
import type { Cliente } from '@/services/admin/clientes';
import { verificarAcessoPainel } from '@/services/guardaPainel';

import { carregarDados, type DadosPacotes } from './carregar';

export type Aba = 'pacotes' | 'fidelidade';
export type SegmentoPacotes = 'catalogo' | 'clientes' | 'compras';
export type SegmentoFidelidade = 'programa' | 'clientes' | 'recompensas';

const soAdministrador = async () => {
  try {
    return await verificarAcessoPainel({ papel: 'admin' });
  } catch (falha) {
    throw new Error(textoFalha(falha, 'Não foi possível validar seu acesso.'));
  }
};

/** The screen's load, where the user is, and whose records are open in each tab. */
export function useTelaPacotes() {
  const carga = useCargaPainel({
    chave: ['pacotes', 'tela'],
    guarda: soAdministrador,
    carregar: (acesso, antes: DadosPacotes | undefined) => carregarDados(acesso, antes),
    falha: 'Erro ao carregar Pacotes e Fidelidade.',
  });
  const [aba, setAba] = useState<Aba>('pacotes');
  const [segmentos, setSegmentos] = useState<{ pacotes: SegmentoPacotes; fidelidade: SegmentoFidelidade }>({
    pacotes: 'catalogo',
    fidelidade: 'programa',
  });
  const [clientePacotes, setClientePacotes] = useState<Cliente | null>(null);
  const [clienteFidelidade, setClienteFidelidade] = useState<ClienteFidelidade | null>(null);
  // A list that is asked for from elsewhere opens afresh: no search, its own filter, at its top.
  const [pedidos, setPedidos] = useState({ compras: 0, premio: 0 });

  return {
    carga,
    aba,
    setAba,
    segmentos,
    setSegmentoPacotes: (pacotes: SegmentoPacotes) => setSegmentos((antes) => ({ ...antes, pacotes })),
    setSegmentoFidelidade: (fidelidade: SegmentoFidelidade) =>
      setSegmentos((antes) => ({ ...antes, fidelidade })),
    clientePacotes,
    setClientePacotes,
    clienteFidelidade,
    setClienteFidelidade,
    pedidos,
    abrirComprasPendentes: () => {
      setPedidos((antes) => ({ ...antes, compras: antes.compras + 1 }));
      setSegmentos((antes) => ({ ...antes, pacotes: 'compras' }));
    },
    abrirPodemResgatar: () => {
      setPedidos((antes) => ({ ...antes, premio: antes.premio + 1 }));
      setSegmentos((antes) => ({ ...antes, fidelidade: 'clientes' }));
    },
  };
}

export type TelaPacotes = ReturnType<typeof useTelaPacotes>;
export type CargaPacotes = TelaPacotes['carga'];
