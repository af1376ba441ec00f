import type { Page } from '@playwright/test';

import { expect, test } from './journey';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  // The first screen replaces whatever is open.
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
});

const start = (page: Page, flow: string) =>
  page.getByRole('button', { name: `Flow ${flow}`, exact: true }).click();

const expectPage = (page: Page, name: string) =>
  expect(page.getByRole('heading', { name, exact: true })).toBeVisible();

/** Goes from page to page by double taps: each leads one page on. */
const goOn = async (page: Page, ...pages: string[]) => {
  for (const name of pages) {
    // A tap right after the last one, at the same place, would count as its second.
    await page.waitForTimeout(400);
    await page.getByRole('button', { name: 'Continuar' }).last().dblclick();
    await expectPage(page, name);
  }
};

test('the browser leads back and on through a booking', async ({ page }) => {
  await start(page, 'BOOKING');
  await expectPage(page, 'BOOKING_FLIGHT_SEARCH_RESULT');
  await goOn(page, 'BOOKING_PASSENGER_SELECTION');
  const next = page.getByRole('button', { name: 'Continuar' }).last();
  const withoutSeats = page.getByText('Continuar sin elegir asiento');
  await next.click();
  await expect(withoutSeats).toBeVisible();
  await page.goBack();
  await expectPage(page, 'BOOKING_PASSENGER_SELECTION');
  await next.click();
  await withoutSeats.click();
  await page.getByText('Continuar sin asiento', { exact: true }).click();
  await expectPage(page, 'BOOKING_ANCILLARIES');
  await goOn(page, 'BOOKING_PAYMENT');
  await goOn(page, 'BOOKING_CONFIRMATION');
});

test('changing seats loads first, and Back from the seats leaves the flow', async ({ page }) => {
  await start(page, 'CHECKIN_SEAT');
  await expect(page.getByRole('button', { name: /^\d+[A-F], ventana/ }).first()).toBeVisible();
  await page.goBack();
  await expectPage(page, 'PageList');
});
