import { useState } from 'react';
import { Dialogo } from '../base/Dialogo';
import type { NomeIcone } from '../Icone';
import { useFecharSozinho } from '../base/prazo';
import type { TipoMensagem } from '../tema';

export type Feedback = {
  tipo: TipoMensagem;
  titulo: string;
  sobretitulo?: string;
  mensagem?: string;
  textoBotao?: string;
  icone?: NomeIcone;
  /** Closes by itself after these milliseconds. Left out: only the user closes it. */
  duracao?: number;
};

type Props = {
  feedback: Feedback | null | undefined;
  /** Called when the dialog has gone after the user, or its time, closed it: act on the outcome here. */
  aoFechar: () => void;
};

/** Says how something went. Shown while there is a `feedback`; a new object is a new dialog, above whatever is open. */
export function ModalFeedback({ feedback, aoFechar }: Props) {
  const [mostrado, setMostrado] = useState({ feedback, numero: 0 });
  if (feedback && feedback !== mostrado.feedback) setMostrado({ feedback, numero: mostrado.numero + 1 });
  if (!mostrado.feedback) return null;
  return (
    <DialogoFeedback
      key={mostrado.numero}
      feedback={mostrado.feedback}
      pedido={Boolean(feedback)}
      aoFechar={aoFechar}
    />
  );
}

function DialogoFeedback({
  feedback,
  pedido,
  aoFechar,
}: {
  feedback: Feedback;
  pedido: boolean;
  aoFechar: () => void;
}) {
  const [dispensado, setDispensado] = useState(false);
  const visivel = pedido && !dispensado;
  const fechar = () => setDispensado(true);
  useFecharSozinho(visivel ? feedback.duracao : undefined, fechar);
  return (
    <Dialogo
      visivel={visivel}
      tipo={feedback.tipo}
      icone={feedback.icone}
      titulo={feedback.titulo}
      sobretitulo={feedback.sobretitulo}
      mensagem={feedback.mensagem}
      acoes={[{ texto: feedback.textoBotao ?? 'Ok, entendi', tom: feedback.tipo, aoTocar: fechar }]}
      aoPedirFechar={fechar}
      // What stays until it was read isn't put away by a slip.
      foraFecha={feedback.duracao !== undefined}
      aoSumir={() => {
        if (dispensado) aoFechar();
      }}
    />
  );
}
