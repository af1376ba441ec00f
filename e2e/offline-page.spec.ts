import { cp, mkdtemp, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { createServer as createHttpServer } from 'node:http';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { Browser } from '@playwright/test';

import { serve } from '../scripts/serve.mjs';
import { addTrip } from './addTrip';
import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { type Airline, expect, openNewPhone, test } from './journey';
import { pause } from './press';
import { translations } from './translations';

const texts = translations.es;
const { openCheckIn, accept, passHazards, goToMissing } = checkInSteps('es');

/**
 * Opens the app on a new phone with one trip, and waits until the service worker can open it
 * offline.
 */
const openWithTrip = async (browser: Browser, airline: Airline, baseURL: string, code: string) => {
  const options = { language: 'es', baseURL, serviceWorkers: 'allow' } as const;
  const phone = await openNewPhone(browser, airline, options);
  const page = await phone.newPage();
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', code);
  await page.waitForFunction('navigator.serviceWorker.ready');
  return { phone, page };
};

test('the trip and its boarding pass open quickly although the server never responds', async ({
  browser,
  airline,
}) => {
  const server = await serve(process.env.NORVANE_PAGE!);
  const { phone, page } = await openWithTrip(browser, airline, server.address, 'ABORDA');
  await page.waitForFunction('store.getState().boardingPasses.length > 0');
  await page.close();
  server.close();
  const silentServer = createServer(() => {}).listen(Number(new URL(server.address).port));
  await phone.route(`http://localhost:${airline.port}/**`, () => {});

  const newPage = await phone.newPage();
  await (await phone.newCDPSession(newPage)).send('Network.clearBrowserCache');
  const start = Date.now();
  await newPage.goto('/', { waitUntil: 'commit' });
  const pass = newPage.getByRole('button', { name: texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP });
  await pass.click();
  await expect(newPage.getByTestId('PASS_CODE').first()).toBeVisible();
  // A single request without a response would wait this long.
  expect(Date.now() - start).toBeLessThan(10_000);
  await phone.close();
  silentServer.close();
});

test('the sign-in page of a public network replaces neither the app nor its code', async ({
  browser,
  airline,
}) => {
  const server = await serve(process.env.NORVANE_PAGE!);
  const port = Number(new URL(server.address).port);
  const { phone, page } = await openWithTrip(browser, airline, server.address, 'ABIERT');
  server.close();
  const signInServer = createHttpServer((_, response) =>
    response.writeHead(200, { 'Content-Type': 'text/html' }).end('<h1>Welcome to the hotel</h1>'),
  ).listen(port);

  // The second start shows whether the first one has cached the sign-in page.
  for (const name of ['first', 'second']) {
    await test.step(`${name} start behind it`, async () => {
      await page.reload();
      await expect(page.getByText(texts.NATIVE_HOME_CHECKIN_NOW)).toBeVisible();
      await page.evaluate("void NavigationService.showModal({ screen: 'SUBMENU_FAQ' })");
      await expect(page.getByText(texts.NATIVE_SCREEN_FAILURE_TITLE)).toBeVisible();
    });
  }
  signInServer.closeAllConnections();
  signInServer.close();
  const newServer = await serve(process.env.NORVANE_PAGE!, port);
  await page.getByRole('button', { name: texts.NATIVE_SCREEN_FAILURE_RETRY }).click();
  await expect(page.getByRole('heading', { name: texts.NATIVE_FAQ_PAGE_TITLE })).toBeVisible();
  await phone.close();
  newServer.close();
});

/** Copies the build with new names for all code files, as a new version of the app has them. */
const makeNewVersion = async (folder: string): Promise<string> => {
  const copy = await mkdtemp(join(tmpdir(), 'norvane-'));
  await cp(folder, copy, { recursive: true });
  const changeHashes = (text: string) => text.replace(/-([0-9a-f]{31})([0-9a-f])\.js/g, '-$2$1.js');
  for (const path of ['.', '_expo/static/js/web']) {
    for (const name of await readdir(join(copy, path))) {
      if (!/\.(js|html)$/.test(name)) continue;
      const file = join(copy, path, name);
      await writeFile(file, changeHashes(await readFile(file, 'utf8')));
      await rename(file, join(copy, path, changeHashes(name)));
    }
  }
  return copy;
};

test('a screen whose code is gone after an update reloads the app, and the input stays', async ({
  browser,
  airline,
}) => {
  const oldServer = await serve(process.env.NORVANE_PAGE!);
  const { phone, page } = await openWithTrip(browser, airline, oldServer.address, 'ABIERT');
  const email = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL, {
    exact: true,
  });
  const openForm = async () => {
    await openCheckIn(page);
    // The airline has no email address for Luis.
    await page.getByRole('checkbox', { name: 'Ana Rivera' }).setChecked(false);
    await accept(page);
    // Only the `page` of a test waits between two presses by itself.
    await pause(page);
    await passHazards(page);
    await goToMissing(page);
    await expect(email).toBeVisible();
  };
  await openForm();
  const folder = await makeNewVersion(process.env.NORVANE_PAGE!);
  oldServer.close();
  const newServer = await serve(folder, Number(new URL(oldServer.address).port));

  const script = page.locator('script[defer]').first();
  const version = (await script.getAttribute('src')) ?? '';
  const openFaq = "void NavigationService.showModal({ screen: 'SUBMENU_FAQ' })";
  await email.fill('ana@example.com');
  await page.evaluate(openFaq);
  await expect(script).not.toHaveAttribute('src', version);
  await openForm();
  await expect(email).toHaveValue('ana@example.com');
  await page.evaluate(openFaq);
  await expect(page.getByRole('heading', { name: texts.NATIVE_FAQ_PAGE_TITLE })).toBeVisible();
  await phone.close();
  newServer.close();
  await rm(folder, { recursive: true });
});
