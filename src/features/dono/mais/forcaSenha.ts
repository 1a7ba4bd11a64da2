import type { Tom } from '@/ui/tema';

const SINAIS = [/.{8}/s, /(?=.*[A-Z])(?=.*[a-z])/s, /\d/, /[^A-Za-z0-9]/];

/** How hard a password is to guess, from 0 to 4. It only advises. */
export function forcaSenha(senha: string): { pontos: number; rotulo: string; tom: Tom } {
  const pontos = SINAIS.filter((sinal) => sinal.test(senha)).length;
  if (pontos < 2) return { pontos, rotulo: 'Fraca', tom: 'vermelho' };
  return pontos === 2 ? { pontos, rotulo: 'Média', tom: 'ambar' } : { pontos, rotulo: 'Forte', tom: 'verde' };
}
