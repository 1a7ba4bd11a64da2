/** How far apart the rows of the gallery stand. */
export const PASSO = 76;
/** A drag shorter than this was a slip of the finger. */
const MINIMO = 24;

/** The place that a photo takes when it is let go after a drag of `dy` points. */
export function destinoDoArrasto(dy: number, indice: number, total: number): number {
  if (Math.abs(dy) < MINIMO || total < 2) return indice;
  const passos = Math.max(1, Math.round(Math.abs(dy) / PASSO));
  return Math.min(total - 1, Math.max(0, indice + Math.sign(dy) * passos));
}

/** How far a row makes room while another is dragged from one place to the next. */
export function desvio(indice: number, de: number, para: number): number {
  if (indice > de && indice <= para) return -PASSO;
  return indice < de && indice >= para ? PASSO : 0;
}
