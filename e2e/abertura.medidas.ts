/*
 * Opens the app several times in a slowed browser, each time in a new context so that no cache or
 * session carries over, and prints the median time until the login key can be pressed.
 */
import { test } from './apoio';

const VEZES = 7;

test('from opening the app to the usable login form, with the processor slowed four times', async ({
  browser,
}) => {
  const tempos: number[] = [];
  for (let vez = 0; vez < VEZES; vez++) {
    const contexto = await browser.newContext();
    const page = await contexto.newPage();
    const cdp = await contexto.newCDPSession(page);
    await cdp.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const inicio = Date.now();
    await page.goto('/', { waitUntil: 'commit' });
    // Watches every frame, where an `expect` would look again only after up to a second.
    await page.getByRole('button', { name: 'Entrar', exact: true, disabled: false }).waitFor();
    tempos.push(Date.now() - inicio);
    await contexto.close();
  }
  // Seven runs give index Math.floor(3.5) = 3, the fourth shortest time, so a single slow run
  // doesn't shift the result.
  const mediana = tempos.sort((a, b) => a - b)[Math.floor(VEZES / 2)];
  process.stdout.write(`\nmedida\topening the app to the usable login form, 4x slower\t${mediana} ms\n`);
});
