import { expect, test as base, type Page } from '@playwright/test';

import { USUARIOS } from '../local-service/plataforma/usuarios';
import { iniciarServico, type Ajuste, type ServicoLocal } from '../local-service/servidor';
import { PASTA_WEB, PORTA_TESTE } from '../scripts/comum';
import { servirWeb } from '../scripts/servirWeb';

/** One for each kind of user. */
export const LOGINS = USUARIOS;

/** The moment at which every journey begins, on the phone and on the service. */
export const INICIO = '2026-03-18T10:07:00-03:00';

let local: ServicoLocal;

export const servico = {
  get url() {
    return local.url;
  },
  /** The data that it holds. */
  get plataforma() {
    return local.plataforma;
  },
  /** Back to the sample data, at the moment at which journeys begin. */
  reiniciar: () => {
    const [inicio, comeco] = [new Date(INICIO).getTime(), Date.now()];
    local.reiniciar(() => new Date(inicio + Date.now() - comeco));
  },
  /** Delays, fails or replaces the next replies of a path. */
  ajustar: async (ajuste: Ajuste) => local.ajustar(ajuste),
  /** Holds the next replies of a path back until the function that it returns is called. */
  segurar: (ajuste: Ajuste) => local.segurar(ajuste),
  /** The requests that the service got since the journey began. */
  pedidos: async (caminho = '', metodo?: string) =>
    local.pedidos.filter((p) => p.caminho.includes(caminho) && (!metodo || p.metodo === metodo)),
};

/** At the journey's hour, from the first moment. */
async function preparar(page: Page) {
  await page.clock.install({ time: INICIO });
  await page.addInitScript(() => {
    // A closed dialog gives the focus back. Only a browser would scroll for it, and move what is being tapped.
    const { focus } = HTMLElement.prototype;
    HTMLElement.prototype.focus = function () {
      focus.call(this, { preventScroll: true });
    };
    // Where something above changes, a browser keeps in place what its user looks at. A phone doesn't.
    const folha = new CSSStyleSheet();
    folha.replaceSync('* { overflow-anchor: none }');
    document.adoptedStyleSheets.push(folha);
    // A page that scrolls slowly on a busy machine loses the tap that comes meanwhile.
    const { scrollTo } = Element.prototype;
    Object.assign(Element.prototype, {
      scroll(lugar: ScrollToOptions) {
        Reflect.apply(scrollTo, this, [{ ...lugar, behavior: 'instant' }]);
      },
    });
  });
  const texto = process.env.TEXTO;
  if (texto) await page.addInitScript((vezes) => localStorage.setItem('texto', vezes), texto);
}

/**
 * Every journey starts on sample data, on the same day and hour. Journeys run side by side: each worker has
 * a service and a page server of its own, on free ports, and its browser finds that service at the address
 * that the bundle was built for.
 */
export const test = base.extend<{ inicio: void; outroTelefone: Page }, { enderecoWeb: string }>({
  enderecoWeb: [
    // eslint-disable-next-line no-empty-pattern -- the runner wants a pattern here
    async ({}, usar) => {
      local = await iniciarServico();
      const web = await servirWeb(PASTA_WEB);
      await usar(web.url);
      web.fechar();
      await local.fechar();
    },
    { scope: 'worker' },
  ],
  launchOptions: [
    async ({ launchOptions, enderecoWeb: _ }, usar) => {
      const mapa = `MAP localhost:${PORTA_TESTE} localhost:${new URL(local.url).port}`;
      await usar({ ...launchOptions, args: [...launchOptions.args!, `--host-resolver-rules=${mapa}`] });
    },
    { scope: 'worker' },
  ],
  baseURL: ({ enderecoWeb }, usar) => usar(enderecoWeb),
  inicio: [
    async ({ page }, usar) => {
      servico.reiniciar();
      await preparar(page);
      await usar();
    },
    { auto: true },
  ],
  /** Somebody else's, with a session of its own. */
  outroTelefone: async ({ browser }, usar) => {
    const contexto = await browser.newContext();
    const pagina = await contexto.newPage();
    await preparar(pagina);
    await usar(pagina);
    await contexto.close();
  },
});

/** Signs in through the service and opens a route with that session, past the login screen. */
export async function entrar(page: Page, quem: keyof typeof LOGINS, rota = '/') {
  const resposta = await fetch(`${local.url}/mobile-auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(LOGINS[quem]),
  });
  const { token, usuario, perfil, parceiro, empresa } = await resposta.json();
  const sessao = JSON.stringify({ slug: empresa?.slug ?? null, token, usuario, perfil, parceiro });
  await page.addInitScript((texto) => {
    if (!sessionStorage.getItem('entrou'))
      localStorage.setItem('duzava-seguro:@didura_profissional_mobile_jwt', texto);
    sessionStorage.setItem('entrou', '1');
  }, sessao);
  await page.goto(rota);
}

/**
 * Until nothing has come or gone for as long as a finger takes to its next key: what has just come to another key's place
 * takes a quicker tap for one that was meant for that key, and does nothing.
 */
export const pausa = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((pronto) => {
        let prazo = setTimeout(pronto, 500);
        const contarDeNovo = () => {
          clearTimeout(prazo);
          prazo = setTimeout(pronto, 500);
        };
        new MutationObserver(contarDeNovo).observe(document, { childList: true, subtree: true });
      }),
  );

const ENTENDI = /^(Ok, e|E)ntendi$/;

/**
 * Closes a message, and waits until it has gone: while it leaves it still holds its text, and covers what is below.
 * One that closes by itself may be gone before the tap on a busy machine.
 */
export async function entendi(page: Page, { porSi = false } = {}) {
  const tecla = page.getByRole('button', { name: ENTENDI });
  if (!porSi) await tecla.waitFor();
  // Again, where it came under the finger too quickly.
  await expect(async () => {
    if (await tecla.count()) await tecla.click({ timeout: 5000 }).catch(() => {});
    await expect(tecla).toHaveCount(0, { timeout: 1000 });
  }).toPass({ timeout: 15_000 });
}

export { expect };
