// `npm run screens`: a picture of every screen at phone size, and of what it opens, in telas/. With a word, only
// of the screens so named.
const { PASTA_TELAS, instalarPacotes, instalarChromium, rodar, exportarWeb } = require('./comum');

async function principal() {
  instalarPacotes();
  if (!instalarChromium()) process.exit(1);
  const { codigo, saida } = await exportarWeb();
  if (codigo !== 0) {
    console.error(saida);
    process.exit(1);
  }
  const palavras = process.argv.slice(2).join('|');
  const args = [
    'test',
    '--project',
    'telas',
    '--reporter',
    'list',
    '--max-failures',
    '0',
    '--grep',
    palavras,
  ];
  const telas = await rodar('playwright', args, { mostrar: true });
  console.log(`The pictures are in ${PASTA_TELAS}/`);
  process.exitCode = telas.codigo;
}

void principal();
