/*
 * Lays a yes-or-no question out as a `Dialogo` with two keys, the confirming one first. It keeps
 * no state: the caller owns `visivel` and `ocupado`, and hides the dialog itself after either key.
 */
import type { ReactNode } from 'react';
import { Dialogo } from '../base/Dialogo';
import type { NomeIcone } from '../Icone';
import type { TipoMensagem } from '../tema';

export type Confirmacao = {
  titulo: string;
  sobretitulo?: string;
  mensagem?: string;
  textoConfirmar?: string;
  textoCancelar?: string;
  /** Something is lost: the confirming key is red. */
  perigo?: boolean;
  /** A record is deleted: red all over, with the bin. */
  exclui?: boolean;
  tipo?: TipoMensagem;
  icone?: NomeIcone;
};

/**
 * `exclui` is left out: `confirmar` in `dialogos` turns it into text, tone and icon, while here
 * the caller passes those.
 */
type Props = Omit<Confirmacao, 'exclui'> & {
  visivel: boolean;
  aoConfirmar: () => void;
  aoCancelar: () => void;
  /** The action runs: the dialog stays, and can't be closed. */
  ocupado?: boolean;
  textoOcupado?: string;
  aoSumir?: () => void;
  children?: ReactNode;
};

export function DialogoConfirmacao({
  visivel,
  titulo,
  sobretitulo,
  mensagem,
  textoConfirmar = 'Confirmar',
  textoCancelar = 'Voltar',
  perigo,
  tipo = 'warning',
  icone,
  aoConfirmar,
  aoCancelar,
  ocupado = false,
  textoOcupado,
  aoSumir,
  children,
}: Props) {
  // While `ocupado`, the close request has no handler and the cancelling key is disabled, so
  // neither can call `aoCancelar` under a running action. `perigo` changes the confirming key
  // alone; `tipo` still sets the dialog's tone.
  return (
    <Dialogo
      visivel={visivel}
      tipo={tipo}
      icone={icone}
      titulo={titulo}
      sobretitulo={sobretitulo}
      mensagem={mensagem}
      aoPedirFechar={ocupado ? undefined : aoCancelar}
      aoSumir={aoSumir}
      acoes={[
        {
          texto: textoConfirmar,
          tom: perigo ? 'error' : tipo,
          aoTocar: aoConfirmar,
          ocupado: ocupado,
          textoOcupada: textoOcupado,
        },
        { texto: textoCancelar, aoTocar: aoCancelar, desabilitado: ocupado },
      ]}
    >
      {children}
    </Dialogo>
  );
}
