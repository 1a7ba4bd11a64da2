import { PASTA_TELAS } from '../scripts/comum';
import { test } from './apoio';
import { visitar } from './caminhar';
import { TELAS } from './roteiro';

/** Every screen at phone size and whole, and everything that its walks open. */
for (const tela of TELAS) {
  test(tela.nome, async ({ page }) => {
    await visitar(page, tela, [], async () => {
      await page.screenshot({ path: `${PASTA_TELAS}/${tela.nome}.png` });
      // The page scrolls inside the window: a tall window shows it whole.
      await page.setViewportSize({ width: page.viewportSize()!.width, height: 4200 });
      await page.screenshot({ path: `${PASTA_TELAS}/${tela.nome}-inteira.png` });
    });
  });
  for (const [nome, caminho] of Object.entries(tela.caminhos ?? {})) {
    test(`${tela.nome}, ${nome}`, async ({ page }) => {
      await visitar(page, tela, caminho, async (foto) => {
        const partes = [tela.nome, nome, foto].filter(Boolean);
        await page.screenshot({ path: `${PASTA_TELAS}/${partes.join('-')}.png` });
      });
    });
  }
}
