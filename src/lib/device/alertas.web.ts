/*
 * Shows the alert as a dialog in the page and calls aoTocar of the button at the position the
 * dialog resolves to.
 */
import type { BotaoAlerta } from './alertas';
import { abrirDialogo } from './dialogoNavegador';

export type { BotaoAlerta } from './alertas';

export function alertar(titulo: string, mensagem?: string, botoes: BotaoAlerta[] = [{ texto: 'OK' }]): void {
  // This is -1 without a "cancelar" button, a position that holds no button and so calls nothing.
  const cancelar = botoes.findIndex((botao) => botao.estilo === 'cancelar');
  void abrirDialogo({
    papel: 'alertdialog',
    titulo,
    mensagem,
    botoes: botoes.map((botao) => botao.texto),
    aoEscapar: botoes.length === 1 ? 0 : cancelar,
  }).then((escolhido) => botoes[escolhido]?.aoTocar?.());
}
