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

  /** An extra for two, on the way to be paid. */
  const chooseExtra = async (page: Page) => {
    await pressButton(page, new RegExp(EXTRA[language]));
    await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
    await acceptTerms(page, language);
  };

  const openCheckout = async (page: Page) => {
    await openExtras(page);
    await chooseExtra(page);
  };

  const fillInGiftCard = async (page: Page) => {
    await pressButton(page, texts.NATIVE_CHECKOUT_UATP);
    await fill(page, 'NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER', '108012345678903');
    await fill(page, 'NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '0935');
    await fill(page, 'NATIVE_ADD_CARD_EMAIL_LABEL', 'ana@example.com');
  };

  /** Keeps the answer of the first order back: the airline has charged the card by then. */
  const loseFirstAnswer = async (page: Page, lose: (route: Route) => unknown) => {
    let orders = 0;
    await page.route(/purchase-order/, async (route) => {
      if (route.request().method() === 'POST') orders += 1;
      if (route.request().method() !== 'POST' || orders > 1) return route.continue();
      await route.fetch();
      await lose(route);
    });
    return () => orders;
  };

  test.describe(`what becomes of a payment in ${language}`, () => {
    test.use({ language });

    test('whose answer is lost is told before anybody can pay again', async ({ page, context }) => {
      await openCheckout(page);
      await fillInGiftCard(page);
      const orders = await loseFirstAnswer(page, async (route) => {
        await context.setOffline(true);
        await route.abort();
      });
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_CONNECTION_LOST)).toBeVisible();
      await page.keyboard.press('Escape');
      await page.goBack();
      await expect(page.getByText(texts.NATIVE_PAYMENT_CONFIRMING)).toBeVisible();

      await context.setOffline(false);
      const done = page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE);
      await expect(done).toBeVisible();
      expect(orders()).toBe(1);
      const link = page.getByRole('link', { name: texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS });
      await link.click();
      await expect(page.getByText('**** 8903')).toBeVisible();
      // The cart that was paid tells what stood in the lost answer.
      await expect(
        page.getByText(texts.NATIVE_SHOPPINGCARTEXTRAS_EXTRAS, { exact: true }),
      ).toBeVisible();
      await expect(page.getByText('$0.00')).toHaveCount(0);
    });

    test('that takes long can be left, and Home tells its result', async ({ page }) => {
      await startAsGuest(page, language);
      await openCheckout(page);
      await fillInGiftCard(page);
      let answer = () => {};
      await loseFirstAnswer(page, async (route) => {
        await new Promise<void>((resolve) => (answer = resolve));
        await route.abort();
      });
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_SLOW_TEXT)).toBeVisible({ timeout: 15_000 });
      await pressButton(page, texts.NATIVE_PAYMENT_SLOW_LEAVE);
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_OPEN_TEXT)).toBeVisible();
      // Whatever becomes of it, they can go on to their pass.
      await expect(page.getByText(texts.NATIVE_HOME_CHECKIN_NOW, { exact: true })).toBeVisible();

      answer();
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_PAID_TITLE)).toBeVisible();
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toHaveCount(0);
    });

    test('that is declined after somebody has followed a link is told on Home alone', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      await openCheckout(page);
      await fillInCard(page, language, '4000000000000002');
      const answer = await delayRequests(page, /purchase-order/);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_PAYMENT_CONFIRMING)).toBeVisible();
      await page.evaluate("location.hash = 'norvane://status'");
      await expect(page.getByText(texts.NATIVE_PAYMENT_SLOW_TEXT)).toBeVisible();
      await pressButton(page, texts.NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT);
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_OPEN_TEXT)).toBeVisible();

      answer();
      await expect(page.getByText(texts.NATIVE_HOME_ORDER_REFUSED_TITLE)).toBeVisible();
      await expect(page.getByText('22111310')).toHaveCount(0);
    });

    test('during which the page is loaded anew is not made again', async ({ page }) => {
      await openCheckout(page);
      await fillInCard(page, language, '4111111111111111');
      let isCharged = false;
      const orders = await loseFirstAnswer(page, () => (isCharged = true));
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect.poll(() => isCharged).toBe(true);

      // What is paid is there: the step ends without a checkout.
      await openExtras(page);
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expect(page.getByText('PageList')).toBeVisible();
      expect(orders()).toBe(1);
    });

    test('that has not reached the airline yet is made in no other tab', async ({
      page,
      context,
    }) => {
      const otherTab = await context.newPage();
      await Promise.all([openExtras(page), openExtras(otherTab)]);
      for (const tab of [page, otherTab]) {
        await chooseExtra(tab);
        await fillInCard(tab, language);
      }
      const isOrdered = page.waitForRequest(/purchase-order/);
      const send = await delayRequests(page, /purchase-order/);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await isOrdered;
      await pressButton(otherTab, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      const title = texts.NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP;
      await expect(otherTab.getByText(title)).toBeVisible();

      send();
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
    });

    test('that comes too late for its cart is made again with the same card and purchases', async ({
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

    test('that is declined keeps the form, and one that was perhaps charged ends the purchase', async ({
      page,
    }) => {
      await openCheckout(page);
      await fillInCard(page, language, '4000000000000002');
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText('22111310')).toBeVisible();
      await pressButton(page, /^(entendido|got it)$/i);
      const code = page.getByLabel(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC, { exact: true });
      await expect(code).toBeFocused();
      const valueOf = (key: keyof typeof texts) =>
        page.getByLabel(texts[key], { exact: true }).inputValue();
      expect(await valueOf('NATIVE_ADD_CARD_FULL_NAME_LABEL')).toBe('Ana Rivera');
      expect(await valueOf('NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC')).toBe('');

      await fillInCard(page, language, '4000000000000119');
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      const told = texts.NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP;
      await expect(page.getByText(told)).toBeVisible();
      await page.keyboard.press('Escape');
      await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toHaveCount(0);
    });
  });
}
