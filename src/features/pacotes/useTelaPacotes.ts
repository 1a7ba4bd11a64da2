import { useEffect, useRef, useState } from 'react';

import { useAba } from '@/components/tela/useAba';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { useTeclaVoltar } from '@/lib/device/voltar';
import type { ClienteFidelidade } from '@/services/admin/fidelidade';
import type { Cliente } from '@/services/admin/clientes';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';

import { carregarDados, type DadosPacotes } from './carregar';

export type Aba = 'pacotes' | 'fidelidade';
export type SegmentoPacotes = 'catalogo' | 'clientes' | 'compras';
export type SegmentoFidelidade = 'programa' | 'clientes' | 'recompensas';

/** The screen's load, where the user is, and whose records are open in each tab. */
export function useTelaPacotes() {
  const carga = useCargaPainel({
    chave: ['pacotes', 'tela'],
    guarda: () => verificarAcessoPainel({ papel: 'admin', falha: 'Não foi possível validar seu acesso.' }),
    carregar: (acesso, antes: DadosPacotes | undefined) => carregarDados(acesso, antes),
    falha: 'Erro ao carregar Pacotes e Fidelidade.',
  });
  const [aba, setAba] = useAba<Aba>('pacotes');
  const [segmentoPacotes, setSegmentoPacotes] = useAba<SegmentoPacotes>('catalogo');
  const [segmentoFidelidade, setSegmentoFidelidade] = useAba<SegmentoFidelidade>('programa');
  const [clientePacotes, selecionarClientePacote] = useState<Cliente | null>(null);
  const [clienteFidelidade, abrirClienteFidelidade] = useState<ClienteFidelidade | null>(null);
  // A list that is asked for from elsewhere opens afresh: no search, its own filter, at its top.
  const [pedidos, setPedidos] = useState({ compras: 0, premio: 0 });

  const emClientes = (aba === 'pacotes' ? segmentoPacotes : segmentoFidelidade) === 'clientes';
  const clienteAberto = emClientes ? (aba === 'pacotes' ? clientePacotes : clienteFidelidade) : null;
  // Here, where every page is drawn: one that is away would keep the key to itself.
  useTeclaVoltar(
    clienteAberto && (() => (aba === 'pacotes' ? selecionarClientePacote : abrirClienteFidelidade)(null)),
  );

  // Whose page is on the screen, for what ends late.
  const aVista = useRef<number | undefined>(undefined);
  useEffect(() => {
    const id = clienteAberto?.id;
    if (id !== undefined && id !== aVista.current) {
      // What went well was said without a name. A load's failure may hide it.
      const { mensagem } = carga;
      if (mensagem?.tipo === 'ok' || mensagem?.daCarga) carga.limparMensagem();
    }
    aVista.current = id;
  });

  return {
    carga,
    /** What is said of one client, with the name in front while another client's page is on the screen. */
    sobre: (cliente: { id?: unknown; nome?: string | null }, texto: string): string =>
      aVista.current === undefined || aVista.current === Number(cliente.id)
        ? texto
        : `${cliente.nome || 'Outro cliente'}: ${texto}`,
    aba,
    setAba,
    segmentoPacotes,
    setSegmentoPacotes,
    segmentoFidelidade,
    setSegmentoFidelidade,
    clientePacotes,
    selecionarClientePacote,
    clienteFidelidade,
    abrirClienteFidelidade,
    pedidos,
    abrirComprasPendentes: () => {
      setPedidos((antes) => ({ ...antes, compras: antes.compras + 1 }));
      setSegmentoPacotes('compras');
    },
    abrirPodemResgatar: () => {
      setPedidos((antes) => ({ ...antes, premio: antes.premio + 1 }));
      setSegmentoFidelidade('clientes');
    },
  };
}

export type TelaPacotes = ReturnType<typeof useTelaPacotes>;
