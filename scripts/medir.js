// `npm run bench`: medians, for looking at and comparing, not for passing or failing.
const { readdirSync, statSync } = require('node:fs');
const path = require('node:path');
const {
  RAIZ,
  PASTA_ANDROID,
  PASTA_WEB,
  instalarPacotes,
  instalarChromium,
  rodar,
  exportarWeb,
} = require('./comum');

const linha = (nome, valor) => console.log(`${nome.padEnd(64, '.')} ${valor}`);

/**
 * Adds up the files whose path below the folder matches the filter, subfolders included, and
 * divides by 2 ** 20: 1,572,864 bytes read "1.50 MB".
 */
function tamanho(pasta, filtro) {
  const arquivos = readdirSync(path.resolve(RAIZ, pasta), { recursive: true }).filter((nome) =>
    filtro.test(nome),
  );
  const bytes = arquivos.reduce((soma, nome) => soma + statSync(path.resolve(RAIZ, pasta, nome)).size, 0);
  return `${(bytes / 2 ** 20).toFixed(2)} MB`;
}

/**
 * With the m flag, ^ and $ match at each line, so the figures are found among whatever else the
 * run prints and the other lines are skipped.
 */
const medidas = (saida) => {
  for (const [, nome, valor] of saida.matchAll(/^medida\t(.+)\t(.+)$/gm)) linha(nome, valor);
};

async function principal() {
  instalarPacotes();
  const funcoes = await rodar('jest', ['--config', 'scripts/jest-medidas.js', '--silent=false']);
  // A failed run shows its whole output but doesn't stop the script: figures printed before the
  // failure still count, and the bundles are measured all the same.
  if (funcoes.codigo !== 0) console.error(funcoes.saida);
  medidas(funcoes.saida);

  const android = await rodar('expo', ['export', '-p', 'android', '--output-dir', PASTA_ANDROID], {
    env: { QAV_URL_SERVICO: 'https://servico.exemplo' },
  });
  if (android.codigo !== 0) console.error(android.saida);
  else linha('Android bytecode bundle', tamanho(PASTA_ANDROID, /\.hbc$/));

  // By now the function and Android figures are out; only what follows needs the browser.
  if (!instalarChromium()) return;
  const web = await exportarWeb();
  if (web.codigo !== 0) {
    console.error(web.saida);
    return;
  }
  linha('browser bundle', tamanho(PASTA_WEB, /\.js$/));
  const paginas = await rodar('playwright', ['test', '--project', 'medidas', '--reporter', 'line']);
  if (paginas.codigo !== 0) console.error(paginas.saida);
  medidas(paginas.saida);
}

void principal();
