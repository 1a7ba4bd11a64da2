/** What is on its way to each form, one thing after another, whichever opening of the modal it comes from. */
function criarFila() {
  const emCurso = new Map<number, Promise<unknown>>();
  /** Settles when nothing is on its way to the form any more; false when the last of it failed. */
  const vazia = (fichaId: number): Promise<boolean> =>
    Promise.resolve(emCurso.get(fichaId)).then(
      () => true,
      () => false,
    );
  return {
    tem: (fichaId: number) => emCurso.has(fichaId),
    vazia,
    naVez<T>(fichaId: number, enviar: () => Promise<T>): Promise<T> {
      const vez = vazia(fichaId).then(enviar);
      emCurso.set(fichaId, vez);
      const limpar = () => {
        if (emCurso.get(fichaId) === vez) emCurso.delete(fichaId);
      };
      vez.then(limpar, limpar);
      return vez;
    },
  };
}

/**
 * A save that outlives its opening still comes before those of the next one, and the next opening reads the form
 * only when it has landed: older answers never replace newer ones.
 */
export const gravacoes = criarFila();

/** Batches of photos take their time, and hold up nothing but the end of the form. */
export const lotesDeFotos = criarFila();
