import { useState } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import type { MensagemTela } from '@/components/tela/useCargaPainel';

import type { Registro } from './useRegistro';

interface Opcoes<D extends object> {
  registro: Registro<D>;
  /** The first problem, or an empty text. */
  conferir?: (dados: D) => string;
  enviar: (dados: D) => Promise<unknown>;
  sucesso: string;
  falha: string;
}

/** For a card that has a save key of its own within its section, and says below itself how that went. */
export function useSalvarProprio<D extends object>(opcoes: Opcoes<D>) {
  const { registro, conferir, enviar, sucesso, falha } = opcoes;
  const [mensagem, setMensagem] = useState<Omit<MensagemTela, 'em'> | null>(null);
  const dizer = (texto: string, tipo: MensagemTela['tipo'] = 'info') => setMensagem({ texto, tipo });
  const acoes = useAcoesPainel({ recarregar: registro.recarregar, avisar: dizer });
  return {
    mensagem,
    dizer,
    /** An edit: what was said before is no longer about what stands there. */
    mudar: (campos: Parameters<typeof registro.mudar>[0]) => {
      setMensagem(null);
      registro.mudar(campos);
    },
    salvando: acoes.ocupado('cartao'),
    salvar: () => {
      const dados = registro.atual();
      if (!dados) return;
      const problema = conferir?.(dados);
      if (problema) return dizer(problema, 'erro');
      const marca = registro.marcar();
      void acoes.executar('cartao', {
        chamar: () => registro.gravar(async () => enviar(await marca.sobreAgora())),
        aoConcluir: marca.assentar,
        sucesso,
        falha,
        recarrega: false,
      });
    },
  };
}
