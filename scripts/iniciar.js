// `npm start`: the local service with its sample company, and the app, in one terminal.
const { spawn } = require('node:child_process');
const path = require('node:path');
const { instalarPacotes, AMBIENTE, RAIZ } = require('./comum');

instalarPacotes();

const PORTA_APP = 8081;
const iniciar = (programa, args, env) => spawn(programa, args, { cwd: RAIZ, stdio: 'inherit', env });

const servico = iniciar(process.execPath, ['--import', 'tsx', 'local-service/principal.ts'], AMBIENTE);
servico.on('exit', (codigo) => {
  if (codigo) console.error('The local service stopped. Is its port 4000 taken by another one?');
});

let app;
// The service starts in a second, so its logins stand above the bundler's own lines.
setTimeout(() => {
  console.log(`\nOpen the app at http://localhost:${PORTA_APP}, or scan the code below with a phone.\n`);
  const expo = path.join(RAIZ, 'node_modules/.bin/expo');
  app = iniciar(expo, ['start', '--port', String(PORTA_APP)], { ...process.env, EXPO_NO_TELEMETRY: '1' });
  app.on('exit', (codigo) => {
    servico.kill();
    process.exit(codigo ?? 0);
  });
}, 1500);

for (const sinal of ['SIGINT', 'SIGTERM']) {
  process.on(sinal, () => {
    servico.kill();
    app?.kill(sinal);
  });
}
