import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  outputDir: `dist/journeys/${process.ppid}`,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: '75%',
  // What only a busy machine has stopped may try again; the report calls it flaky.
  retries: 1,
  timeout: 90_000,
  expect: { timeout: 15_000 },
  reporter: 'list',
  use: { screenshot: 'only-on-failure', trace: 'on-first-retry' },
});
