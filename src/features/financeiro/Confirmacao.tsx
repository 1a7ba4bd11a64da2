/*
 * Puts a pending question to the user and runs the action it carries, closing only once that
 * action's promise has resolved.
 */
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { DialogoConfirmacao } from '@/ui/dialogos/DialogoConfirmacao';
import type { PropsJanela } from '@/ui/janelas/Janela';

import type { ConfirmacaoFinanceira } from './useAcoesFinanceiras';

type Props = PropsJanela & { pergunta: ConfirmacaoFinanceira; processando: boolean };

/** Stays open, its keys at rest, until what was confirmed is done. */
export function Confirmacao({ pergunta, processando, visivel, aoFechar, aoSumir }: Props) {
  const { onConfirmar, ...textos } = pergunta;
  const [confirmar] = useAcaoUnica(async () => {
    // Awaited before closing: if it rejects, the next line doesn't run and nothing here closes the
    // dialog.
    await onConfirmar();
    aoFechar();
  });
  return (
    <DialogoConfirmacao
      {...textos}
      sobretitulo="Confirmação"
      visivel={visivel}
      ocupado={processando}
      textoOcupado="Processando..."
      aoConfirmar={confirmar}
      aoCancelar={aoFechar}
      aoSumir={aoSumir}
    />
  );
}
