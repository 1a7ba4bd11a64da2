import { router, type Href } from 'expo-router';

/** Back to the screen before; where there is none (a link opened this one), to the given route. */
export function voltarOu(rota: Href): void {
  if (router.canGoBack()) router.back();
  else router.replace(rota);
}

/** Leaves every open screen behind and begins anew on the given route. */
export function recomecarEm(rota: Href): void {
  if (router.canDismiss()) router.dismissAll();
  router.replace(rota);
}
