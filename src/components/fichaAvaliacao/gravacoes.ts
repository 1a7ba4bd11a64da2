/**
 * The saves of each form, one after another. A save that outlives its opening still comes before those of the
 * next one, and the next opening reads the form only when it has landed: older answers never replace newer ones.
 */
const emCurso = new Map<number, Promise<unknown>>();

export function gravarNaVez<T>(fichaId: number, gravar: () => Promise<T>): Promise<T> {
  const vez = gravacoesPendentes(fichaId).then(gravar);
  emCurso.set(fichaId, vez);
  const limpar = () => {
    if (emCurso.get(fichaId) === vez) emCurso.delete(fichaId);
  };
  vez.then(limpar, limpar);
  return vez;
}

/** Settles when the form's saves have ended, well or badly. */
export async function gravacoesPendentes(fichaId: number): Promise<void> {
  await emCurso.get(fichaId)?.catch(() => undefined);
}
