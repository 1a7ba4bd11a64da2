import type { Route } from '@playwright/test';

import { PORTA_TESTE } from '../scripts/comum';
import { entrar, test } from './apoio';

/** What only a screen's own lists can show. */
const TELAS: Record<string, [rota: string, registro: string | RegExp]> = {
  panel: ['/admin', /1\.735,90$/],
  agenda: ['/didura', 'Mariana Alves'],
  clients: ['/admin-clientes', 'Helena Prates'],
  services: ['/admin-servicos', 'Corte feminino'],
  team: ['/admin-profissionais', 'Rafael Lima'],
  products: ['/admin-produtos', /^Shampoo/],
  packages: ['/admin-pacotes', 'Escova da semana'],
  finance: ['/admin-financeiro', 'Sua empresa em movimento'],
  coupons: ['/admin-cupons', /^BEMVIND/],
  'waiting list': ['/admin-lista-espera', 'Clara Menezes'],
  campaigns: ['/admin-campanhas', 'Oportunidades agora'],
  forms: ['/admin-fichas', 'Avaliação para Mechas'],
};

test('the round trips from opening a screen to its lists', async ({ page }) => {
  test.setTimeout(180_000);
  await entrar(page, 'admin', '/admin-suporte');
  await page.getByText('Encontre o assunto certo').waitFor();

  // Everything asked for waits, and is let through together: how busy the machine is doesn't count.
  let presos: Route[] = [];
  await page.route(`http://localhost:${PORTA_TESTE}/**`, (rota) => void presos.push(rota));
  const medidas: string[] = [];
  for (const [tela, [rota, registro]] of Object.entries(TELAS)) {
    await page.evaluate((destino) => {
      history.pushState(null, '', destino);
      dispatchEvent(new PopStateEvent('popstate', { state: null }));
    }, rota);
    const lista = page.getByText(registro).filter({ visible: true }).first();
    let idas = 0;
    for (let vez = 0; vez < 4 && !(await lista.isVisible()); vez++) {
      await page.waitForTimeout(500);
      const estes = presos;
      presos = [];
      if (estes.length) idas++;
      await Promise.all(estes.map((pedido) => pedido.continue()));
      await lista.waitFor({ timeout: 2500 }).catch(() => undefined);
    }
    medidas.push(`${tela} ${(await lista.isVisible()) ? idas : 'never'}`);
  }
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  process.stdout.write(`\nmedida\tround trips until a screen's lists stand\t${medidas.join(', ')}\n`);
});
