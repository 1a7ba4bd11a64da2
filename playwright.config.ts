import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { acharChromium, PASTA_RESULTADOS } from './scripts/comum';

// The users' world, whatever the machine's own: the local service runs in the workers.
process.env.TZ = 'America/Sao_Paulo';

/** Journeys, pictures and measurements, against the built bundle. */
export default defineConfig({
  testDir: './e2e',
  outputDir: `${PASTA_RESULTADOS}/paginas`,
  fullyParallel: true,
  workers: Math.min(6, availableParallelism()),
  // However busy the machine: what comes at all passes.
  timeout: 300_000,
  expect: { timeout: 60_000 },
  // What is broken for all says so soon.
  maxFailures: 8,
  reporter: [['list'], ['json', { outputFile: `${PASTA_RESULTADOS}/jornadas.json` }]],
  projects: [
    // A window that still moves between a finger's coming down and its going up loses the tap.
    { name: 'jornadas', testMatch: '*.spec.ts', use: { contextOptions: { reducedMotion: 'reduce' } } },
    { name: 'telas', testMatch: '*.telas.ts' },
    // Recording takes time of its own.
    { name: 'medidas', testMatch: '*.medidas.ts', workers: 1, use: { trace: 'off' } },
    { name: 'danos', testMatch: '*.danos.ts' },
  ],
  use: {
    actionTimeout: 60_000,
    navigationTimeout: 60_000,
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
});
