import type { Confirmacao } from './DialogoConfirmacao';
import type { Feedback } from './ModalFeedback';
import type { NomeIcone } from '../Icone';
import type { TipoMensagem } from '../tema';
import { mostrarToast, tirarToast } from '../base/toasts';

type Pergunta<T> = {
  titulo: string;
  sobretitulo?: string;
  mensagem?: string;
  tipo?: TipoMensagem;
  icone?: NomeIcone;
  /** Top to bottom; the way back last. Without a tone: white with a line. */
  opcoes: readonly { valor: T; texto: string; tom?: TipoMensagem; icone?: NomeIcone }[];
  /** What the back button and a tap outside answer. */
  aoVoltar: T;
  /** Answers `aoVoltar` by itself after these milliseconds, or as soon as something newer is to be shown. */
  duracao?: number;
};

export type Pedido = Pergunta<unknown> & {
  id: number;
  responder: (valor: unknown) => void;
  fim: Promise<unknown>;
  pedidoEm: number;
  /** Something newer wants its place, or it is no longer so. */
  cedeu?: boolean;
};

let fila: readonly Pedido[] = [];
let ultimoId = 0;
let idMostrado = 0;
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
  mostrou({ id }: Pedido) {
    idMostrado = id;
  },
  /** The dialog has gone from the screen: only now does the one who asked go on. */
  concluir({ id, responder }: Pedido, valor: unknown) {
    if (!fila.some((pedido) => pedido.id === id)) return;
    mudarFila(fila.filter((pedido) => pedido.id !== id));
    responder(valor);
  },
};

/** What closes by itself makes room: the one on show at once; a waiting one is left out, unless it tells a failure. */
function darLugar(novo: Pergunta<unknown>) {
  const dispensado = ({ id, duracao, tipo }: Pedido) =>
    id !== idMostrado && duracao && novo.duracao && tipo !== 'error';
  const dispensados = fila.filter(dispensado);
  fila = fila
    .filter((pedido) => !dispensado(pedido))
    .map((pedido) => (pedido.id === idMostrado && pedido.duracao ? { ...pedido, cedeu: true } : pedido));
  dispensados.forEach((pedido) => pedido.responder(pedido.aoVoltar));
}

/** The same, open or waiting already. */
const repetido = ({ titulo, mensagem, tipo }: Pergunta<unknown>) =>
  fila.find((pedido) => pedido.titulo === titulo && pedido.mensagem === mensagem && pedido.tipo === tipo);

/** Two taps in a row have one thing to say. */
const TOQUE_DUPLO = 500;

function perguntar<T>(feita: Pergunta<T>): Promise<T> {
  const pergunta = feita as Pergunta<unknown>;
  // Whoever asked first gets the answer.
  if (pergunta.opcoes.length > 1 && repetido(pergunta)) return Promise.resolve(feita.aoVoltar);
  let responder!: (valor: unknown) => void;
  const fim = new Promise<unknown>((resolver) => (responder = resolver));
  darLugar(pergunta);
  mudarFila([...fila, { ...pergunta, id: ++ultimoId, responder, fim, pedidoEm: performance.now() }]);
  return fim as Promise<T>;
}

/** Opened from anywhere, above whatever is open, one after the other. `CamadaDialogos` shows them. */
export const dialogos = {
  /** Any question with several answers. Settles when the dialog has gone. */
  perguntar,

  /** Says how something went. Settles when the dialog has gone. */
  avisar: ({ textoBotao = 'Ok, entendi', ...feedback }: Feedback): Promise<void> => {
    const aviso: Pergunta<void> = {
      ...feedback,
      opcoes: [{ valor: undefined, texto: textoBotao, tom: feedback.tipo }],
      aoVoltar: undefined,
    };
    const dito = repetido(aviso);
    const recente = dito && performance.now() - dito.pedidoEm < TOQUE_DUPLO;
    return recente ? (dito.fim as Promise<void>) : perguntar(aviso);
  },

  /** True only when the user confirms. Settles when the dialog has gone. */
  confirmar: ({
    exclui,
    perigo = exclui,
    tipo = exclui ? 'error' : 'warning',
    icone = exclui ? 'trash-outline' : undefined,
    titulo,
    mensagem,
    textoConfirmar = exclui ? 'Excluir' : 'Confirmar',
    textoCancelar = 'Voltar',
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

  /** Settles when nothing that only tells something is open any more. Questions aren't waited for. */
  async avisosLidos(): Promise<void> {
    const aviso = fila.find(({ opcoes }) => opcoes.length === 1);
    if (!aviso) return;
    await aviso.fim;
    return dialogos.avisosLidos();
  },

  /** Takes back what `avisar` gave, read or not: it is no longer so. */
  retirar(dito: unknown) {
    const pedido = fila.find(({ fim }) => fim === dito);
    if (pedido?.id === idMostrado) mudarFila(fila.map((p) => (p === pedido ? { ...p, cedeu: true } : p)));
    else if (pedido) filaDialogos.concluir(pedido, pedido.aoVoltar);
  },

  /** A line that comes and goes by itself, above whatever is open. A newer one takes its place. */
  toast: mostrarToast,

  /** Closes everything at once and answers what was asked with its way back. For the end of a session. */
  limpar() {
    const pendentes = fila;
    mudarFila([]);
    tirarToast();
    pendentes.forEach((pedido) => pedido.responder(pedido.aoVoltar));
  },
};

/** Milliseconds that a letter takes to be read. */
const LEITURA = 60;

/** A screen's way to say how things went, where its messages close by themselves: a long one once it can be read. */
export const feedbackBreve =
  ({ duracao, duracaoErro }: { duracao: number; duracaoErro: number }) =>
  (tipo: TipoMensagem, titulo: string, mensagem?: string) => {
    const leitura = (mensagem ?? '').length * LEITURA;
    const daTela = tipo === 'error' ? duracaoErro : duracao;
    return dialogos.avisar({ tipo, titulo, mensagem, duracao: Math.max(daTela, leitura) });
  };
