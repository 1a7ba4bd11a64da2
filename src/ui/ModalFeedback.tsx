import { useState } from 'react';
import { Dialogo } from './Dialogo';
import type { NomeIcone } from './Icone';
import type { TipoMensagem } from './tema';

export type Feedback = {
  tipo: TipoMensagem;
  titulo: string;
  mensagem?: string;
  textoBotao?: string;
  icone?: NomeIcone;
};

type Props = {
  feedback: Feedback | null | undefined;
  /** Called when the dialog has gone after the user closed it: act on the outcome here. */
  aoFechar: () => void;
};

/** Says how something went. Shown while there is a `feedback`; a new object is a new dialog. */
export function ModalFeedback({ feedback, aoFechar }: Props) {
  const [mostrado, setMostrado] = useState(feedback);
  const [dispensado, setDispensado] = useState<Feedback | null>(null);
  if (feedback && feedback !== mostrado) setMostrado(feedback);
  if (!mostrado) return null;

  const fechar = () => setDispensado(mostrado);
  return (
    <Dialogo
      visivel={Boolean(feedback) && feedback !== dispensado}
      tipo={mostrado.tipo}
      icone={mostrado.icone}
      titulo={mostrado.titulo}
      mensagem={mostrado.mensagem}
      acoes={[{ texto: mostrado.textoBotao ?? 'Ok, entendi', tom: mostrado.tipo, aoTocar: fechar }]}
      aoPedirFechar={fechar}
      aoSumir={() => {
        if (mostrado === dispensado) aoFechar();
      }}
    />
  );
}
