// `npm run screens`: a picture of every screen at phone size, in telas/.
const { instalarPacotes, instalarChromium, rodar, exportarWeb } = require('./comum');

async function principal() {
  instalarPacotes();
  if (!instalarChromium()) process.exit(1);
  const { codigo, saida } = await exportarWeb();
  if (codigo !== 0) {
    console.error(saida);
    process.exit(1);
  }
  const args = ['test', '--project', 'telas', '--reporter', 'list', ...process.argv.slice(2)];
  const telas = await rodar('playwright', args, { mostrar: true });
  process.exitCode = telas.codigo;
}

void principal();
