// `npm run danos`: opens the screens while replies come damaged, and tells what crashed, where and by which field.
// MINUTOS=10 SEMENTE=1 npm run danos -- [screens whose name holds this word]
const {
  PASTA_RESULTADOS,
  PASTA_WEB,
  instalarPacotes,
  instalarChromium,
  rodar,
  exportarWeb,
} = require('./comum');

const PASTA = `${PASTA_WEB}-danos`;

async function principal() {
  instalarPacotes();
  if (!instalarChromium()) process.exit(1);
  const { codigo, saida } = await exportarWeb(PASTA, ['--source-maps']);
  if (codigo !== 0) {
    console.error(saida);
    process.exit(1);
  }
  const args = ['--project', 'danos', '--reporter', 'list', '--output', `${PASTA_RESULTADOS}/danos`];
  const danos = await rodar('playwright', ['test', ...args, '--max-failures', '0', '--trace', 'off'], {
    env: { TELA: process.argv[2] ?? '', QAV_PASTA_WEB: PASTA },
    mostrar: true,
  });
  process.exitCode = danos.codigo;
}

void principal();
