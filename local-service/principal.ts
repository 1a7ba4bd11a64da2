import { USUARIOS } from './plataforma/usuarios';
import { iniciarServico } from './servidor';

/** Where the app looks for it. */
const PORTA = Number(process.env.PORTA_SERVICO) || 4000;

/** Runs the local service by itself: `npm run servico`. */
async function principal() {
  const servico = await iniciarServico(PORTA).catch((erro: NodeJS.ErrnoException) => {
    if (erro.code !== 'EADDRINUSE') throw erro;
    console.error(`Port ${PORTA} is taken. Does the app run in another window?`);
    process.exit(1);
  });
  console.log(`Local service at ${servico.url}. Sample logins:`);
  for (const [quem, { login, senha }] of Object.entries(USUARIOS)) {
    const nota = quem === 'nova' ? '  (her company is still being set up)' : '';
    console.log(`  ${quem.padEnd(14)} ${login}  password: ${senha}${nota}`);
  }
  // Whoever started it waits for this.
  process.send?.('pronto');
}

void principal();
