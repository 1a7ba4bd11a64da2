import type { Locator, Page } from '@playwright/test';

import { entrar, INICIO, servico, test } from './apoio';

const LENTIDAO = 4;
const esperar = (ms: number) => new Promise((pronto) => setTimeout(pronto, ms));

/** Looks up what it needs first, and gives back what is then timed: nothing else may run in the page meanwhile. */
type Passo = (page: Page) => Promise<() => Promise<unknown>>;

const tocar =
  (achar: (page: Page) => Locator): Passo =>
  async (page) => {
    const alvo = achar(page).first();
    await alvo.scrollIntoViewIfNeeded();
    const { x, y, width, height } = (await alvo.boundingBox())!;
    return () => page.touchscreen.tap(x + width / 2, y + height / 2);
  };
const tecla = (name: string | RegExp) =>
  tocar((page) => page.getByRole('button', { name, exact: typeof name === 'string' }));

const digitar =
  (rotulo: string | RegExp): Passo =>
  async (page) => {
    await page.getByLabel(rotulo).last().focus();
    return async () => {
      for (const letra of 'maria') {
        await page.keyboard.press(letra);
        await esperar(200);
      }
    };
  };

const rolar: Passo = async (page) => {
  await page.mouse.move(200, 600);
  return async () => {
    for (let vez = 0; vez < 20; vez++) {
      await page.mouse.wheel(0, 700);
      await esperar(30);
    }
  };
};

const AREAS: Record<string, { rota: string; passos: Record<string, Passo> }> = {
  'clients, 12,000': {
    rota: '/admin-clientes',
    passos: {
      type: digitar(/^Buscar nome/),
      filter: tecla('Recorrentes'),
      order: tecla('Ordenar: Nome'),
      scroll: rolar,
      card: tocar((page) => page.getByText(/^\(11\)/)),
      back: tecla('Fechar'),
    },
  },
  'agenda, 10,000 appointments': {
    rota: '/didura',
    passos: {
      all: tecla('Todos'),
      scroll: rolar,
      filters: tecla('Abrir filtros'),
      type: digitar(/^Buscar/),
      card: tecla('Ver detalhes do agendamento'),
      back: tecla(/^Fechar/),
    },
  },
  'booking, 12,000 clients': {
    rota: '/didura',
    passos: {
      start: tecla('Criar agendamento manual'),
      type: digitar('Buscar cliente'),
      choose: tecla(/^Selecionar /),
    },
  },
  'finance, 3,600 entries': {
    rota: '/admin-financeiro',
    passos: {
      list: tecla(/^Recebido/),
      scroll: rolar,
      filters: tecla(/^Filtros:/),
      type: digitar(/^Buscar/),
    },
  },
  'packages, 12,000 clients': {
    rota: '/admin-pacotes',
    passos: {
      list: tocar((page) => page.getByText('Clientes', { exact: true })),
      type: digitar(/^Nome, telefone/),
      scroll: rolar,
    },
  },
  'campaign, 12,000 clients': {
    rota: '/admin-campanhas',
    passos: {
      create: tecla('Criar campanha'),
      list: tecla(/^Selecionar clientes/),
      all: tecla('Selecionar todos'),
      one: tocar((page) => page.getByRole('checkbox')),
      scroll: rolar,
    },
  },
};

/** Keeps the longest time for which the page didn't answer: a task, or from a tap or key to the frame that shows it. */
function observar(inicio: number) {
  const janela = window as unknown as { espera: number };
  const ver = (opcoes: PerformanceObserverInit & { durationThreshold?: number }) =>
    new PerformanceObserver((lista) => {
      for (const { duration } of lista.getEntries()) janela.espera = Math.max(janela.espera, duration);
    }).observe(opcoes);
  ver({ type: 'longtask' });
  ver({ type: 'event', durationThreshold: 16 });
  // The service's day. The tests' own clock would stand between the app and its frames.
  const Original = Date;
  const diferenca = inicio - Date.now();
  const agora = () => Original.now() + diferenca;
  window.Date = new Proxy(Original, {
    construct: (alvo, partes) => Reflect.construct(alvo, partes.length ? partes : [agora()]),
    get: (alvo, campo) => (campo === 'now' ? agora : Reflect.get(alvo, campo)),
  });
}

for (const [area, { rota, passos }] of Object.entries(AREAS)) {
  test(area, async ({ browser }) => {
    test.setTimeout(180_000);
    servico.plataforma.grande = true;
    const contexto = await browser.newContext();
    const page = await contexto.newPage();
    const cdp = await contexto.newCDPSession(page);
    await page.addInitScript(observar, new Date(INICIO).getTime());
    await entrar(page, 'admin', '/admin-suporte');
    await page.getByText('Encontre o assunto certo').waitFor();

    const esperas: string[] = [];
    async function medir(nome: string, agir: () => Promise<unknown>, descanso: number) {
      await page.evaluate('espera = 0');
      await cdp.send('Emulation.setCPUThrottlingRate', { rate: LENTIDAO });
      await agir();
      await esperar(descanso);
      await cdp.send('Emulation.setCPUThrottlingRate', { rate: 1 });
      esperas.push(`${nome} ${Math.round(Number(await page.evaluate('espera')))}`);
    }
    const abrir = (destino: string) => {
      history.pushState(null, '', destino);
      dispatchEvent(new PopStateEvent('popstate', { state: null }));
    };
    await medir('open', () => page.evaluate(abrir, rota), 6000);
    for (const [nome, passo] of Object.entries(passos)) await medir(nome, await passo(page), 1500);
    await contexto.close();
    process.stdout.write(`\nmedida\t${area}: longest wait, 4x slower\t${esperas.join(', ')} ms\n`);
  });
}
