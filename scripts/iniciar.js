// `npm start`: the local service with its sample company, and the app, in one terminal.
const { spawn } = require('node:child_process');
const { achar, instalarPacotes, AMBIENTE, RAIZ } = require('./comum');

instalarPacotes();

const PORTA_APP = 8081;
const iniciar = (args, env, stdio = 'inherit') => spawn(process.execPath, args, { cwd: RAIZ, stdio, env });

let app;
const servico = iniciar(['--import', 'tsx', 'local-service/principal.ts'], AMBIENTE, [
  'inherit',
  'inherit',
  'inherit',
  'ipc',
]);
servico.on('exit', (codigo) => {
  // Without it nobody could sign in. It has said why.
  if (!app) process.exit(codigo ?? 0);
  if (codigo) console.error('The local service stopped. Start again to sign in.');
});

// Once the service has listed its logins, above the bundler's own lines.
servico.on('message', (mensagem) => {
  if (mensagem !== 'pronto' || app) return;
  console.log(`\nOpen the app at http://localhost:${PORTA_APP}, or scan the code below with a phone.\n`);
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1' };
  app = iniciar([achar('expo'), 'start', '--port', String(PORTA_APP)], env);
  app.on('exit', (codigo) => {
    servico.kill();
    process.exit(codigo ?? 0);
  });
});

for (const sinal of ['SIGINT', 'SIGTERM']) {
  process.on(sinal, () => {
    servico.kill();
    app?.kill(sinal);
  });
}
