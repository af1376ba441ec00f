import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/servePage.ts',
  outputDir: `dist/journeys/${process.ppid}`,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: '100%',
  // What only a busy machine has stopped may try again; the report calls it flaky.
  retries: 1,
  // Journeys wait for work, which takes its time on a busy machine. Each step has a limit of its own.
  timeout: 240_000,
  expect: { timeout: 30_000, toPass: { timeout: 30_000 } },
  reporter: 'list',
  use: { actionTimeout: 30_000, screenshot: 'only-on-failure', trace: 'on-first-retry' },
});
