import { entrar, expect, test } from './apoio';

/** Every screen at phone size, whole pages where they are longer. */
const telas: {
  nome: string;
  quem: 'admin' | 'profissional' | 'parceiro';
  rota: string;
  espera: string | RegExp;
}[] = [
  { nome: 'painel', quem: 'admin', rota: '/admin', espera: 'Painel de Gestão' },
  { nome: 'agenda', quem: 'admin', rota: '/didura', espera: 'Próximos horários' },
  { nome: 'agenda-profissional', quem: 'profissional', rota: '/didura', espera: 'Próximos horários' },
  { nome: 'fichas', quem: 'admin', rota: '/admin-fichas', espera: 'Fichas' },
  { nome: 'seguranca', quem: 'admin', rota: '/admin-seguranca', espera: /segurança/i },
  { nome: 'area-em-construcao', quem: 'admin', rota: '/admin-clientes', espera: 'Esta área está chegando' },
];

for (const { nome, quem, rota, espera } of telas) {
  test(nome, async ({ page }) => {
    await entrar(page, quem, rota);
    await expect(page.getByText(espera).first()).toBeVisible();
    await page.waitForLoadState('networkidle');
    await page.screenshot({ path: `telas/${nome}.png` });
    // The page scrolls inside the window: a tall window shows it whole.
    await page.setViewportSize({ width: 412, height: 4200 });
    await page.screenshot({ path: `telas/${nome}-inteira.png` });
  });
}

for (const [rota, espera] of [
  ['/login', 'Entrar'],
  ['/recuperar-senha', 'Confirmar'],
] as const) {
  test(rota, async ({ page }) => {
    await page.goto(rota);
    await expect(page.getByRole('button', { name: espera, exact: true })).toBeVisible();
    await page.screenshot({ path: `telas${rota}.png` });
  });
}
