import { defineConfig } from '@playwright/test';

import { acharChromium, PORTA_TESTE } from './scripts/comum';

const PORTA_WEB = 4101;
const env = { ...(process.env as Record<string, string>), TZ: 'America/Sao_Paulo' };

/** Journeys, and the pictures of `npm run screens`, against the built bundle and a local service of their own. */
export default defineConfig({
  testDir: './e2e',
  // One service, one company: journeys take turns.
  workers: 1,
  timeout: 90_000,
  expect: { timeout: 10_000 },
  reporter: [['list'], ['json', { outputFile: 'test-results/jornadas.json' }]],
  projects: [
    { name: 'jornadas', testMatch: '*.spec.ts' },
    { name: 'telas', testMatch: '*.telas.ts' },
    { name: 'medidas', testMatch: '*.medidas.ts' },
  ],
  use: {
    baseURL: `http://localhost:${PORTA_WEB}`,
    viewport: { width: Number(process.env.LARGURA ?? 412), height: 915 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: acharChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-quic'],
    },
  },
  webServer: [
    {
      command: 'node --import tsx local-service/principal.ts',
      env: { ...env, PORTA_SERVICO: String(PORTA_TESTE) },
      url: `http://localhost:${PORTA_TESTE}/__teste/pedidos`,
      reuseExistingServer: false,
    },
    {
      command: `node scripts/servirWeb.js dist/web ${PORTA_WEB}`,
      url: `http://localhost:${PORTA_WEB}`,
      reuseExistingServer: false,
    },
  ],
});
