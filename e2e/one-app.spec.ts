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

/** As a button of the calendar says it in full. At the airport it is six hours earlier than in Greenwich. */
const dayIn = (days: number, language: 'es' | 'en'): RegExp => {
  const date = new Date(Date.now() + days * DAY);
  const options = { timeZone: 'America/Mexico_City', day: 'numeric', month: 'long' } as const;
  const parts = new Intl.DateTimeFormat(language === 'en' ? 'en-US' : 'es-MX', options);
  return new RegExp(`(^|\\D)${parts.format(date)}\\D`, 'i');
};

const priceIn = (text: string): number => Number(/\$([\d,.]+)/.exec(text)![1]!.replace(',', ''));

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards } = checkInSteps(language);
  const openTab = (page: Page, key: 'HOME' | 'RESERVE' | 'PROFILE') =>
    page.getByRole('tab', { name: texts[`NATIVE_TAB_LABEL_${key}`] }).click();

  /** Takes Classic on a flight in the middle of the day. */
  const takeFlight = async (page: Page, way: 'OUTWARD' | 'HOMEWARD') => {
    const title = texts[`NATIVE_BOOKING_RESULT_TITLE_${way}`];
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: TIMES }).nth(4).click();
    await pressButton(page, toPrefixPattern(texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME));
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
  };

  const takeSeat = async (page: Page, code: string) => {
    await pressButton(page, new RegExp(`^${code}, `));
    await pressButton(page, texts.NATIVE_BOOKING_SELECT_SEAT);
  };

  test.describe(`One app in ${language}`, () => {
    test.use({ language, reducedMotion: 'no-preference' });

    test('leads from the first search to the gate, and asks for nothing twice', async ({
      page,
      context,
    }) => {
      const total = page.getByRole('button', { name: new RegExp(texts.TRANSACT_TOTAL) });
      await openWelcome(page, language);
      await signIn(page, language, '100200300');

      // A search for two, with a coupon.
      await openTab(page, 'RESERVE');
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL}:`));
      await pressButton(page, /MEX/);
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL}:`));
      await pressButton(page, /CUN/);
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING}:`));
      await pressButton(page, dayIn(1, language));
      await pressButton(page, dayIn(4, language));
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS}:`));
      await pressButton(page, new RegExp(`^${texts.NATIVE_A11Y_ADD}: `));
      await page.getByLabel(texts.NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_LABEL).fill('NORTE10');
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);
      await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);

      await takeFlight(page, 'OUTWARD');
      const { fareTypeTitle = texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME } = {};
      const stay = texts.NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITHOUT_UPGRADE;
      await page
        .getByRole('link', { name: stay.replace('{fareTypeTitle}', fareTypeTitle) })
        .click();
      await takeFlight(page, 'HOMEWARD');
      await pressButton(page, texts.NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_CTA_CANCEL);

      // The member and one of the travellers in the profile.
      for (const name of [/Sofía/, /^Papá|^Jorge/]) {
        await pressButton(
          page,
          new RegExp(`${texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER}$`),
        );
        await page.getByRole('radio', { name }).click();
      }
      await pressButton(page, texts.NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA);
      // Mexico has an airport fee to tell of.
      if (language === 'es') await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);

      await takeSeat(page, '9A');
      await takeSeat(page, '16A');
      await pressButton(page, texts.NATIVE_BOOKING_SEAT_SELECTION_NEXT_FLIGHT);
      await takeSeat(page, '16A');
      await takeSeat(page, '25A');
      const beforeBag = priceIn(await total.innerText());
      await pressButton(page, texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE);

      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE} `));
      await pressButton(page, new RegExp(`^${texts.NATIVE_A11Y_ADD}: .*Sofía`));
      const bag = priceIn(await page.getByRole('radio', { checked: true }).innerText());
      await pressButton(page, texts.NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_CTA);
      const sum = beforeBag + bag;
      const written = new RegExp(`\\$${sum.toLocaleString('en-US', { minimumFractionDigits: 2 })}`);
      await expect(total).toHaveText(written);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await page
        .getByRole('radio', { name: new RegExp(texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED) })
        .click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);

      // The card is the one in the wallet.
      await page.getByLabel(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC).first().fill('123');
      await expect(total).toHaveText(written);
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      // The market of the United States offers the insurance once more.
      if (language === 'en') {
        await page.getByText(texts.NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_CTA_EXIT).click();
      }
      await expect(page.getByText(written).first()).toBeVisible();
      await pressButton(page, texts.NATIVE_BOOKING_CONFIRMATION_TO_TRIPS);
      // How soon check-in answers is measured on the day of travel.
      if (process.env.NORVANE_PRESS_TIMES) return;

      // Whoever signs out and in again finds the trip on Home.
      await expect(page.getByRole('heading', { name: /\(\d\)$/ })).toBeVisible();
      await openTab(page, 'PROFILE');
      await pressButton(page, texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE);
      await pressButton(page, texts.NATIVE_MY_PROFILE_SIGN_OUT);
      await signIn(page, language, '100200300');
      await openTab(page, 'HOME');
      await pressButton(page, /^MEX → CUN$/);

      // Check-in knows everything already.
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
        // The market of the United States asks who lives there, at each check-in anew.
        if (language === 'en') {
          await page
            .getByRole('radio', { name: texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA })
            .click();
        }
        await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      }
      await page.getByRole('tab', { name: /^Jorge/ }).click();
      await takeSeat(page, '25A');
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

      // The pass opens without a network.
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
