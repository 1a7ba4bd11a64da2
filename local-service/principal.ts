import { USUARIOS } from './plataforma/usuarios';
import { iniciarServico } from './servidor';

/** Where the app looks for it. */
const PORTA = Number(process.env.PORTA_SERVICO) || 4000;

/** Runs the local service by itself: `npm run servico`. */
async function principal() {
  const servico = await iniciarServico(PORTA);
  console.log(`Local service at ${servico.url}. Sample logins:`);
  for (const [quem, { login, senha }] of Object.entries(USUARIOS)) {
    console.log(`  ${quem.padEnd(14)} ${login}  password: ${senha}`);
  }
}

void principal();
