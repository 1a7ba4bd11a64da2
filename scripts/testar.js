// `npm test`: installs what is missing and runs every check. The last line counts them.
const { mkdirSync, readFileSync, rmSync } = require('node:fs');
const path = require('node:path');
const { stripVTControlCharacters } = require('node:util');
const {
  RAIZ,
  PASTA_ANDROID,
  PASTA_RESULTADOS,
  instalarPacotes,
  instalarChromium,
  rodar,
  exportarWeb,
} = require('./comum');

let passou = 0;
let falhou = 0;

function contar(nome, certos, errados, inicio, saida, falhas = []) {
  passou += certos;
  falhou += errados;
  const tempo = Math.round((Date.now() - inicio) / 1000);
  console.log(`${errados ? 'FAILED' : 'ok    '} ${nome} (${certos} passed, ${errados} failed, ${tempo} s)`);
  if (errados) console.log([...falhas, ...saida.trim().split('\n').slice(-200)].join('\n'));
}

/** A check that passes or fails as a whole. */
async function conferir(nome, executar) {
  const inicio = Date.now();
  const { codigo, saida } = await executar();
  contar(nome, codigo === 0 ? 1 : 0, codigo === 0 ? 0 : 1, inicio, saida);
  return codigo === 0;
}

/** One line for a failed test: its file, its title and the first line of its reason. */
const nomear = (arquivo, titulo, motivo = '') =>
  `  ${path.basename(arquivo)} › ${titulo}: ${stripVTControlCharacters(motivo).trim().split('\n')[0]}`;

const falhasUnidades = (relatorio) =>
  relatorio.testResults.flatMap(({ name, status, message, assertionResults }) => {
    const falhas = assertionResults.filter((teste) => teste.status === 'failed');
    // A file that can't be loaded has no tests.
    if (status === 'failed' && !falhas.length) return nomear(name, ...message.trim().split('\n\n'));
    return falhas.map(({ fullName, failureMessages }) => nomear(name, fullName, failureMessages[0]));
  });

const falhasJornadas = ({ suites = [], specs = [] }) => [
  ...specs
    .filter(({ ok }) => !ok)
    .map(({ file, title, tests }) => nomear(file, title, tests[0].results[0]?.error?.message)),
  ...suites.flatMap(falhasJornadas),
];

const lerRelatorio = (arquivo) => {
  try {
    return JSON.parse(readFileSync(path.join(RAIZ, arquivo), 'utf8'));
  } catch {
    return null;
  }
};

/** A run of many tests, counted from its report; without a report the run itself has failed. */
async function conferirTestes(nome, arquivo, executar, ler) {
  const inicio = Date.now();
  mkdirSync(path.join(RAIZ, path.dirname(arquivo)), { recursive: true });
  rmSync(path.join(RAIZ, arquivo), { force: true });
  const { codigo, saida } = await executar();
  const relatorio = lerRelatorio(arquivo);
  const { certos, errados, falhas } = relatorio ? ler(relatorio) : { certos: 0, errados: 1 };
  contar(nome, certos, errados || (codigo === 0 && certos > 0 ? 0 : 1), inicio, saida, falhas);
}

/** What needs neither the browser nor its bundle, one after the other: the journeys run beside it. */
async function conferirFontes() {
  await conferir('types', () => rodar('tsc', ['--noEmit']));
  await conferir('lint', () => rodar('eslint', ['.', '--max-warnings', '0']));
  await conferir('formatting', () => rodar('prettier', ['--check', '--log-level', 'warn', '.']));
  await conferir('Android project', () => rodar('scripts/conferirAndroid.js'));
  await conferir('Android bytecode bundle', () =>
    rodar('expo', ['export', '-p', 'android', '--output-dir', PASTA_ANDROID], {
      env: { QAV_URL_SERVICO: 'https://servico.exemplo' },
    }),
  );
}

const conferirUnidades = () =>
  conferirTestes(
    'unit and component tests',
    `${PASTA_RESULTADOS}/unidades.json`,
    () => rodar('jest', ['--maxWorkers=50%', '--json', `--outputFile=${PASTA_RESULTADOS}/unidades.json`]),
    (r) => ({
      certos: r.numPassedTests,
      errados: r.numFailedTests + r.numRuntimeErrorTestSuites,
      falhas: falhasUnidades(r),
    }),
  );

const conferirJornadas = () =>
  conferirTestes(
    'journeys and accessibility',
    `${PASTA_RESULTADOS}/jornadas.json`,
    () => rodar('playwright', ['test', '--project', 'jornadas']),
    (r) => ({
      certos: r.stats.expected,
      errados: r.stats.unexpected + r.stats.flaky,
      falhas: falhasJornadas(r),
    }),
  );

async function principal() {
  instalarPacotes();
  const chromium = instalarChromium();

  // The journeys take longest: what they need comes first, and all else runs beside them.
  const web = await conferir('browser bundle', () => exportarWeb());
  const jornadas = web && chromium;
  if (!jornadas) contar('journeys', 0, 1, Date.now(), 'They need the browser bundle and Chromium.');
  await Promise.all([jornadas && conferirJornadas(), conferirUnidades(), conferirFontes()]);

  console.log(`${passou} passed, ${falhou} failed`);
  process.exitCode = falhou ? 1 : 0;
}

void principal();
