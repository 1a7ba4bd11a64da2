import { useEffect, useMemo, useRef } from 'react';

import type { AcoesAgendamento } from './TeclasAgendamento';

/** The same actions under one identity, so that a list of cards isn't drawn again for a new closure. */
export function useAcoesEstaveis(acoes: AcoesAgendamento): AcoesAgendamento {
  const atuais = useRef(acoes);
  useEffect(() => {
    atuais.current = acoes;
  });
  const podeReagendar = acoes.reagendar !== undefined;
  return useMemo(
    () => ({
      verDetalhe: (alvo) => atuais.current.verDetalhe(alvo),
      verPersonalizacao: (alvo) => atuais.current.verPersonalizacao(alvo),
      abrirWhatsapp: (alvo) => atuais.current.abrirWhatsapp(alvo),
      abrirFicha: (alvo) => atuais.current.abrirFicha(alvo),
      confirmar: (alvo) => atuais.current.confirmar(alvo),
      cancelar: (alvo) => atuais.current.cancelar(alvo),
      concluir: (alvo) => atuais.current.concluir(alvo),
      reagendar: podeReagendar ? (alvo) => atuais.current.reagendar?.(alvo) : undefined,
    }),
    [podeReagendar],
  );
}
