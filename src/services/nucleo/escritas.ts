/** The calls that may change something on the service: whether any is under way, and when the last one ended. */

let emCurso = 0;
let ultima = 0;
let esperando: ((em: number) => void)[] = [];

export function comecarEscrita() {
  emCurso += 1;
}

/** It was answered, refused or lost: the service may have done it in any case. */
export function terminarEscrita() {
  emCurso -= 1;
  ultima = Date.now();
  if (emCurso) return;
  const avisados = esperando;
  esperando = [];
  for (const avisar of avisados) avisar(ultima);
}

/** Whether one has ended since then, or still goes on. */
export const houveEscrita = (desde: number): boolean => emCurso > 0 || ultima > desde;

/** When the last one ended, once none is under way. */
export const ultimaEscrita = (): Promise<number> =>
  emCurso ? new Promise((avisar) => esperando.push(avisar)) : Promise.resolve(ultima);
