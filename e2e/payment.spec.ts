import type { Page, Route } from '@playwright/test';

import { startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { acceptTerms, fillInCard } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const EXTRA = { es: 'Compensa tu huella', en: 'Offset your carbon' };

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const fill = (page: Page, key: keyof typeof texts, text: string) =>
    page.getByLabel(texts[key], { exact: true }).last().fill(text);

  const openExtras = async (page: Page) => {
    await page.goto('/');
    await expect(page.getByRole('button').first()).toBeVisible();
    await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
    await pressButton(page, 'Flow PURCHASE_EXTRA');
    await expect(page.getByText(EXTRA[language]).first()).toBeVisible();
  };

  const addExtra = async (page: Page) => {
    await pressButton(page, new RegExp(EXTRA[language]));
    await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
    await acceptTerms(page, language);
  };

  const openCheckout = async (page: Page) => {
    await openExtras(page);
    await addExtra(page);
  };

  const fillInGiftCard = async (page: Page) => {
    await pressButton(page, texts.NATIVE_CHECKOUT_UATP);
    await fill(page, 'NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER', '108012345678903');
    await fill(page, 'NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '0935');
    await fill(page, 'NATIVE_ADD_CARD_EMAIL_LABEL', 'ana@example.com');
  };

  /**
   * Loses the response to the first order, after the airline has charged the card. Returns a
   * function that counts the orders.
   */
  const loseFirstResponse = async (page: Page, loseResponse: (route: Route) => unknown) => {
    let orders = 0;
    await page.route(/purchase-order/, async (route) => {
      if (route.request().method() === 'POST') orders += 1;
      if (route.request().method() !== 'POST' || orders > 1) return route.continue();
      await route.fetch();
      await loseResponse(route);
    });
    return () => orders;
  };

  test.describe(`a payment in ${language}`, () => {
    test.use({ language });

    test('is confirmed after its response was lost, before the user can pay again', async ({
      page,
      context,
    }) => {
      await openCheckout(page);
      await fillInGiftCard(page);
      const orders = await loseFirstResponse(page, async (route) => {
        await context.setOffline(true);
        await route.abort();
      });
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_CONNECTION_LOST)).toBeVisible();
      await page.keyboard.press('Escape');
      await page.goBack();
      await expect(page.getByText(texts.NATIVE_PAYMENT_CONFIRMING)).toBeVisible();

      await context.setOffline(false);
      const confirmation = page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE);
      await expect(confirmation).toBeVisible();
      expect(orders()).toBe(1);
      const link = page.getByRole('link', { name: texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS });
      await link.click();
      await expect(page.getByText('**** 8903')).toBeVisible();
      // The details come from the paid cart, because the response is lost.
      await expect(
        page.getByText(texts.NATIVE_SHOPPINGCARTEXTRAS_EXTRAS, { exact: true }),
      ).toBeVisible();
      await expect(page.getByText('$0.00')).toHaveCount(0);
    });

    test('that takes long can be left, and Home shows its result', async ({ page }) => {
      await startAsGuest(page, language);
      await openCheckout(page);
      await fillInGiftCard(page);
      let endResponse = () => {};
      await loseFirstResponse(page, async (route) => {
        await new Promise<void>((resolve) => (endResponse = resolve));
        await route.abort();
      });
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_SLOW_TEXT)).toBeVisible({ timeout: 15_000 });
      // The trip shows the app whether the order was charged.
      const sendTrip = await delayRequests(page, /checkin\/pnr/);
      await pressButton(page, texts.NATIVE_PAYMENT_SLOW_LEAVE);
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_OPEN_TEXT)).toBeVisible();
      // The user can check in, whatever the result is.
      await expect(page.getByText(texts.NATIVE_HOME_CHECKIN_NOW, { exact: true })).toBeVisible();

      sendTrip();
      endResponse();
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_PAID_TITLE)).toBeVisible();
      await expect(page.getByRole('dialog')).toHaveCount(0);
    });

    test('that is declined after the user has followed a link is shown only on Home', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      await openCheckout(page);
      await fillInCard(page, language, '4000000000000002');
      const sendResponse = await delayRequests(page, /purchase-order/);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_CONFIRMING)).toBeVisible();
      await page.evaluate("location.hash = 'norvane://status'");
      await expect(page.getByText(texts.NATIVE_PAYMENT_SLOW_TEXT)).toBeVisible();
      await pressButton(page, texts.NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT);
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_OPEN_TEXT)).toBeVisible();

      sendResponse();
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_REFUSED_TITLE)).toBeVisible();
      await expect(page.getByText(texts.NATIVE_PAYMENT_DECLINED_TITLE)).toHaveCount(0);
    });

    test('is not repeated when the page reloads during it', async ({ page }) => {
      await openCheckout(page);
      await fillInCard(page, language, '4111111111111111');
      let isCharged = false;
      const orders = await loseFirstResponse(page, () => (isCharged = true));
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect.poll(() => isCharged).toBe(true);

      // The extra was already paid, so the step ends without a checkout.
      await openExtras(page);
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expect(page.getByText('PageList')).toBeVisible();
      expect(orders()).toBe(1);
    });

    test('that has not reached the airline yet cannot be repeated in another tab', async ({
      page,
      context,
    }) => {
      const otherTab = await context.newPage();
      await Promise.all([openExtras(page), openExtras(otherTab)]);
      for (const tab of [page, otherTab]) {
        await addExtra(tab);
        await fillInCard(tab, language);
      }
      const orderSent = page.waitForRequest(/purchase-order/);
      const sendOrder = await delayRequests(page, /purchase-order/);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await orderSent;
      await pressButton(otherTab, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      const title = texts.NATIVE_PAYMENT_EARLIER_TITLE;
      await expect(otherTab.getByText(title)).toBeVisible();

      sendOrder();
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
    });

    test('can be repeated with the same card and extras after the cart has expired', async ({
      page,
      airline,
    }) => {
      await openCheckout(page);
      await fillInCard(page, language);
      airline.setTime(new Date(Date.now() + 30 * 60_000));
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_EXPIRED_TITLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_PAYMENT_UNDERSTOOD);
      await pressButton(page, toPrefixPattern(texts.TRANSACT_TOTAL));
      await expect(page.getByRole('dialog').getByText(EXTRA[language])).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
    });

    test('keeps the form if it is declined, and ends the purchase if it may have been charged', async ({
      page,
    }) => {
      await openCheckout(page);
      await fillInCard(page, language, '4000000000000002');
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_DECLINED_TITLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_PAYMENT_UNDERSTOOD);
      const code = page.getByLabel(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC, { exact: true });
      await expect(code).toBeFocused();
      const valueOf = (key: keyof typeof texts) =>
        page.getByLabel(texts[key], { exact: true }).inputValue();
      expect(await valueOf('NATIVE_ADD_CARD_FULL_NAME_LABEL')).toBe('Ana Rivera');
      expect(await valueOf('NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC')).toBe('');

      await fillInCard(page, language, '4000000000000119');
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      const message = texts.NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP;
      await expect(page.getByText(message)).toBeVisible();
      await page.keyboard.press('Escape');
      await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toHaveCount(0);
    });
  });
}
