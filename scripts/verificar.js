// `npm run check`: types, lint, formatting and unit tests, for the working day.
const { instalarPacotes, rodar } = require('./comum');

async function principal() {
  instalarPacotes();
  // The checks run at the same time, and a failed one shows as a non-zero codigo, so the others
  // are still counted. Extra words on the command line go to jest alone, for instance a file name
  // that narrows the tests.
  const passos = await Promise.all([
    rodar('tsc', ['--noEmit'], { mostrar: true }),
    rodar(
      'eslint',
      ['.', '--max-warnings', '0', '--cache', '--cache-location', 'node_modules/.cache/eslint'],
      { mostrar: true },
    ),
    rodar('prettier', ['--check', '--log-level', 'warn', '--cache', '.'], { mostrar: true }),
    rodar('jest', ['--silent', ...process.argv.slice(2)], { mostrar: true }),
  ]);
  const errados = passos.filter(({ codigo }) => codigo !== 0).length;
  console.log(errados ? `${errados} of ${passos.length} checks failed` : 'All checks passed');
  process.exitCode = errados ? 1 : 0;
}

void principal();
