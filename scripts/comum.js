const { spawn, spawnSync } = require('node:child_process');
const { existsSync, readFileSync, statSync } = require('node:fs');
const { homedir } = require('node:os');
const path = require('node:path');

const RAIZ = path.join(__dirname, '..');

/** Keeps the Expo commands off the network, and everything in the users' world. */
const AMBIENTE = {
  ...process.env,
  TZ: 'America/Sao_Paulo',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  NO_COLOR: '1',
};

/** An older Node.js would install for a minute and then fail with another cause. */
function conferirNode() {
  const { engines } = JSON.parse(readFileSync(path.join(RAIZ, 'package.json'), 'utf8'));
  const minima = engines.node.replace('>=', '');
  const [maior, menor] = minima.split('.').map(Number);
  const [esta, destaMenor] = process.versions.node.split('.').map(Number);
  if (esta > maior || (esta === maior && destaMenor >= menor)) return;
  console.error(`Node.js ${minima} or newer is needed. This is ${process.version}.`);
  process.exit(1);
}

/** Installs the packages when they are missing or older than the lock file. */
function instalarPacotes() {
  conferirNode();
  const marca = path.join(RAIZ, 'node_modules', '.package-lock.json');
  const trava = path.join(RAIZ, 'package-lock.json');
  if (existsSync(marca) && statSync(marca).mtimeMs >= statSync(trava).mtimeMs) return;
  console.log('Installing packages…');
  // By the shell: on Windows npm is a script of its own kind.
  const { status } = spawnSync('npm ci --no-audit --no-fund', { cwd: RAIZ, stdio: 'inherit', shell: true });
  if (status !== 0) {
    console.error('The packages could not be installed (see above).');
    process.exit(1);
  }
}

/** Where each system puts browsers that Playwright can drive. */
function lugaresDoNavegador() {
  const { env } = process;
  const combinar = (pastas, nomes) =>
    nomes.flatMap((nome) => pastas.filter(Boolean).map((pasta) => path.join(pasta, nome)));
  if (process.platform === 'win32') {
    return combinar(
      [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA],
      ['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'],
    );
  }
  if (process.platform === 'darwin') {
    const nomes = ['Google Chrome', 'Microsoft Edge', 'Chromium'];
    return combinar(
      ['/Applications', path.join(homedir(), 'Applications')],
      nomes.map((nome) => `${nome}.app/Contents/MacOS/${nome}`),
    );
  }
  return combinar((env.PATH ?? '').split(path.delimiter), [
    'chromium',
    'chromium-browser',
    'google-chrome',
    'google-chrome-stable',
    'microsoft-edge',
  ]);
}

const acharChromium = () => [process.env.CHROMIUM, ...lugaresDoNavegador()].find((c) => c && existsSync(c));

/** Chromium for the journeys: Debian's package when it can be installed, else a line that says what to do. */
function instalarChromium() {
  let chromium = acharChromium();
  if (!chromium && process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('Installing Chromium…');
    const apt = (args) => spawnSync('apt-get', args, { stdio: ['ignore', 'ignore', 'inherit'] });
    apt(['update', '-qq']);
    apt(['install', '-y', '-qq', 'chromium', 'fonts-noto-color-emoji']);
    chromium = acharChromium();
  }
  if (!chromium) {
    const comoInstalar = existsSync('/etc/debian_version')
      ? 'Install Chromium (sudo apt install chromium)'
      : 'Install Google Chrome or Microsoft Edge';
    console.error(`No browser was found. ${comoInstalar}, or name the program in CHROMIUM.`);
  }
  return chromium;
}

/** A program's own JavaScript, which Node.js can start on every system: one of node_modules, or a path. */
function achar(programa) {
  if (programa.endsWith('.js')) return path.join(RAIZ, programa);
  const pacote = { tsc: 'typescript', playwright: '@playwright/test' }[programa] ?? programa;
  const pasta = path.join(RAIZ, 'node_modules', pacote);
  const { bin } = JSON.parse(readFileSync(path.join(pasta, 'package.json'), 'utf8'));
  return path.join(pasta, typeof bin === 'string' ? bin : bin[programa]);
}

/** Runs such a program; resolves to its exit code and output. */
function rodar(programa, args = [], { env = {}, cwd = RAIZ, mostrar = false } = {}) {
  return new Promise((pronto) => {
    const filho = spawn(process.execPath, [achar(programa), ...args], {
      cwd,
      env: { ...AMBIENTE, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let saida = '';
    const juntar = (pedaco) => {
      saida += pedaco;
      if (mostrar) process.stdout.write(pedaco);
    };
    filho.stdout.on('data', juntar);
    filho.stderr.on('data', juntar);
    filho.on('error', (erro) => pronto({ codigo: 1, saida: `${saida}${erro.message}` }));
    filho.on('close', (codigo) => pronto({ codigo: codigo ?? 1, saida }));
  });
}

/**
 * The port at which the tests' bundle looks for the service. With another one, two runs in one checkout share
 * no file: it names their folders too.
 */
const PORTA_TESTE = Number(process.env.QAV_PORTA_TESTE ?? 4100);
const propria = PORTA_TESTE === 4100 ? '' : `/${PORTA_TESTE}`;
const PASTA_WEB = process.env.QAV_PASTA_WEB ?? `dist${propria}/web`;
const PASTA_ANDROID = `dist${propria}/android`;
const PASTA_TELAS = `telas${propria}`;
const PASTA_RESULTADOS = `test-results${propria}`;

/** The browser bundle that journeys, pictures and measurements use. */
function exportarWeb(pasta = PASTA_WEB, extras = []) {
  const env = { QAV_URL_SERVICO: `http://localhost:${PORTA_TESTE}`, QAV_DEBUG_LOGIN: '' };
  return rodar('expo', ['export', '-p', 'web', '--output-dir', pasta, ...extras], { env });
}

module.exports = {
  RAIZ,
  AMBIENTE,
  PORTA_TESTE,
  PASTA_WEB,
  PASTA_ANDROID,
  PASTA_TELAS,
  PASTA_RESULTADOS,
  instalarPacotes,
  instalarChromium,
  acharChromium,
  achar,
  rodar,
  exportarWeb,
};
