import type { Locator, Page, Request } from '@playwright/test';

import { entrar, expect, pausa } from './apoio';
import type { Passo, Tela } from './roteiro';

const PAPEIS = ['button', 'radio', 'checkbox', 'switch', 'tab', 'link'] as const;

/** Taps where a finger would: in the dialog on top, when one is open; on a control rather than on a title. */
async function tocar(page: Page, nome: string | RegExp) {
  const dialogo = page.getByRole('dialog').last();
  const onde = (await dialogo.count()) ? dialogo : page;
  const aVista = (achados: Locator) => achados.filter({ visible: true }).first();
  const controles = PAPEIS.map((papel) => onde.getByRole(papel, { name: nome, exact: true }));
  const controle = aVista(controles.reduce((todos, outros) => todos.or(outros)));
  const texto = aVista(onde.getByText(nome, { exact: true }));
  await controle.or(texto).first().waitFor();
  await ((await controle.count()) ? controle : texto).click();
}

export async function dar(page: Page, passo: Exclude<Passo, { foto: string }>) {
  if (typeof passo === 'string' || passo instanceof RegExp) await tocar(page, passo);
  else await page.getByLabel(passo[0], { exact: true }).first().fill(passo[1]);
}

/** On a busy machine a fade outlasts its time. */
const esmaece = (page: Page) =>
  page.evaluate(async () => {
    const opacidades = () =>
      [...document.querySelectorAll<HTMLElement>('[style*="opacity"]')]
        .map((peca) => peca.style.opacity)
        .join();
    const antes = opacidades();
    for (let quadro = 0; quadro < 3; quadro++) await new Promise(requestAnimationFrame);
    return opacidades() !== antes;
  });

/** Gives a wait until the page asks for nothing, and stands still under the next finger. */
function observar(page: Page) {
  const pendentes = new Set<Request>();
  let pediu = false;
  page.on('request', (pedido) => {
    pediu = true;
    pendentes.add(pedido);
  });
  const fim = (pedido: Request) => pendentes.delete(pedido);
  page.on('requestfinished', fim);
  page.on('requestfailed', fim);
  const parou = async () => {
    pediu = false;
    await pausa(page);
    return !pediu && !pendentes.size && !(await esmaece(page));
  };
  return async () => {
    const limite = Date.now() + 10_000;
    // A page that is being left can't be asked.
    while (!(await parou().catch(() => false)) && Date.now() < limite);
  };
}

/** Opens a screen and goes one of its ways; `ver` looks at each place named on it, and at its end. */
export async function visitar(
  page: Page,
  { quem, rota, espera }: Tela,
  caminho: readonly Passo[],
  ver: (foto: string) => Promise<void>,
) {
  const assentar = observar(page);
  if (quem) await entrar(page, quem, rota);
  else await page.goto(rota);
  await expect(page.getByText(espera).first()).toBeVisible();
  for (const passo of caminho) {
    await assentar();
    if (typeof passo === 'object' && 'foto' in passo) await ver(passo.foto);
    else await dar(page, passo);
  }
  await assentar();
  await ver('');
}
