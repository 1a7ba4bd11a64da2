import { test as base, type Page } from '@playwright/test';

import { PORTA_TESTE } from '../scripts/comum';
import type { Ajuste, Registro } from '../local-service/servidor';

const SERVICO = `http://localhost:${PORTA_TESTE}`;

export const LOGINS = {
  admin: { login: 'bia@studioaurora.com.br', senha: 'Aurora#2025' },
  profissional: { login: 'rafael@studioaurora.com.br', senha: 'Barba#2025' },
  manicure: { login: 'juliana@studioaurora.com.br', senha: 'Unhas#2025' },
  parceiro: { login: 'parceiro@qavduzava.com.br', senha: 'Parceria#2025' },
  dono: { login: 'dono@qavduzava.com.br', senha: 'Dono#2025' },
};

async function controlar<T>(caminho: string, corpo?: unknown, method = 'POST'): Promise<T> {
  const resposta = await fetch(`${SERVICO}/__teste/${caminho}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    body: corpo === undefined ? undefined : JSON.stringify(corpo),
  });
  return (await resposta.json()) as T;
}

/** The moment at which every journey begins, on the phone and on the service. */
export const INICIO = '2026-03-18T10:07:00-03:00';

export const servico = {
  /** Delays, fails or replaces the next replies of a path. */
  ajustar: (ajuste: Ajuste) => controlar('ajustes', ajuste),
  /** The requests that the service got since the journey began. */
  pedidos: (caminho = '', metodo?: string) =>
    controlar<Registro[]>('pedidos', undefined, 'GET').then((todos) =>
      todos.filter((p) => p.caminho.includes(caminho) && (!metodo || p.metodo === metodo)),
    ),
};

/** Every journey starts on sample data, on the same day and hour. */
export const test = base.extend<{ inicio: void }>({
  inicio: [
    async ({ page }, usar) => {
      await controlar('reiniciar', { agora: INICIO });
      await page.clock.install({ time: new Date(INICIO) });
      await usar();
    },
    { auto: true },
  ],
});

/** Signs in through the service and opens a route with that session, past the login screen. */
export async function entrar(page: Page, quem: keyof typeof LOGINS, rota = '/') {
  const resposta = await fetch(`${SERVICO}/mobile-auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(LOGINS[quem]),
  });
  const { token, usuario, perfil, parceiro, empresa } = await resposta.json();
  const sessao = JSON.stringify({ slug: empresa?.slug ?? null, token, usuario, perfil, parceiro });
  await page.addInitScript((texto) => {
    if (!sessionStorage.getItem('entrou'))
      localStorage.setItem('duzava-seguro:@didura_profissional_mobile_jwt', texto);
    sessionStorage.setItem('entrou', '1');
  }, sessao);
  await page.goto(rota);
}

export { expect } from '@playwright/test';
