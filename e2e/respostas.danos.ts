import { SourceMap } from 'node:module';

import type { Browser, Page, Route } from '@playwright/test';

import { entrar, INICIO, servico, test } from './apoio';
import { dar } from './caminhar';
import { estragar, sortePara, um } from './estragos';
import { TELAS, type Passo, type Tela } from './roteiro';

/**
 * Opens the screens over and over while most replies come damaged, goes their ways as far as these lead, and
 * tells what crashed, where, and by which field. The same seed damages the same fields.
 */
const MINUTOS = Number(process.env.MINUTOS ?? 10);
const SEMENTE = process.env.SEMENTE ?? '1';
const TELA = process.env.TELA ?? '';
const telas = TELAS.filter(({ nome }) => nome.includes(TELA));

const FALHA = 'Algo deu errado nesta tela';
const OCUPADO = '[role=progressbar][aria-label^=Carregando], [aria-busy=true]';
/** What engines and proxies say, and nobody at a counter can read. */
const CRU =
  /[^\n]*(Cannot (read|convert|destructure)|is not (a function|iterable|defined)|Unexpected (token|end)|Invalid time value|Network Error|Bad Gateway|\[object Object\]|\bNaN\b|\bundefined\b)[^\n]*/;

interface Queda {
  /** The same for the same fault. */
  id: string;
  texto: string;
}

interface Abertura {
  queda: Queda | null;
  /** What was damaged, by reply. */
  danos: Map<string, string[]>;
  passos: string[];
}

const mapas = new Map<string, Promise<SourceMap | null>>();

/** The stack's first line in the app's own source. */
async function linhaPropria(pilha: string): Promise<string> {
  for (const [, url = '', linha, coluna] of pilha.matchAll(/(http[^\s()]+\.js[^\s():]*):(\d+):(\d+)/g)) {
    if (!mapas.has(url)) {
      const ler = async () => new SourceMap(await (await fetch(`${url}.map`)).json());
      mapas.set(
        url,
        ler().catch(() => null),
      );
    }
    const achada = (await mapas.get(url))?.findEntry(Number(linha) - 1, Number(coluna) - 1);
    if (!achada || !('originalSource' in achada)) continue;
    const [, arquivo] = /(?:^|\/)(src\/.+)/.exec(achada.originalSource) ?? [];
    if (arquivo) return `${arquivo}:${achada.originalLine + 1}`;
  }
  return '';
}

async function descrever(tipo: string, erro: string): Promise<Queda> {
  const [mensagem = ''] = erro.split('\n');
  const linha = await linhaPropria(erro);
  return { id: linha || `${tipo} ${mensagem}`, texto: `${tipo}: ${mensagem.slice(0, 200)}\n  ${linha}` };
}

/** What a look at the page tells, after a while for what is still loading. */
async function olhar(
  page: Page,
  queixas: { registrada: string },
  pendentes: () => number,
): Promise<Queda | null> {
  // Looks in a row with nothing on its way.
  let parada = 0;
  for (let vez = 0; ; vez++) {
    // Longer than a tap: a busy machine may take a while to draw a page.
    const texto = await page.locator('body').innerText({ timeout: 20_000 });
    const cru = CRU.exec(texto)?.[0];
    if (texto.includes(FALHA)) return descrever('crashed', queixas.registrada);
    if (cru) return descrever('unreadable text', cru.trim());
    const ocupada = (await page.locator(OCUPADO).count()) > 0;
    const vazia = !texto.trim() && !(await page.locator('input').count());
    if (!ocupada && !vazia) return null;
    // A page that still waits for its code or its answers, or draws them, isn't blank, however slow the machine.
    parada = pendentes() ? 0 : parada + 1;
    if (parada >= 14 || vez >= 120)
      return descrever(vazia ? 'blank page' : 'endless wait', queixas.registrada);
    await page.waitForTimeout(500);
  }
}

/** A page that is opened again and again, and what it complained about since the last time. */
async function novaPagina(browser: Browser) {
  const page = await (await browser.newContext()).newPage();
  const queixas = { solta: '', registrada: '' };
  page.setDefaultTimeout(1500);
  page.setDefaultNavigationTimeout(20_000);
  page.on('pageerror', (falha) => (queixas.solta ||= falha.stack ?? String(falha)));
  page.on('console', (m) => {
    if (m.type() === 'error' && /\n\s+at /.test(m.text())) queixas.registrada = m.text();
  });
  await page.clock.install({ time: INICIO });
  return { page, queixas };
}
type Pagina = Awaited<ReturnType<typeof novaPagina>>;

