const { spawn, spawnSync } = require('node:child_process');
const { existsSync, statSync } = require('node:fs');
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

/** Installs the packages when they are missing or older than the lock file. */
function instalarPacotes() {
  const marca = path.join(RAIZ, 'node_modules', '.package-lock.json');
  const trava = path.join(RAIZ, 'package-lock.json');
  if (existsSync(marca) && statSync(marca).mtimeMs >= statSync(trava).mtimeMs) return;
  console.log('Installing packages…');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], { cwd: RAIZ, stdio: 'inherit' });
  if (status !== 0) {
    console.error('The packages could not be installed (see above).');
    process.exit(1);
  }
}

function acharChromium() {
  const nomes = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
  const pastas = (process.env.PATH ?? '').split(path.delimiter);
  const candidatos = nomes.flatMap((nome) => pastas.map((pasta) => path.join(pasta, nome)));
  return [process.env.CHROMIUM, ...candidatos].find((c) => c && existsSync(c));
}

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
    console.error('Chromium is missing. Install it (Debian: apt install chromium) or name it in CHROMIUM.');
  }
  return chromium;
}

/** Runs a program of node_modules; resolves to its exit code and output. */
function rodar(comando, args, { env = {}, cwd = RAIZ, mostrar = false } = {}) {
  return new Promise((pronto) => {
    const filho = spawn(comando, args, {
      cwd,
      env: {
        ...AMBIENTE,
        PATH: `${path.join(RAIZ, 'node_modules/.bin')}${path.delimiter}${process.env.PATH}`,
        ...env,
      },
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

/** The browser bundle that journeys, pictures and measurements use, with its own local service. */
const PORTA_TESTE = Number(process.env.QAV_PORTA_TESTE ?? 4100);
function exportarWeb(pasta = 'dist/web') {
  const env = { QAV_URL_SERVICO: `http://localhost:${PORTA_TESTE}`, QAV_DEBUG_LOGIN: '' };
  return rodar('expo', ['export', '-p', 'web', '--output-dir', pasta], { env });
}

module.exports = {
  RAIZ,
  AMBIENTE,
  PORTA_TESTE,
  instalarPacotes,
  instalarChromium,
  acharChromium,
  rodar,
  exportarWeb,
};
