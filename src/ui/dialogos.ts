import type { Confirmacao } from './DialogoConfirmacao';
import type { Feedback } from './ModalFeedback';
import type { NomeIcone } from './Icone';
import type { TipoMensagem } from './tema';

export type Pergunta<T> = {
  titulo: string;
  mensagem?: string;
  tipo?: TipoMensagem;
  icone?: NomeIcone;
  /** Top to bottom; the way back last. Without a tone: white with a line. */
  opcoes: readonly { valor: T; texto: string; tom?: TipoMensagem }[];
  /** What the back button and a tap outside answer. */
  aoVoltar: T;
};

export type Pedido = Pergunta<unknown> & { id: number; responder: (valor: unknown) => void };

let fila: readonly Pedido[] = [];
let ultimoId = 0;
const ouvintes = new Set<() => void>();

function mudarFila(nova: readonly Pedido[]) {
  fila = nova;
  ouvintes.forEach((ouvinte) => ouvinte());
}

export const filaDialogos = {
  ler: () => fila,
  ouvir(ouvinte: () => void) {
    ouvintes.add(ouvinte);
    return () => {
      ouvintes.delete(ouvinte);
    };
  },
  /** The dialog has gone from the screen: only now does the one who asked go on. */
  concluir(pedido: Pedido, valor: unknown) {
    if (!fila.includes(pedido)) return;
    mudarFila(fila.filter((outro) => outro !== pedido));
    pedido.responder(valor);
  },
};

function perguntar<T>(pergunta: Pergunta<T>): Promise<T> {
  return new Promise((resolver) => {
    const responder = (valor: unknown) => resolver(valor as T);
    mudarFila([...fila, { ...(pergunta as Pergunta<unknown>), id: ++ultimoId, responder }]);
  });
}

const dialogos = {
  /** Any question with several answers. Settles when the dialog has gone. */
  perguntar,

  /** Says how something went. Settles when the dialog has gone. */
  avisar: ({ tipo, titulo, mensagem, textoBotao = 'Ok, entendi', icone }: Feedback): Promise<void> =>
    perguntar<void>({
      tipo,
      icone,
      titulo,
      mensagem,
      opcoes: [{ valor: undefined, texto: textoBotao, tom: tipo }],
      aoVoltar: undefined,
    }),

  /** True only when the user confirms. Settles when the dialog has gone. */
  confirmar: ({
    tipo = 'warning',
    icone,
    titulo,
    mensagem,
    textoConfirmar = 'Confirmar',
    textoCancelar = 'Voltar',
    perigo,
  }: Confirmacao): Promise<boolean> =>
    perguntar<boolean>({
      tipo,
      icone,
      titulo,
      mensagem,
      opcoes: [
        { valor: true, texto: textoConfirmar, tom: perigo ? 'error' : tipo },
        { valor: false, texto: textoCancelar },
      ],
      aoVoltar: false,
    }),
};

/** Dialogs asked for in the middle of an action, one after the other. `CamadaDialogos` shows them. */
export function useDialogos() {
  return dialogos;
}
