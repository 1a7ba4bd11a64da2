import { ErroApi } from './moduloApi';

/**
 * A creation whose reply may get lost after the server has done it: then the records tell, so that nothing is
 * registered twice. Undefined where they tell that it was done.
 */
export async function enviarUmaVez<R>(
  enviar: () => Promise<R>,
  jaFeito: () => Promise<boolean>,
): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    const semResposta = falha instanceof ErroApi && !falha.status;
    if (semResposta && (await jaFeito().catch(() => false))) return undefined;
    throw falha;
  }
}
