import { useMemo, useState } from 'react';

import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { iguais } from '@/lib/iguais';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { DadosPacotes } from '../carregar';
import {
  payloadPrograma,
  problemaDoPrograma,
  rascunhoDoPrograma,
  type RascunhoPrograma,
} from './rascunhoPrograma';
import { PROGRAMA, type AcoesFidelidade } from './useAcoesFidelidade';

/** The points are changed service by service. */
const comEdicao = (lido: RascunhoPrograma, edicao: Partial<RascunhoPrograma>): RascunhoPrograma => ({
  ...lido,
  ...edicao,
  porServico: { ...lido.porServico, ...edicao.porServico },
});

/** The programme as it was last read, under what the user has changed since: a reload leaves that alone. */
export function usePrograma(dados: DadosPacotes, acoes: AcoesFidelidade) {
  const [edicao, setEdicao] = useState<Partial<RascunhoPrograma>>({});
  const faltas = useFaltas();
  const { programa } = dados;
  const lido = useMemo(() => rascunhoDoPrograma(programa), [programa]);
  const rascunho = comEdicao(lido, edicao);
  usePerguntaAoSair(
    !iguais(rascunho, lido) && !acoes.ocupado(PROGRAMA)
      ? 'O que você mudou no programa de fidelidade ainda não foi salvo.'
      : null,
  );
  return {
    rascunho,
    faltas,
    /** Each row of a long list can keep the same function. */
    pontuar: (servicoId: number, pontos: number) =>
      setEdicao((antes) => ({
        ...antes,
        porServico: { ...antes.porServico, [servicoId]: pontos },
      })),
    mudar: (campos: Partial<RascunhoPrograma>) => setEdicao((antes) => ({ ...antes, ...campos })),
    salvando: acoes.ocupado(PROGRAMA),
    salvar: () => {
      if (faltas.apontar(problemaDoPrograma(rascunho))) return;
      void acoes.salvarPrograma(
        (agora, servicos) => payloadPrograma(comEdicao(rascunhoDoPrograma(agora), edicao), servicos),
        // What was changed again while it was being saved still has to be saved.
        () => setEdicao((antes) => (antes === edicao ? {} : antes)),
      );
    },
  };
}

export type EdicaoPrograma = ReturnType<typeof usePrograma>;
