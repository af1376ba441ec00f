import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/servePage.ts',
  outputDir: `dist/journeys/${process.ppid}`,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: '100%',
  // A test may fail because the machine is busy. If it passes the second time, the report calls it
  // flaky.
  retries: 1,
  // Long enough for a busy machine. Each step has its own limit.
  timeout: 240_000,
  expect: { timeout: 30_000, toPass: { timeout: 30_000 } },
  reporter: 'list',
  use: { actionTimeout: 30_000, screenshot: 'only-on-failure', trace: 'on-first-retry' },
});
