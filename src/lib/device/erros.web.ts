import type { CapturaDeErros } from './erros';

export type { CapturaDeErros } from './erros';

export function instalarCaptura({ aoErro, aoRejeitar }: CapturaDeErros): void {
  window.addEventListener('error', (evento) => aoErro(evento.error ?? evento.message, false));
  window.addEventListener('unhandledrejection', (evento) => aoRejeitar(evento.reason));
}
