import { router, type Href } from 'expo-router';

/** Milliseconds within which a second tap belongs to the first. */
const TOQUE_DUPLO = 350;
let voltouEm = -Infinity;

/** Back to the screen before; where there is none (a link opened this one), to the given route. Once for a double tap. */
export function voltarOu(rota: Href): void {
  // Not the phone's own time, which can be set back.
  const agora = performance.now();
  const repetida = agora - voltouEm < TOQUE_DUPLO;
  voltouEm = agora;
  if (repetida) return;
  if (router.canGoBack()) router.back();
  else router.replace(rota);
}

/** Leaves every open screen behind and begins anew on the given route. */
export function recomecarEm(rota: Href): void {
  if (router.canDismiss()) router.dismissAll();
  router.replace(rota);
}
