/*
 * Checks that the app keeps working from what the phone has stored when its server is silent,
 * replaced by a foreign page, or updated. Each test serves the built app itself, opens it on a
 * phone that allows service workers, adds a trip, and then puts something else on the same port.
 * The port has to stay the same because a service worker and its storage belong to one origin.
 * These pages come straight from `openNewPhone`, so their locators also find covered screens, and
 * their presses are not delayed.
 */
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

/** A phone that has kept the page, and a trip. */
const openWithTrip = async (browser: Browser, airline: Airline, baseURL: string, code: string) => {
  // `as const` keeps the literal types that the options require; otherwise `language` would be a
  // plain string.
  const options = { language: 'es', baseURL, serviceWorkers: 'allow' } as const;
  const phone = await openNewPhone(browser, airline, options);
  const page = await phone.newPage();
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', code);
  // Resolves once a service worker is active. If the server closed earlier, the phone might not
  // have kept the page yet.
  await page.waitForFunction('navigator.serviceWorker.ready');
  return { phone, page };
};

test('a connection that never answers holds up neither the trip nor its pass', async ({
  browser,
  airline,
}) => {
  const server = await serve(process.env.NORVANE_PAGE!);
  const { phone, page } = await openWithTrip(browser, airline, server.address, 'ABORDA');
  // The airline stops answering below, so the boarding pass has to be in the store before the page
  // closes.
  await page.waitForFunction('store.getState().boardingPasses.length > 0');
  await page.close();
  server.close();
  // Accepts connections but sends nothing, so requests hang instead of failing at once as they
  // would on a closed port.
  const silent = createServer(() => {}).listen(Number(new URL(server.address).port));
  // A route handler that neither answers nor continues leaves the request pending, which makes the
  // airline silent too.
  await phone.route(`http://localhost:${airline.port}/**`, () => {});

  const next = await phone.newPage();
  // Empties the HTTP cache but not the storage of the service worker, so the app cannot start from
  // the browser's ordinary cache.
  await (await phone.newCDPSession(next)).send('Network.clearBrowserCache');
  const start = Date.now();
  // Waits only until the navigation is committed, because a load event could be held up by the
  // requests that hang.
  await next.goto('/', { waitUntil: 'commit' });
  const pass = next.getByRole('button', { name: texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP });
  await pass.click();
  await expect(next.getByTestId('PASS_CODE').first()).toBeVisible();
  // So long each request would wait by itself.
  expect(Date.now() - start).toBeLessThan(10_000);
  await phone.close();
  silent.close();
});

test('the sign-in page of a network takes the place of neither the app nor its code', async ({
  browser,
  airline,
}) => {
  const server = await serve(process.env.NORVANE_PAGE!);
  const port = Number(new URL(server.address).port);
  const { phone, page } = await openWithTrip(browser, airline, server.address, 'ABIERT');
  server.close();
  // Answers scripts as well as pages with status 200 and HTML, so the status alone does not reveal
  // that the content is foreign.
  const network = createHttpServer((_, answer) =>
    answer.writeHead(200, { 'Content-Type': 'text/html' }).end('<h1>Welcome to the hotel</h1>'),
  ).listen(port);

  // Twice: what the first start keeps, the second one opens.
  for (const name of ['first', 'second']) {
    await test.step(`${name} start behind it`, async () => {
      await page.reload();
      await expect(page.getByText(texts.NATIVE_HOME_CHECKIN_NOW)).toBeVisible();
      // `void` drops the promise, so `evaluate` does not wait for the modal. The code of this
      // screen was not loaded before, and the network answers the request for it with HTML, which
      // leads to the failure screen.
      await page.evaluate("void NavigationService.showModal({ screen: 'SUBMENU_FAQ' })");
      await expect(page.getByText(texts.NATIVE_SCREEN_FAILURE_TITLE)).toBeVisible();
    });
  }
  // Connections that are kept alive would otherwise outlast `close`, and the retry could still
  // reach the hotel page.
  network.closeAllConnections();
  network.close();
  // The page is not reloaded: the failure screen of the second start is still open, and its retry
  // button has to fetch the code from the returned server.
  const again = await serve(process.env.NORVANE_PAGE!, port);
  await page.getByRole('button', { name: texts.NATIVE_SCREEN_FAILURE_RETRY }).click();
  await expect(page.getByRole('heading', { name: texts.NATIVE_FAQ_PAGE_TITLE })).toBeVisible();
  await phone.close();
  again.close();
});

/** The same page as another version: each file of its code has another name. */
const makeNewVersion = async (folder: string): Promise<string> => {
  // Works on a copy, because the other tests serve the original folder.
  const copy = await mkdtemp(join(tmpdir(), 'norvane-'));
  await cp(folder, copy, { recursive: true });
  // Moves the last digit of the 32-digit hash to the front: `-0123456789abcdef0123456789abcdef.js`
  // becomes `-f0123456789abcdef0123456789abcde.js`. File contents and file names go through the
  // same function, so references still match.
  const renew = (text: string) => text.replace(/-([0-9a-f]{31})([0-9a-f])\.js/g, '-$2$1.js');
  // `readdir` does not descend into folders, so both places are listed.
  for (const path of ['.', '_expo/static/js/web']) {
    for (const name of await readdir(join(copy, path))) {
      if (!/\.(js|html)$/.test(name)) continue;
      const file = join(copy, path, name);
      await writeFile(file, renew(await readFile(file, 'utf8')));
      await rename(file, join(copy, path, renew(name)));
    }
  }
  return copy;
};

test('a screen whose code has gone with an older version opens the new one, with what was typed', async ({
  browser,
  airline,
}) => {
  const old = await serve(process.env.NORVANE_PAGE!);
  const { phone, page } = await openWithTrip(browser, airline, old.address, 'ABIERT');
  const email = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL, {
    exact: true,
  });
  // Runs before and after the update. `setChecked(false)` does nothing if the box is already
  // clear, so it works whether or not the selection was kept.
  const openForm = async () => {
    await openCheckIn(page);
    // Of Luis the airline has no address.
    await page.getByRole('checkbox', { name: 'Ana Rivera' }).setChecked(false);
    await accept(page);
    // Only the journeys' own page waits between two presses by itself.
    await pause(page);
    await passHazards(page);
    await goToMissing(page);
    await expect(email).toBeVisible();
  };
  await openForm();
  const folder = await makeNewVersion(process.env.NORVANE_PAGE!);
  old.close();
  const renewed = await serve(folder, Number(new URL(old.address).port));

  // The address of the first deferred script contains the hash, so a change of it shows that the
  // page has loaded the new version.
  const script = page.locator('script[defer]').first();
  const version = (await script.getAttribute('src')) ?? '';
  const openQuestions = "void NavigationService.showModal({ screen: 'SUBMENU_FAQ' })";
  await email.fill('ana@example.com');
  // The old page asks for a file name that the new folder does not have. The check below waits
  // until the page has reloaded because of it.
  await page.evaluate(openQuestions);
  await expect(script).not.toHaveAttribute('src', version);
  await openForm();
  await expect(email).toHaveValue('ana@example.com');
  // The same screen is requested again, now by the new version, whose file names match the folder.
  await page.evaluate(openQuestions);
  await expect(page.getByRole('heading', { name: texts.NATIVE_FAQ_PAGE_TITLE })).toBeVisible();
  await phone.close();
  renewed.close();
  // The folder is deleted last, after its server has been told to close.
  await rm(folder, { recursive: true });
});
