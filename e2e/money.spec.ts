import type { Page } from '@playwright/test';

import { checkInSteps } from './checkInSteps';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { acceptTerms, selectCardPayment, watchCharges } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const DAY = 86_400_000;
const AMOUNT = /\$[\d,]+(\.\d\d)?/;

const parseAmount = (text: string): number => Number(AMOUNT.exec(text)![0].replace(/[$,]/g, ''));

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards } = checkInSteps(language);

  const createTomorrowPattern = () => {
    const options = { timeZone: 'America/Mexico_City', day: 'numeric', month: 'long' } as const;
    const date = new Intl.DateTimeFormat(language === 'en' ? 'en-US' : 'es-MX', options);
    return new RegExp(`(^|\\D)${date.format(new Date(Date.now() + DAY))}\\D`, 'i');
  };
  const readTotal = async (page: Page) => {
    const total = page.getByRole('button', { name: texts.NATIVE_BOOKING_CART_INDICATOR_TITLE });
    return parseAmount(await total.innerText());
  };
  const readRow = async (page: Page, name: string) =>
    parseAmount(await page.getByText(name, { exact: true }).last().locator('../..').innerText());
  const expectAmount = (page: Page, amount: number) => {
    const text = `$${amount.toLocaleString('en-US', { minimumFractionDigits: 2 })}`;
    return expect(page.getByText(text).first()).toBeVisible();
  };

  const search = async (page: Page) => {
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
    await page.getByRole('tab', { name: texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ONE_WAY }).click();
    await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL}:`));
    await pressButton(page, /, MEX,/);
    await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL}:`));
    await pressButton(page, /, CUN,/);
    await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING}:`));
    await pressButton(page, createTomorrowPattern());
    await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
    await pressButton(page, new RegExp(`^${texts.NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS}:`));
    await page.getByLabel(texts.NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_LABEL).fill('NORTE10');
    await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);
    await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  };

  const selectFare = async (page: Page): Promise<number> => {
    await page
      .getByRole('button', { name: /^\d\d?:\d\d.* – \d\d?:\d\d/ })
      .nth(4)
      .click();
    const fare = page.getByRole('button', {
      name: toPrefixPattern(texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME),
    });
    const amounts = (await fare.innerText()).match(new RegExp(AMOUNT, 'g'))!;
    await fare.click();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    const declineLabel = texts.NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITHOUT_UPGRADE;
    await page.getByRole('link', { name: declineLabel.split('{')[0]! }).click();
    return parseAmount(amounts.at(-1)!);
  };

  const checkIn = async (page: Page) => {
    const buttonLabels = [
      texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN,
      texts.NATIVE_HOME_CHECKIN_NOW,
    ];
    await pressButton(page, /^MEX → CUN$/);
    const name = new RegExp(`^(${buttonLabels.join('|')})$`);
    await page.getByRole('button', { name }).last().click();
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
    await accept(page);
    await passHazards(page);
    await expect(page.getByRole('heading', { name: 'Hugo Salas' })).toBeVisible();
    if (language === 'en')
      await page
        .getByRole('radio', { name: texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA })
        .click();
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  };

  test.describe(`The total of a trip in ${language}`, () => {
    test.use({ language });

    test('is the same on every screen, and equals what the airline charges', async ({ page }) => {
      const charges = watchCharges(page);
      await openWelcome(page, language);
      // The member's tier includes neither seats nor bags.
      await signIn(page, language, '100200391');
      await search(page);
      const fare = await selectFare(page);

      await pressButton(
        page,
        new RegExp(`${texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER}$`),
      );
      await page.getByRole('radio', { name: /Hugo/ }).click();
      await pressButton(page, texts.NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA);
      if (language === 'es') await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await pressButton(page, /^25A, /);
      await pressButton(page, texts.NATIVE_BOOKING_SELECT_SEAT);
      expect(await readTotal(page)).toBe(fare);
      await pressButton(page, texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE);

      await pressButton(page, new RegExp(`^${texts.NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE} `));
      await pressButton(page, new RegExp(`^${texts.NATIVE_A11Y_ADD}: .*Hugo`));
      const bag = parseAmount(await page.getByRole('radio', { checked: true }).innerText());
      await pressButton(page, texts.NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_CTA);
      const expectedTotal = Math.round((fare + bag) * 100) / 100;
      await expect.poll(() => readTotal(page)).toBe(expectedTotal);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await page
        .getByRole('radio', { name: new RegExp(texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED) })
        .click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);

      await page.getByLabel(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC).first().fill('123');
      await expect.poll(() => readTotal(page)).toBe(expectedTotal);
      if (language === 'es') {
        await pressButton(page, new RegExp(texts.NATIVE_BOOKING_PAYMENT_BANK));
        await page.getByRole('radio', { name: 'Banco Alameda' }).click();
        await pressButton(page, /^Pagos/);
        await page.getByRole('radio', { name: /^12 meses/ }).click();
        await expect.poll(() => readTotal(page)).toBeGreaterThan(expectedTotal);
      }
      const total = await readTotal(page);
      await pressButton(page, new RegExp(texts.NATIVE_BOOKING_CART_INDICATOR_TITLE));
      await expect(page.getByText(texts.NATIVE_BOOKING_CART_PAGE_TITLE)).toBeVisible();
      await expectAmount(page, total);
      await page.goBack();
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      // The United States market offers the insurance again.
      if (language === 'en') {
        await page.getByText(texts.NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_CTA_EXIT).click();
      }
      await expect(page.getByText(texts.NATIVE_BOOKING_CONFIRMATION_NUMBER.trim())).toBeVisible();
      await expectAmount(page, total);
      await expect.poll(() => charges).toEqual([total]);
      await pressButton(page, texts.NATIVE_BOOKING_CONFIRMATION_TO_TRIPS);

      // During check-in, he buys a better seat and another bag, and pays for nothing else.
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await checkIn(page);
      const paidSeat = page.getByRole('button', { name: /^9[A-F], .*\$/ }).first();
      const seatPrice = parseAmount((await paidSeat.getAttribute('aria-label'))!);
      await paidSeat.click();
      await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      const anotherBag = page.getByRole('checkbox', { name: /\$/ }).first();
      const bagPrice = parseAmount(await anotherBag.innerText());
      const checkInTotal = seatPrice + bagPrice;
      await anotherBag.click();
      const bags = texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE;
      await expect.poll(() => readRow(page, bags)).toBe(bagPrice);
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      const extras = texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS;
      await expect(page.getByRole('heading', { name: extras })).toBeVisible();
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await selectCardPayment(page, language);
      await page.getByRole('radio').first().click();
      await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CVC).fill('123');
      await acceptTerms(page, language);
      expect(await readRow(page, texts.TRANSACT_TOTAL)).toBe(checkInTotal);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await page.getByRole('link', { name: texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS }).click();
      await expectAmount(page, checkInTotal);
      await expect.poll(() => charges).toEqual([total, checkInTotal]);
    });
  });
}
