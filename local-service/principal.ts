import { USUARIOS } from './plataforma/usuarios';
import { iniciarServico } from './servidor';

/** Runs the local service by itself: `npm run servico`. */
async function principal() {
  const porta = Number(process.env.PORTA_SERVICO) || 4000;
  const servico = await iniciarServico(porta);
  console.log(`Local service at ${servico.url}. Sample logins:`);
  for (const [quem, { login, senha }] of Object.entries(USUARIOS)) {
    console.log(`  ${quem.padEnd(14)} ${login}  password: ${senha}`);
  }
}

void principal();
