/*
 * Walks through flows of the app with double presses and the browser's history. Before a test
 * starts, the app is opened and a list of pages is shown over its first screen; the test then
 * starts a flow with a button of that list. The `page` from the journey limits `getByRole` to the
 * visible screen, so a count of zero can also mean that a heading is covered.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './journey';
import { translations } from './translations';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  // The first screen replaces everything that was opened before it.
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
});

/**
 * The name has to match exactly, because `Flow CHECKIN` is also part of `Flow CHECKIN_SEAT`, and a
 * click on a locator with two matches fails.
 */
const startFlow = (page: Page, flow: string) =>
  page.getByRole('button', { name: `Flow ${flow}`, exact: true }).click();

/** An impatient user presses twice. The app must open only one page. */
const pressTwice = async (page: Page, name: string) => {
  await page.getByRole('button', { name, exact: true }).dblclick();
};

test('Back and Forward lead through a check-in, and the selection stays', async ({ page }) => {
  const ana = page.getByRole('checkbox', { name: 'Ana Rivera' });
  const documents = page.getByRole('heading', { name: 'Ten listos tus documentos' });
  const hazards = page.getByRole('heading', {
    name: translations.es.NATIVE_HAZARDOUS_MATERIALS_TITLE,
  });
  const luis = page.getByRole('heading', { name: 'Luis Rivera' });

  await startFlow(page, 'CHECKIN');
  await pressTwice(page, 'Ahora no');
  await ana.click();
  await page.getByRole('checkbox', { name: /documentos/ }).click();
  await page.getByRole('checkbox', { name: /privacidad/ }).click();
  await pressTwice(page, 'Hacer check-in');
  await expect(documents).toBeVisible();
  await pressTwice(page, 'Continuar');
  await expect(hazards).toBeVisible();

  await page.goBack();
  await expect(hazards).toHaveCount(0);
  await page.goForward();
  // The click before the first check-in cleared Ana's box, so this fails if going forward opens
  // the form in its initial state.
  await expect(ana).not.toBeChecked();
  // The user does not have to confirm the documents again.
  await pressTwice(page, 'Hacer check-in');
  await pressTwice(page, 'Aceptar');
  await expect(luis).toBeVisible();
  await page.goBack();
  await expect(hazards).toBeVisible();
  await pressTwice(page, 'Aceptar');
  await expect(luis).toBeVisible();
});

test('the seat change loads first, and Back from the seat map closes it', async ({ page }) => {
  await startFlow(page, 'CHECKIN_SEAT');
  await page.getByRole('button', { name: 'Elegir asiento' }).click();
  // Matches names such as `12A, ventana`. Several window seats can match, and `first()` keeps the
  // locator unambiguous.
  await expect(page.getByRole('button', { name: /^\d+[A-F], ventana/ }).first()).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'PageList', exact: true })).toBeVisible();
});
