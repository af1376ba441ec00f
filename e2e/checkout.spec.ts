import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { acceptTerms, fillInCard } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const fill = (page: Page, label: string, text: string) =>
    page.getByLabel(label, { exact: true }).fill(text);

  const pay = async (page: Page) => {
    const button = page.getByRole('button', {
      name: texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE,
      exact: true,
    });
    await expect(button).toBeEnabled();
    await button.dblclick();
  };

  test.describe(`Paying in ${language}`, () => {
    test.use({ language });

    test('a declined card buys nothing, and another one pays once', async ({ page }) => {
      let orders = 0;
      page.on('request', (request) => {
        if (request.method() === 'POST' && /purchase-order/.test(request.url())) orders += 1;
      });
      await page.goto('/');
      await expect(page.getByRole('heading').first()).toBeVisible();
      await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
      await pressButton(page, 'Flow MYB_PAYMENT_ON_HOLD');

      await pressButton(page, toPrefixPattern(texts.NATIVE_PAYMENT_ONHOLD_TOTAL));
      const cart = page.getByRole('dialog', { name: texts.NATIVE_BOOKING_CART_PAGE_TITLE });
      await expect(cart.getByText('Ana Rivera').first()).toBeVisible();
      await expect(cart.getByText(texts.NATIVE_NEW_BAGGAGE_CARD_INCLUDED).first()).toBeVisible();
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);

      await fillInCard(page, language, '4000000000000002');
      await acceptTerms(page, language);
      await expectNoAccessibilityViolations(page);
      await pay(page);
      await expect(page.getByText(texts.NATIVE_PAYMENT_DECLINED_TITLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_PAYMENT_UNDERSTOOD);

      // All fields keep their values, except the security code.
      const name = page.getByLabel(texts.NATIVE_ADD_CARD_FULL_NAME_LABEL, { exact: true });
      await expect(name).toHaveValue('Ana Rivera');
      await fill(page, texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER, '4111111111111111');
      await fill(page, texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC, '123');
      await pay(page);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
      expect(orders).toBe(2);
      await expectNoAccessibilityViolations(page);

      // Back does not lead to the paid order.
      await page.goBack();
      await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toHaveCount(0);
    });
  });
}

test('a user can leave the payment of a hold without a question', async ({ page }) => {
  await startAsGuest(page, 'es');
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow MYB_PAYMENT_ON_HOLD');
  const title = page.getByText(translations.es.NATIVE_CHECKOUT_PAYMENT_INFORMATION);
  await expect(title).toBeVisible();
  await page.evaluate("location.hash = 'norvane://home'");
  await expect(title).toHaveCount(0);
});

test('a member whose session ends during a payment reads that nothing was charged, and finds the card after signing in', async ({
  page,
}) => {
  const texts = translations.es;
  await openWelcome(page, 'es');
  await signIn(page, 'es', '100200302');
  await expect(page.getByRole('tab')).toHaveCount(5);
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow MYB_PAYMENT_ON_HOLD');
  await acceptTerms(page, 'es');
  await page.getByText(texts.NATIVE_CHECKOUT_ADD_OTHER_CARD_BUTTON, { exact: true }).click();
  await fillInCard(page, 'es');
  const headers = { 'access-control-allow-origin': '*' };
  for (const [path, code] of [
    ['purchase-order', '27531301'],
    ['profile/sign-in', '500010'],
  ] as const) {
    await page.route(new RegExp(path), (route) =>
      route.request().method() === 'POST'
        ? route.fulfill({ status: 401, json: { code, actionable: 'FIX' }, headers })
        : route.continue(),
    );
  }
  await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
  await expect(page.getByText(texts.NATIVE_HOME_ORDER_REFUSED_TITLE)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  await pressButton(page, texts.NATIVE_WELCOMELOGIN_LOGIN);
  await page.unrouteAll();
  await signIn(page, 'es', '100200302');
  const number = page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER, { exact: true });
  await expect(number).toHaveValue('4111 1111 1111 1111');
});

test('the payment of a hold ends when it was paid elsewhere meanwhile', async ({
  page,
  airline,
}) => {
  const texts = translations.es;
  await page.clock.install();
  await page.goto('/');
  await expect(page.getByRole('heading').first()).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow MYB_PAYMENT_ON_HOLD');
  await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toBeVisible();

  const address = `http://localhost:${airline.port}/mx/es/payment?pnr=APARTA&lastName=Rivera`;
  const form = await (await fetch(address)).text();
  const readField = (name: string) => form.match(`name="${name}" value="([^"]+)"`)![1]!;
  const card = new URLSearchParams({
    payment: readField('payment'),
    price: readField('price'),
    ccNumber: '4111111111111111',
    expiryDate: '2099-01',
    securityCode: '123',
  });
  await fetch(`${address}&${card.toString()}`, { method: 'POST' });
  await page.clock.fastForward('01:10');
  await expect(page.getByText(texts.NATIVE_PAYMENT_ONHOLD_PAID_TITLE)).toBeVisible();
  await pressButton(page, texts.NATIVE_BOOKING_CONFIRMATION_TO_TRIPS);
  await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toHaveCount(0);
});
