import { expect, type Page } from '@playwright/test';

import { readBrowserStorage } from './browserStorage';
import { pressButton } from './press';
import { BLANK_PATH } from './phonePool';
import { translations } from './translations';

type Language = keyof typeof translations;

/**
 * Opens the app on a new phone, and goes through country and language, the privacy notice, and the
 * introduction.
 */
export const completeFirstStart = async (
  page: Page,
  language: Language,
  address = '/',
): Promise<void> => {
  const texts = translations[language];
  await page.goto(address);
  await page.getByRole('button', { name: texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE }).click();

  const notice = page.getByRole('dialog').filter({ visible: true });
  await expect(notice.getByRole('checkbox').first()).toBeVisible();
  for (const consent of await notice.getByRole('checkbox').all()) await consent.click();
  await notice.getByRole('button').last().click();

  const next = page
    .getByRole('button', { name: /^(Siguiente|Empezar|Omitir|Next|Start|Skip)$/ })
    .last();
  const welcome = page.getByRole('heading', { name: texts.NATIVE_WELCOMELOGIN_TITLE });
  await expect(async () => {
    if (await next.isVisible()) await next.click();
    await expect(welcome).toBeVisible({ timeout: 500 });
  }).toPass();
};

/**
 * Reads or writes the app's entries in the browser's storage. Runs in the page, at a URL without
 * the app. The entries contain the URL of the test's own airline, so it is replaced by a
 * placeholder.
 */
const copyStoredEntries = (written?: Record<string, string>): Promise<Record<string, string>> =>
  new Promise((resolve, reject) => {
    const { airlineUrl } = (globalThis as unknown as { norvane: { airlineUrl: string } }).norvane;
    const placeholder = 'http://airline.invalid';
    const openRequest = indexedDB.open('norvane', 1);
    openRequest.onerror = () => reject(openRequest.error);
    openRequest.onupgradeneeded = () =>
      ['entries', 'secrets'].forEach((name) => openRequest.result.createObjectStore(name));
    openRequest.onsuccess = () => {
      const transaction = openRequest.result.transaction('entries', 'readwrite');
      const table = transaction.objectStore('entries');
      for (const [key, text] of Object.entries(written ?? {}))
        table.put(text.replaceAll(placeholder, airlineUrl), key);
      const keys = table.getAllKeys();
      const texts = table.getAll();
      transaction.onerror = () => reject(transaction.error);
      transaction.oncomplete = () => {
        openRequest.result.close();
        const entries = keys.result.map((key, n) => [
          key,
          String(texts.result[n]).replaceAll(airlineUrl, placeholder),
        ]);
        resolve(Object.fromEntries(entries));
      };
    };
  });

/** The stored entries of a phone, by the screen that it has reached and the language. */
const savedStates = new Map<string, Record<string, string>>();

/**
 * Opens the app in the state that `reachState` leads to. Only the first test calls it: later tests
 * copy the stored entries.
 */
const openSavedState = async (
  page: Page,
  name: string,
  reachState: () => Promise<void>,
): Promise<void> => {
  const savedState = savedStates.get(name);
  if (!savedState) await reachState();
  await page.goto(BLANK_PATH);
  const entries = await page.evaluate(copyStoredEntries, savedState);
  delete entries['installation-id'];
  savedStates.set(name, entries);
  await page.goto('/');
};

export const openWelcome = (page: Page, language: Language): Promise<void> =>
  openSavedState(page, `welcome ${language}`, () => completeFirstStart(page, language));

export const signIn = async (
  page: Page,
  language: Language,
  account: string,
  password = 'Norvane2026',
): Promise<void> => {
  const texts = translations[language];
  await page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS).fill(account);
  await page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_PASSWORD, { exact: true }).fill(password);
  await pressButton(page, texts.NATIVE_WELCOMELOGIN_LOGIN);
};

const expectTabs = (page: Page) => expect(page.getByRole('tab')).toHaveCount(5);

export const continueAsGuest = async (page: Page, language: Language): Promise<void> => {
  await page
    .getByRole('link', { name: translations[language].NATIVE_WELCOMELOGIN_CONTINUE })
    .click();
  await expectTabs(page);
};

export const startAsGuest = async (page: Page, language: Language): Promise<void> => {
  await openSavedState(page, `tabs ${language}`, async () => {
    await openWelcome(page, language);
    await continueAsGuest(page, language);
    // Without this, a reload would lead to the sign-in again.
    await expect.poll(() => readBrowserStorage(page)).toContain('"isGuest":true');
  });
  await expectTabs(page);
};
