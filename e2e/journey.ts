import { type ChildProcess, spawn } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { createServer } from 'node:net';

import { type Locator, test as base, type Page } from '@playwright/test';

import { launchBrowser, openPhone } from '../scripts/browser.mjs';
import { serve } from '../scripts/serve.mjs';

export { expect } from '@playwright/test';

const freePort = (): Promise<number> =>
  new Promise((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(port));
    });
  });

const answers = async (address: string): Promise<void> => {
  for (let attempt = 0; attempt < 100; attempt += 1) {
    if (
      await fetch(address).then(
        () => true,
        () => false,
      )
    )
      return;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error(`Nothing answers at ${address}`);
};

interface Airline {
  port: number;
  process: ChildProcess;
}

interface Options {
  /** The device's language; every text follows it. */
  language: 'es' | 'en';
}

interface Workers {
  /** An airline of this worker's own, so that journeys side by side do not disturb each other. */
  airline: Airline;
  address: string;
}

const SEARCHES = [
  'getByRole',
  'getByText',
  'getByLabel',
  'getByPlaceholder',
  'getByTestId',
] as const;

/**
 * Lets a page find only what is on the screen in view. Hidden tabs and covered screens stay in the page,
 * and a screen on its way out takes no press.
 */
const lookAtScreenInView = (page: Page) => {
  const inView = page.locator(':visible:not([inert] *)');
  for (const name of SEARCHES) {
    const search = page[name].bind(page) as (...args: unknown[]) => Locator;
    Object.assign(page, { [name]: (...args: unknown[]) => search(...args).and(inView) });
  }
};

/** A journey starts with `page` on a phone that has never seen the app. */
export const test = base.extend<Options & { page: Page }, Workers>({
  language: ['es', { option: true }],

  airline: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const port = await freePort();
      const child = spawn('node_modules/.bin/tsx', ['backend/index.ts'], {
        env: { ...process.env, PORT: String(port) },
        stdio: 'inherit',
      });
      await answers(`http://127.0.0.1:${port}/`);
      await provide({ port, process: child });
      child.kill();
    },
    { scope: 'worker' },
  ],

  address: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const page = process.env.NORVANE_PAGE;
      if (!page)
        throw new Error('Run journeys by npm test -- e2e/NAME.spec.ts: it builds the page');
      const server = await serve(page);
      await provide(server.address);
      server.close();
    },
    { scope: 'worker' },
  ],

  browser: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const browser = await launchBrowser();
      await provide(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],

  context: async ({ browser, language, address, airline }, provide) => {
    const context = await openPhone(browser, { language, baseURL: address });
    await context.addInitScript((airlineAddress) => {
      const norvane = { airlineAddress, hasStartDelays: false, opensAnyScreen: true };
      Object.assign(globalThis, { norvane });
    }, `http://localhost:${airline.port}`);
    await provide(context);
    await context.close();
  },

  page: async ({ page }, provide) => {
    lookAtScreenInView(page);
    await provide(page);
  },
});
