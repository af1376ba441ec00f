import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';
import { translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const openWallet = (page: Page) =>
    page.evaluate("NavigationService.showModal({ screen: 'MY_PAYMENT_METHODS' })");

  const openCard = async (page: Page) => {
    // The second button with this name is the card's favorite button.
    await page.getByRole('button', { name: /0005/ }).first().click();
    return page.getByLabel(texts.NATIVE_ADD_CARD_FULL_NAME_LABEL, { exact: true });
  };

  test.describe(`The wallet in ${language}`, () => {
    test.use({ language });

    test('a favorite card is selected for a payment, and can be changed and removed', async ({
      page,
    }) => {
      await openWelcome(page, language);
      await signIn(page, language, '100200300');
      await expect(page.getByRole('tab')).toHaveCount(5);
      await openWallet(page);
      const reminder = page.getByText(
        texts.NATIVE_MY_PAYMENT_METHODS_FAVORITE_REMINDER_NOTIFICATION,
      );
      await expect(reminder).toBeVisible();
      await expectNoAccessibilityViolations(page);
      // The hint covers the next card, so it closes when the focus moves on.
      const closeHint = page.getByRole('button', {
        name: texts.NATIVE_MY_PROFILE_ONBOARDING_FINISH_CTA,
      });
      await closeHint.press('Tab');
      await expect(closeHint).toHaveCount(0);
      const favoriteButtons = page.getByRole('button', {
        name: texts.NATIVE_BOOKING_PAYMENT_FAVORITE_CHOOSE,
      });
      await favoriteButtons.last().click();
      await expect(page.getByRole('alert').filter({ hasText: 'AMEX 0005' })).toBeVisible();
      await expect(reminder).toHaveCount(0);
      await expect(favoriteButtons).toHaveCount(1);

      await openBookingStep(page, 'BOOKING_PAYMENT');
      const favorite = { name: texts.NATIVE_BOOKING_PAYMENT_FAVORITE_FORGET };
      await expect(page.getByRole('button', favorite)).toBeInViewport();
      await page.evaluate('NavigationService.dismissAllModals()');
      await openWallet(page);

      const holder = await openCard(page);
      await holder.fill('Sofía Luna Paz');
      await expectNoAccessibilityViolations(page);
      await page.context().setOffline(true);
      await pressButton(page, texts.NATIVE_ADD_CARD_SAVE_CHANGES);
      const offlineNotice = page.getByRole('heading', {
        name: texts.NATIVE_ALERT_NO_INTERNET_TITLE,
      });
      await expect(offlineNotice).toBeVisible();
      await page.context().setOffline(false);
      await pause(page);
      await page.keyboard.press('Escape');
      await expect(offlineNotice).toHaveCount(0);
      await pressButton(page, texts.NATIVE_ADD_CARD_SAVE_CHANGES);
      await expect(holder).toHaveCount(0);

      await openCard(page);
      await expect(holder).toHaveValue('Sofía Luna Paz');
      await pressButton(page, texts.NATIVE_ADD_CARD_REMOVE_CARD);
      await pressButton(page, texts.NATIVE_BUTTON_ACCEPT);
      await expect(page.getByRole('button', { name: /0005/ })).toHaveCount(0);
      await expect(reminder).toBeVisible();
    });
  });
}
