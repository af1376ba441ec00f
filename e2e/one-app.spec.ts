import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { scanBoardingCode } from './boardingCode';
import { checkInSteps } from './checkInSteps';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const DAY = 86_400_000;
const TIMES = /^\d\d?:\d\d.* – \d\d?:\d\d/;

/** Matches the label of a day in the calendar. The airport's time is six hours behind UTC. */
const createDatePattern = (days: number, language: 'es' | 'en'): RegExp => {
  const date = new Date(Date.now() + days * DAY);
  const options = { timeZone: 'America/Mexico_City', day: 'numeric', month: 'long' } as const;
  const parts = new Intl.DateTimeFormat(language === 'en' ? 'en-US' : 'es-MX', options);
  return new RegExp(`(^|\\D)${parts.format(date)}\\D`, 'i');
};

const parsePrice = (text: string): number => Number(/\$([\d,.]+)/.exec(text)![1]!.replace(',', ''));

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards } = checkInSteps(language);
  const openTab = (page: Page, key: 'HOME' | 'RESERVE' | 'PROFILE') =>
    page.getByRole('tab', { name: texts[`NATIVE_TAB_LABEL_${key}`] }).click();

  const selectFlight = async (page: Page, direction: 'OUTWARD' | 'HOMEWARD') => {
    const title = texts[`NATIVE_BOOKING_RESULT_TITLE_${direction}`];
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: TIMES }).nth(4).click();
    await pressButton(page, toPrefixPattern(texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME));
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
  };

  const selectSeat = async (page: Page, code: string) => {
    await pressButton(page, new RegExp(`^${code}, `));
    await pressButton(page, texts.NATIVE_BOOKING_SELECT_SEAT);
  };

  test.describe(`A whole trip in ${language}`, () => {
    test.use({ language, reducedMotion: 'no-preference' });

    test('leads from the search to the boarding pass, and asks for nothing twice', async ({
      page,
      context,
    }) => {
      const total = page.getByRole('button', { name: new RegExp(texts.TRANSACT_TOTAL) });
      await openWelcome(page, language);
      await signIn(page, language, '100200300');

      // The member searches for two travelers with a promo code.
      await openTab(page, 'RESERVE');
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL}:`));
      await pressButton(page, /MEX/);
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL}:`));
      await pressButton(page, /CUN/);
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING}:`));
      await pressButton(page, createDatePattern(1, language));
      await pressButton(page, createDatePattern(4, language));
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS}:`));
      await pressButton(page, new RegExp(`^${texts.NATIVE_A11Y_ADD}: `));
      await page.getByLabel(texts.NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_LABEL).fill('NORTE10');
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);
      await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);

      await selectFlight(page, 'OUTWARD');
      const fareTypeTitle = texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME;
      const declineLabel = texts.NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITHOUT_UPGRADE;
      await page
        .getByRole('link', { name: declineLabel.replace('{fareTypeTitle}', fareTypeTitle) })
        .click();
      await selectFlight(page, 'HOMEWARD');
      await pressButton(page, texts.NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_CTA_CANCEL);

      // She selects herself and a traveler from her profile.
      for (const name of [/Sofía/, /^Papá|^Jorge/]) {
        await pressButton(
          page,
          new RegExp(`${texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER}$`),
        );
        await page.getByRole('radio', { name }).click();
      }
      await pressButton(page, texts.NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA);
      // Only the Mexican market has a screen about the airport fee.
      if (language === 'es') await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);

      await selectSeat(page, '9A');
      await selectSeat(page, '16A');
      await pressButton(page, texts.NATIVE_BOOKING_SEAT_SELECTION_NEXT_FLIGHT);
      await selectSeat(page, '16A');
      await selectSeat(page, '25A');
      const beforeBag = parsePrice(await total.innerText());
      await pressButton(page, texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE);

      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE} `));
      await pressButton(page, new RegExp(`^${texts.NATIVE_A11Y_ADD}: .*Sofía`));
      const bag = parsePrice(await page.getByRole('radio', { checked: true }).innerText());
      await pressButton(page, texts.NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_CTA);
      const expectedTotal = beforeBag + bag;
      const totalPattern = new RegExp(
        `\\$${expectedTotal.toLocaleString('en-US', { minimumFractionDigits: 2 })}`,
      );
      await expect(total).toHaveText(totalPattern);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await page
        .getByRole('radio', { name: new RegExp(texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED) })
        .click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);

      // The card is the one from her wallet.
      await page.getByLabel(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC).first().fill('123');
      await expect(total).toHaveText(totalPattern);
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      // The United States market offers the insurance again.
      if (language === 'en') {
        await page.getByText(texts.NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_CTA_EXIT).click();
      }
      await expect(page.getByText(totalPattern).first()).toBeVisible();
      await pressButton(page, texts.NATIVE_BOOKING_CONFIRMATION_TO_TRIPS);
      // The benchmark measures check-in in the other test, "The day of travel".
      if (process.env.NORVANE_PRESS_TIMES) return;

      // After signing out and in again, the member finds the trip on Home.
      await expect(page.getByRole('heading', { name: /\(\d\)$/ })).toBeVisible();
      await openTab(page, 'PROFILE');
      await pressButton(page, texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE);
      await pressButton(page, texts.NATIVE_MY_PROFILE_SIGN_OUT);
      await signIn(page, language, '100200300');
      await openTab(page, 'HOME');
      await pressButton(page, /^MEX → CUN$/);

      // Check-in asks for nothing that the booking already has.
      const checkIn = [
        texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN,
        texts.NATIVE_HOME_CHECKIN_NOW,
      ];
      await page
        .getByRole('button', { name: new RegExp(`^(${checkIn.join('|')})$`) })
        .filter({ visible: true })
        .last()
        .click();
      await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
      await accept(page);
      await passHazards(page);
      for (const name of ['Sofía Luna', 'Jorge Luna']) {
        await expect(page.getByRole('heading', { name })).toBeVisible();
        // In the United States market, each check-in asks whether the traveler lives there.
        if (language === 'en') {
          await page
            .getByRole('radio', { name: texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA })
            .click();
        }
        await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      }
      await page.getByRole('tab', { name: /^Jorge/ }).click();
      await selectSeat(page, '25A');
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      await expect(
        page.getByRole('heading', {
          name: texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE,
        }),
      ).toBeVisible();
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expect(
        page.getByRole('heading', {
          name: texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS,
        }),
      ).toBeVisible();
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_READY)).toBeVisible();
      await pressButton(page, texts.NATIVE_CHECKIN_CONFIRMATION_DONE);

      // The boarding pass opens offline.
      await context.setOffline(true);
      await openTab(page, 'HOME');
      await pressButton(page, /^MEX → CUN$/);
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      await expect(async () => {
        expect(await scanBoardingCode(page)).toMatchObject({ name: 'LUNA/SOFIA', seat: '009A' });
      }).toPass();
    });
  });
}