/** Damages the replies from here on. `apenas` limits it to some while a crash is traced. */
async function danificar(page: Page, semente: string, apenas?: readonly string[]) {
  const danos = new Map<string, string[]>();
  const vezes = new Map<string, number>();
  const dose = um([0.15, 0.4, 0.8], sortePara(semente));
  let pendentes = 0;
  let ultimo = Date.now();

  async function responder(rota: Route) {
    const pedido = rota.request();
    const { pathname, search } = new URL(pedido.url());
    const resposta = await rota.fetch({ url: servico.url + pathname + search });
    const texto = await resposta.text();
    const onde = `${pedido.method()} ${pathname}`;
    const vez = (vezes.get(onde) ?? 0) + 1;
    vezes.set(onde, vez);
    const id = `${onde} #${vez}`;
    const sorte = sortePara(`${semente}|${id}`);
    // Whoever isn't let in sees no more than the login.
    const chance = pathname.endsWith('/me') ? dose / 8 : dose;
    const json = resposta.headers()['content-type']?.includes('json');
    if (!json || sorte() > chance || (apenas && !apenas.includes(id))) {
      return rota.fulfill({ response: resposta, body: texto });
    }
    const { status, corpo, feitos } = estragar(resposta.status(), texto, sorte);
    danos.set(id, feitos);
    const { 'content-length': _, ...headers } = resposta.headers();
    return rota.fulfill({ status, headers, body: corpo });
  }

  await page.unrouteAll();
  await page.route(/^http:\/\/localhost:/, async (rota) => {
    const pedido = rota.request();
    pendentes++;
    if (['fetch', 'xhr'].includes(pedido.resourceType())) {
      await responder(rota).catch(() => rota.abort().catch(() => undefined));
    } else {
      await rota.continue().catch(() => undefined);
      const resposta = await pedido.response().catch(() => null);
      await resposta?.finished().catch(() => undefined);
    }
    pendentes--;
    ultimo = Date.now();
  });
  const assentar = async () => {
    const limite = Date.now() + 3000;
    do await page.waitForTimeout(60);
    while (Date.now() < limite && (pendentes || Date.now() - ultimo < 120));
  };
  return { danos, assentar, pendentes: () => pendentes };
}

/** One opening of a screen with one of its ways, as far as it leads. */
async function abrir(
  { page, queixas }: Pagina,
  tela: Tela,
  caminho: readonly Passo[],
  semente: string,
  apenas?: readonly string[],
): Promise<Abertura> {
  servico.reiniciar();
  const { danos, assentar, pendentes } = await danificar(page, semente, apenas);
  // The page before may have signed out, or kept something.
  if (page.url().startsWith('http'))
    await page.evaluate(() => [sessionStorage.clear(), localStorage.clear()]);
  Object.assign(queixas, { solta: '', registrada: '' });
  if (tela.quem) await entrar(page, tela.quem, tela.rota);
  else await page.goto(tela.rota);
  await assentar();
  const passos: string[] = [];
  for (const passo of caminho) {
    if (typeof passo === 'object' && 'foto' in passo) continue;
    try {
      await dar(page, passo);
    } catch {
      break;
    }
    passos.push(String(passo));
    await assentar();
  }
  const queda = await (queixas.solta
    ? descrever('uncaught', queixas.solta)
    : olhar(page, queixas, pendentes));
  return { queda, danos, passos };
}

/** Halves the damaged replies for as long as the same crash comes back; gives those that it takes. */
async function rastrear(repetir: (apenas: string[]) => Promise<Abertura>, { queda, danos }: Abertura) {
  const volta = async (ids: string[]) => (await repetir(ids)).queda?.id === queda?.id;
  if (await volta([])) return ['without any damage'];
  let restam = [...danos.keys()];
  while (restam.length > 1) {
    const meio = Math.ceil(restam.length / 2);
    const [antes, depois] = [restam.slice(0, meio), restam.slice(meio)];
    if (await volta(antes)) restam = antes;
    else if (await volta(depois)) restam = depois;
    else break;
  }
  return restam.flatMap((id) => (danos.get(id) ?? []).map((feito) => `${id}: ${feito}`));
}

for (const tela of telas) {
  test(tela.nome, async ({ browser }, { config }) => {
    const duracao = (MINUTOS * 60_000 * Math.min(config.workers, telas.length)) / telas.length;
    test.setTimeout(duracao + 180_000);
    const fim = Date.now() + duracao;
    const caminhos = [[], ...Object.values(tela.caminhos ?? {})];
    const quedas = new Map<string, string>();
    let respostas = 0;
    let aberturas = 0;
    let pagina = await novaPagina(browser);
    for (; Date.now() < fim; aberturas++) {
      const semente = `${SEMENTE}|${tela.nome}|${aberturas}`;
      const caminho = caminhos[aberturas % caminhos.length] ?? [];
      const repetir = (apenas?: string[]) => abrir(pagina, tela, caminho, semente, apenas);
      if (aberturas % 20 === 19) {
        await pagina.page.context().close();
        pagina = await novaPagina(browser);
      }
      const abertura = await repetir();
      respostas += abertura.danos.size;
      const { queda, passos } = abertura;
      if (!queda || quedas.has(queda.id)) continue;
      const culpados = await rastrear(repetir, abertura);
      quedas.set(queda.id, [queda.texto, `taps: ${passos.join(' > ') || 'none'}`, ...culpados].join('\n  '));
    }
    console.log(`${tela.nome}: ${aberturas} openings, ${respostas} damaged replies, ${quedas.size} faults`);
    if (quedas.size) throw new Error([...quedas.values()].join('\n\n'));
  });
}
