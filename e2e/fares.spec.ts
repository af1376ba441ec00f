import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { expect, test } from './journey';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  test.describe(`fares in ${language}`, () => {
    test.use({ language });

    test('can be compared by benefits and cabin, and a flexible fare selected', async ({
      page,
    }) => {
      const close = async () => {
        await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
      };
      const link = (name: string) => page.getByRole('link', { name, exact: true });
      await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT');

      // The cart has a Classic fare, so its card is open.
      const classic = texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME;
      await expect(page.getByRole('button', { name: classic, expanded: true })).toBeVisible();
      await page
        .getByRole('button', { name: `${texts.NATIVE_A11Y_HELP}: ` })
        .first()
        .click();
      await expect(page.getByRole('dialog')).toBeVisible();
      await close();
      await expectNoAccessibilityViolations(page);

      await link(texts.NATIVE_COMPARE_FARES_TITLE).click();
      await expect(page.getByText(texts.NATIVE_COMPARE_FARES_BASIC_SUBTITLE)).toBeVisible();
      await expectNoAccessibilityViolations(page);
      await close();

      await link(texts.NATIVE_BOOKING_FLIGHT_DETAILS_TITLE).click();
      await expect(page.getByText(texts.TRANSACT_AMENITY_SNACK)).toBeVisible();
      await page.getByRole('button', { name: classic, expanded: false }).click();
      await page
        .getByRole('dialog', { name: texts.NATIVE_FARE_TITLE })
        .getByRole('button', { name: texts.NATIVE_BRANDED_FARE_CARD_ALTIVA_NAME })
        .click();
      await expect(page.getByText(texts.TRANSACT_AMENITY_PREMIUM_MEAL)).toBeVisible();
      await page.getByRole('switch').click();
      await expectNoAccessibilityViolations(page);
      await page
        .getByRole('button', { name: texts.NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_ALTIVA_FLEX })
        .click();

      // The return flight has to be flexible, too, so Basic is disabled.
      const openFlight = page.getByRole('button', { name: / – /, expanded: true });
      await expect(openFlight).toHaveCount(0);
      await expect(page.getByText(texts.NATIVE_BOOKING_RESULT_BINDS_FLEX)).toBeVisible();
      await page.getByRole('button', { name: / – / }).first().click();
      const basic = { name: toPrefixPattern(texts.NATIVE_BRANDED_FARE_CARD_BASIC_NAME) };
      await expect(page.getByRole('button', basic)).toBeDisabled();
    });
  });
}
