import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect, test } from './apoio';
import { visitar } from './caminhar';
import { TELAS } from './roteiro';

// The failure's text tells enough: no recording, which takes time on every screen.
test.use({ trace: 'off' });

/** What would hinder somebody on the screen, or in the dialog on top of it. */
async function conferir(page: Page, deNovo = false): Promise<string[]> {
  const emCima = page.locator('body, [role=dialog]').last();
  await emCima.evaluate((dono) => {
    document.querySelector('[data-em-cima]')?.removeAttribute('data-em-cima');
    dono.setAttribute('data-em-cima', '');
  });
  const axe = new AxeBuilder({ page }).include('[data-em-cima]').options({ resultTypes: ['violations'] });
  const olhado = await axe.analyze().catch(async (falha: unknown) => {
    if (await page.locator('[data-em-cima]').count()) throw falha;
    return null;
  });
  // A message that closes by itself has left meanwhile: what it lay over is on top now.
  if (!olhado) return conferir(page, deNovo);
  const graves = olhado.violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  const falhas = [
    ...graves.flatMap(({ id, help, nodes }) =>
      nodes.map(({ html }) => `${id} (${help}): ${html.slice(0, 300)}`),
    ),
    ...(await emCima.evaluate(rotulosAlheios)),
  ];
  if (!falhas.length || deNovo) return falhas;
  // A message that leaves just then is too pale for a moment.
  await page.waitForTimeout(300);
  return conferir(page, true);
}

/** Controls whose label has no word of what is written on them: whoever speaks to the phone says what he reads. */
function rotulosAlheios(dono: Element) {
  const palavras = (texto: string) =>
    texto
      .toLowerCase()
      .split(/[^\p{L}\p{N}]+/u)
      .filter((palavra) => palavra.length > 2);
  const controles = 'button, a, [role=radio], [role=checkbox], [role=switch], [role=tab]';
  return [...dono.querySelectorAll<HTMLElement>(controles)].flatMap((controle) => {
    // A page that waits behind another is there for nobody.
    if (!controle.checkVisibility({ visibilityProperty: true })) return [];
    const rotulo = controle.getAttribute('aria-label') ?? '';
    const escritas = palavras(controle.innerText);
    // "Seg" stands for "segunda-feira".
    const diz = palavras(rotulo).some((dita) => escritas.some((escrita) => dita.startsWith(escrita)));
    return !rotulo || !escritas.length || diz ? [] : [`label: "${rotulo}" on "${escritas.join(' ')}"`];
  });
}

for (const tela of TELAS) {
  for (const [nome, caminho] of Object.entries({ '': [], ...tela.caminhos })) {
    test(`accessibility: ${tela.nome} ${nome}`.trim(), async ({ page }) => {
      const falhas: string[] = [];
      await visitar(page, tela, caminho, async (foto) => {
        falhas.push(...(await conferir(page)).map((falha) => `${foto} ${falha}`.trim()));
      });
      expect(falhas).toEqual([]);
    });
  }
}
