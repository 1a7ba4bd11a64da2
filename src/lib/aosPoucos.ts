/** Milliseconds of work at a time: half a frame. */
const MOMENTO = 8;

/** Goes through a long list a moment at a time, so that taps, typing and scrolling get their turn between. */
export async function aosPoucos<T>(lista: readonly T[], fazer: (item: T) => void): Promise<void> {
  let fim = Date.now() + MOMENTO;
  for (const item of lista) {
    if (Date.now() > fim) {
      await new Promise((pronto) => setTimeout(pronto, 0));
      fim = Date.now() + MOMENTO;
    }
    fazer(item);
  }
}
