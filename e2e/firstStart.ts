import { expect, type Page } from '@playwright/test';

import { readBrowserStorage } from './browserStorage';
import { pressButton } from './press';
import { BLANK_PATH } from './phonePool';
import { translations } from './translations';

type Language = keyof typeof translations;

/** From a new phone to the welcome: country and language, the privacy notice, the introduction. */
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
 * Reads or writes what the app keeps on a phone. It runs in the page, on an address without the app. What is kept
 * links to the airline of its journey, and each journey has its own.
 */
const copyStoredEntries = (written?: Record<string, string>): Promise<Record<string, string>> =>
  new Promise((resolve, reject) => {
    const { airlineAddress } = (globalThis as unknown as { norvane: { airlineAddress: string } })
      .norvane;
    const anyAirline = 'http://airline.invalid';
    const opening = indexedDB.open('norvane', 1);
    opening.onerror = () => reject(opening.error);
    opening.onupgradeneeded = () =>
      ['entries', 'secrets'].forEach((name) => opening.result.createObjectStore(name));
    opening.onsuccess = () => {
      const change = opening.result.transaction('entries', 'readwrite');
      const table = change.objectStore('entries');
      for (const [key, text] of Object.entries(written ?? {}))
        table.put(text.replaceAll(anyAirline, airlineAddress), key);
      const keys = table.getAllKeys();
      const texts = table.getAll();
      change.onerror = () => reject(change.error);
      change.oncomplete = () => {
        opening.result.close();
        const entries = keys.result.map((key, n) => [
          key,
          String(texts.result[n]).replaceAll(airlineAddress, anyAirline),
        ]);
        resolve(Object.fromEntries(entries));
      };
    };
  });

/** What a phone keeps when it has reached a place, by place and language. */
const storedEntriesByPlace = new Map<string, Record<string, string>>();

/** Opens the app where `walk` leads to. Only the first journey walks there; the others get that one's phone. */
const openSavedState = async (
  page: Page,
  place: string,
  walk: () => Promise<void>,
): Promise<void> => {
  const phone = storedEntriesByPlace.get(place);
  if (!phone) await walk();
  await page.goto(BLANK_PATH);
  const kept = await page.evaluate(copyStoredEntries, phone);
  delete kept['installation-id'];
  storedEntriesByPlace.set(place, kept);
  await page.goto('/');
};

/** Opens the welcome. */
export const openWelcome = (page: Page, language: Language): Promise<void> =>
  openSavedState(page, `welcome ${language}`, () => completeFirstStart(page, language));

/** Fills in the sign-in, and presses its button. */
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

/** Goes on from the welcome to the tabs, without an account. */
export const continueAsGuest = async (page: Page, language: Language): Promise<void> => {
  await page
    .getByRole('link', { name: translations[language].NATIVE_WELCOMELOGIN_CONTINUE })
    .click();
  await expectTabs(page);
};

/** Opens the tabs, without an account. */
export const startAsGuest = async (page: Page, language: Language): Promise<void> => {
  await openSavedState(page, `tabs ${language}`, async () => {
    await openWelcome(page, language);
    await continueAsGuest(page, language);
    // Who leaves the app in the same moment is asked to sign in again.
    await expect.poll(() => readBrowserStorage(page)).toContain('"isGuest":true');
  });
  await expectTabs(page);
};
