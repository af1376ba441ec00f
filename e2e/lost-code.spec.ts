import type { BrowserContext } from '@playwright/test';

import { addTrip } from './addTrip';
import { openBookingStep } from './bookingStep';
import { startAsGuest } from './firstStart';
import { BASE_URL, expect, test } from './journey';
import { readBrowserStorage } from './browserStorage';
import { acceptTerms, addCard, fillInCard } from './payment';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;

/** From now on, requests for code get neither a response nor an error. */
const silenceServer = (context: BrowserContext) =>
  context.route(
    ({ href }) => href.startsWith(BASE_URL),
    () => {},
  );

test('a screen whose code never loads shows an error, and a retry opens it', async ({
  page,
  context,
}) => {
  await page.clock.install();
  await startAsGuest(page, 'es');
  await pressButton(page, texts.NATIVE_SCREEN_MENU);
  await pressButton(page, texts.NATIVE_MENU_ITEM_HELP);
  const questions = page.getByRole('button', { name: texts.NATIVE_MENU_ITEM_FAQ });
  await expect(questions).toBeVisible();
  await page.waitForLoadState('networkidle');
  await silenceServer(context);

  await questions.click();
  await expect(async () => {
    await page.clock.fastForward(20_000);
    await expect(page.getByText(texts.NATIVE_SCREEN_FAILURE_TITLE)).toBeVisible({ timeout: 200 });
  }).toPass();
  await context.unrouteAll();
  await pressButton(page, texts.NATIVE_SCREEN_FAILURE_RETRY);
  await expect(
    page.getByRole('dialog').getByRole('button', { expanded: false }).first(),
  ).toBeVisible();
});

test('the confirmation of a payment has loaded before the payment', async ({ page, context }) => {
  await startAsGuest(page, 'es');
  await openBookingStep(page, 'BOOKING_PAYMENT');
  await addCard(page, 'es');
  await page.waitForLoadState('networkidle');
  await silenceServer(context);
  await pressButton(page, 'Pagar');
  await expect(page.getByText(texts.NATIVE_BOOKING_CONFIRMATION_RECEIPT)).toBeVisible();

  await context.unrouteAll();
  await page.reload();
  await expect(page.getByRole('tab')).toHaveCount(5);
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow PURCHASE_EXTRA');
  await pressButton(page, /^Agregar: Compensa/);
  await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  await acceptTerms(page, 'es');
  await fillInCard(page, 'es');
  await page.waitForLoadState('networkidle');
  await silenceServer(context);
  await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
  await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
  await page.getByRole('link', { name: texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS }).click();
  await expect(page.getByText('**** 1111')).toBeVisible();
});

test('the app starts with all trips after a retry, whichever file was lost', async ({
  page,
  context,
}) => {
  const trip = page.getByRole('button', { name: texts.NATIVE_HOME_CHECKIN_NOW });
  const retryButton = page.getByRole('button', { name: texts.NATIVE_SCREEN_FAILURE_RETRY });
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'ABIERT');
  await expect.poll(() => readBrowserStorage(page)).toContain('ABIERT');
  const files: string[] = [];
  page.on('request', (request) => files.push(new URL(request.url()).pathname));
  await page.reload();
  await expect(trip).toBeVisible();

  let lostFile: string | undefined;
  await context.route('**/*.js*', (route) =>
    lostFile && route.request().url().includes(lostFile) ? route.abort() : route.continue(),
  );
  for (const file of files.filter((name) => name.endsWith('.js'))) {
    lostFile = file;
    await page.reload();
    await expect(retryButton.or(trip)).toBeVisible();
    lostFile = undefined;
    // The first press can join a retry that began while the file was still lost.
    await expect(async () => {
      if (await retryButton.isVisible()) await retryButton.click();
      await expect(trip).toBeVisible({ timeout: 3000 });
    }, file).toPass();
  }
});
