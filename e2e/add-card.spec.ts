import type { Locator, Page } from '@playwright/test';

import { readBrowserStorage } from './browserStorage';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;
const ADD = texts.NATIVE_MY_PAYMENT_METHODS_ADD_CARD;

const openAddCard = async (page: Page): Promise<Locator> => {
  await page.evaluate("NavigationService.showModal({ screen: 'ADD_CARD' })");
  const dialog = page.getByRole('dialog', { name: texts.NATIVE_MY_PAYMENT_METHODS_ADD_CARD });
  await expect(dialog).toBeVisible();
  return dialog;
};

const typeCard = async (page: Page, dialog: Locator, number: string) => {
  await dialog.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER).first().focus();
  for (const text of [number, 'Ana Ruiz', '1235']) {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  }
};

test.beforeEach(async ({ page }) => {
  await openWelcome(page, 'es');
  await signIn(page, 'es', '100200300');
  await expect(page.getByRole('tab')).toHaveCount(5);
});

test('a card goes into the wallet once, and a gift card beside it', async ({ page }) => {
  const dialog = await openAddCard(page);
  const add = dialog.getByRole('button', { name: ADD });

  await expect(add).toBeDisabled();
  await typeCard(page, dialog, '4242424242424242');
  // Selecting text with the mouse does not swipe to the next page.
  const city = dialog.getByRole('textbox', { name: texts.NATIVE_ADD_CARD_CITY_LABEL });
  await city.click();
  const { x, y } = (await city.boundingBox())!;
  await page.mouse.move(x + 200, y + 20);
  await page.mouse.down();
  await page.mouse.move(x, y + 20, { steps: 5 });
  await page.mouse.up();
  await pressButton(page, ADD);
  await expect(dialog).toHaveCount(0);

  await openAddCard(page);
  await typeCard(page, dialog, '4242424242424242');
  await pressButton(page, ADD);
  await expect(dialog).toHaveCount(0);

  await openAddCard(page);
  await dialog.getByRole('tab', { name: texts.NATIVE_ADD_CARD_GIFT_CARDS }).click();
  const type = (label: string, text: string) =>
    dialog.getByLabel(label).filter({ visible: true }).fill(text);
  await type(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER, '123456789012345');
  await type(texts.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL, '1235');
  // The member's email address is already filled in.
  await pressButton(page, ADD);
  await expect(dialog).toHaveCount(0);

  await page.evaluate("NavigationService.showModal({ screen: 'MY_PAYMENT_METHODS' })");
  await expect(page.getByRole('group', { name: /4242/ })).toHaveCount(1);
  await expect(page.getByText('1234 5678 9012 345')).toHaveCount(1);
});

test('a member whose session ends signs in from the open card form and finds it as it was', async ({
  page,
}) => {
  const dialog = await openAddCard(page);
  await typeCard(page, dialog, '4242424242424242');
  await page.route(/profile\/sign-in/, (route) =>
    route.request().method() === 'POST'
      ? route.fulfill({
          status: 401,
          json: { code: '500010' },
          headers: { 'access-control-allow-origin': '*' },
        })
      : route.continue(),
  );
  await pressButton(page, ADD);
  await expect(page.getByText(texts.NATIVE_AUTHENTICATION_FAILED_ALERT_TITLE)).toBeVisible();
  await page.unrouteAll();
  await pressButton(page, texts.NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON);
  await signIn(page, 'es', '100200300');
  const number = dialog.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER).first();
  await expect(number).toHaveValue('4242 4242 4242 4242');
  expect(await readBrowserStorage(page)).not.toMatch(/4242 ?4242/);
  await pressButton(page, ADD);
  await expect(dialog).toHaveCount(0);
});
