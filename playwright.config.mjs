import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { findChromium } from './scripts/findChromium.mjs';

const port = Number(process.env.E2E_PORT ?? 4601);

export default defineConfig({
  testDir: 'e2e',
  timeout: 120_000,
  expect: { timeout: 15_000 },
  fullyParallel: true,
  // Each browser keeps more than one processor busy.
  workers: Math.max(2, Math.floor(availableParallelism() / 2)),
  reporter: process.env.CI ? 'list' : 'line',
  outputDir: 'test-results',
  use: {
    baseURL: `http://localhost:${port}`,
    // Gives each worker a local shop of its own.
    extraHTTPHeaders: { 'korvel-shop': `worker-${process.env.TEST_PARALLEL_INDEX}` },
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'en-CA',
    testIdAttribute: 'data-testid',
    // No traces by default: they make each test a third slower. To record them, pass `--trace on`.
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-quic',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
      ],
    },
  },
  webServer: {
    command: 'node scripts/start.mjs',
    // Waits for this line, not for the port: `start.mjs` opens the port for a moment before it builds the
    // app.
    wait: { stdout: /KORVEL is open/ },
    env: { PORT: String(port) },
    timeout: 600_000,
    reuseExistingServer: false,
  },
});
