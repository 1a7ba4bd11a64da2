import { useState } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import type { MensagemTela } from '@/components/tela/useCargaPainel';
import type { Falta } from '@/lib/falta';
import { useFaltas } from '@/ui/campos/useFaltas';

import { antesDeEnviar, type Registro } from './useRegistro';

interface Opcoes<D extends object> {
  registro: Registro<D>;
  /** What keeps it from being saved. `guardado` is the record as it is stored. */
  conferir?: (dados: D, guardado: D | null) => Falta | null;
  enviar: (dados: D) => Promise<unknown>;
  sucesso: string;
  falha: string;
}

/** For a card that has a save key of its own within its section, and says below itself how that went. */
export function useSalvarProprio<D extends object>(opcoes: Opcoes<D>) {
  const { registro, conferir, enviar, sucesso, falha } = opcoes;
  const [dita, setDita] = useState<Omit<MensagemTela, 'em'> | null>(null);
  // What stands there from before says so, until somebody edits it.
  const [falhaVista, setFalhaVista] = useState(0);
  const naoLido = !registro.carregando && registro.erroEm > falhaVista ? registro.erro : null;
  const mensagem = dita ?? (naoLido ? { texto: naoLido, tipo: 'erro' as const } : null);
  const dizer = (texto: string, tipo: MensagemTela['tipo'] = 'info') => setDita({ texto, tipo });
  const faltas = useFaltas();
  const acoes = useAcoesPainel({ recarregar: registro.recarregar, avisar: dizer });
  return {
    mensagem,
    faltas,
    dizer,
    /** An edit: what was said before is no longer about what stands there. */
    mudar: (campos: Parameters<typeof registro.mudar>[0]) => {
      setDita(null);
      setFalhaVista(registro.erroEm);
      registro.mudar(campos);
    },
    salvando: acoes.ocupado('cartao'),
    salvar: () => {
      const dados = registro.atual();
      if (!dados) return;
      const falta = conferir?.(dados, registro.guardado());
      if (faltas.apontar(falta)) return dizer(falta!.mensagem, 'erro');
      const marca = registro.marcar();
      void acoes.executar('cartao', {
        chamar: () => registro.gravar(async () => enviar(await antesDeEnviar(marca.sobreAgora()))),
        aoConcluir: marca.assentar,
        sucesso,
        falha,
        recarrega: 'seFalhar',
      });
    },
  };
}
