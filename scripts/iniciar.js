// `npm start`: the local service with its sample company, and the app, in one terminal.
const { spawn } = require('node:child_process');
const { achar, instalarPacotes, AMBIENTE, RAIZ } = require('./comum');

instalarPacotes();

const PORTA_APP = 8081;
const iniciar = (args, env) => spawn(process.execPath, args, { cwd: RAIZ, stdio: 'inherit', env });

const servico = iniciar(['--import', 'tsx', 'local-service/principal.ts'], AMBIENTE);
servico.on('exit', (codigo) => {
  if (codigo) console.error('The local service stopped. Is its port 4000 taken by another one?');
});

let app;
// The service starts in a second, so its logins stand above the bundler's own lines.
setTimeout(() => {
  console.log(`\nOpen the app at http://localhost:${PORTA_APP}, or scan the code below with a phone.\n`);
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1' };
  app = iniciar([achar('expo'), 'start', '--port', String(PORTA_APP)], env);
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
