import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const SAVED_VISA = 'store.getState().shoppingCart.cartModel.travelerInfo.first().visaInfo.number';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const { openCheckIn, accept, passHazards, goToMissing } = checkInSteps(language);

  const declareHealth = async (page: Page, isFamily = false) => {
    const heading = texts.NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE;
    await expect(page.getByRole('heading', { name: heading })).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    if (isFamily) {
      await page.getByRole('radio', { name: 'Ana Rivera' }).click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    }
    const declare = async (question: string | RegExp) => {
      await expect(page.getByRole('heading', { name: question })).toBeVisible();
      await page.getByRole('radio').first().click();
    };
    await declare(texts.NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_TITLE);
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    if (isFamily) {
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await declare(/^1\/2/);
      await pressButton(
        page,
        texts.NATIVE_ATTESTATION_PASSENGER_DECLARATION_SELECTION_NEXT_PASSENGER,
      );
      await declare(/^2\/2/);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    }
    await page.getByRole('checkbox', { name: texts.NATIVE_ATTESTATION_PRIVACY_ACCEPT }).click();
    await pressButton(page, texts.NATIVE_ATTESTATION_SUBMIT_OVERLAY_TITLE);
    await page.getByRole('checkbox', { name: /Ana Rivera/ }).click();
    await pressButton(page, texts.NATIVE_ATTESTATION_SUBMIT_OVERLAY_SEND_DECLARATION);
    await expect(
      page.getByText(texts.NATIVE_ATTESTATION_SUBMIT_OVERLAY_SUCCESS_TITLE),
    ).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
  };

  /** A declaration that was already sent is kept, and needs no second signature. */
  const continueDeclared = async (page: Page) => {
    await expect(page.getByText(texts.NATIVE_ATTESTATION_DECLARATION_ACCEPTED)).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
  };

  /** In English, the market is the United States, which asks whether the traveler lives there. */
  const answerResidence = async (page: Page) => {
    if (language !== 'en') return;
    const label = texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA;
    await page.getByRole('radio', { name: label }).click();
  };

  const selectOption = async (page: Page, placeholder: string, option: RegExp) => {
    await page.getByText(placeholder, { exact: true }).first().click();
    // The page below can have the same text.
    await page.getByRole('radio', { name: option }).first().click();
  };

  const selectDate = async (page: Page, parts: readonly string[]) => {
    for (const [index, part] of parts.entries()) {
      await page.getByRole('combobox').nth(index).selectOption(part);
    }
  };

  const selectPassportCountries = async (page: Page) => {
    const placeholder = texts[`${FIELD}PASSPORT_ISSUER_PLACEHOLDER`];
    const open = page.getByText(placeholder, { exact: true });
    for (let remaining = await open.count(); remaining > 0; remaining -= 1) {
      await selectOption(page, placeholder, /^M[eé]xico$/);
      await expect(open).toHaveCount(remaining - 1);
    }
  };

  const fillInPassport = async (page: Page) => {
    await goToMissing(page);
    await page.getByLabel(texts[`${FIELD}CONTACT_NUMBER`]).fill('5512345678');
    await goToMissing(page);
    await page.getByLabel(texts[`${FIELD}PASSPORT`], { exact: true }).fill('G12345678');
    await selectPassportCountries(page);
    await selectDate(page, ['05', '06', '2032']);
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  };

  const fillInAddress = async (page: Page) => {
    const address = texts.NATIVE_DESTINATION_SECTION_LABEL_ADDRESS;
    await page.getByRole('textbox', { name: address }).fill('1 Main Street');
    await page.getByLabel(texts.NATIVE_DESTINATION_SECTION_LABEL_CITY).fill('New York');
    await page.getByLabel(texts.NATIVE_DESTINATION_SECTION_LABEL_ZIP).fill('10001');
    await selectOption(
      page,
      texts.NATIVE_DESTINATION_SECTION_LABEL_ESTATE_PLACEHOLDER,
      /^New York/,
    );
  };

  const fillInContact = async (page: Page) => {
    await page.getByLabel(texts.NATIVE_EMERGENCY_LABEL_FIRST_NAME).fill('Luis ');
    await page.getByLabel(texts.NATIVE_EMERGENCY_LABEL_LAST_NAME).fill('Rivera');
    await page.getByLabel(texts[`${FIELD}CONTACT_NUMBER`]).fill('5587654321');
    await selectOption(
      page,
      texts.NATIVE_EMERGENCY_LABEL_RELATIONSHIP_PLACEHOLDER,
      /^(Hermano|Brother)$/,
    );
  };

  /** The checkbox that copies data to all travelers is never checked in advance. */
  const applyToAll = async (page: Page, name: string) => {
    const box = page.getByRole('checkbox', { name });
    await expect(box).not.toBeChecked();
    await box.click();
  };

  const fillInVisa = async (page: Page) => {
    await page.getByLabel(texts.NATIVE_TIMATIC_PHYSICAL_VISA_LABEL, { exact: true }).click();
    await page.getByLabel(texts.NATIVE_TIMATIC_VISA_NUMBER_LABEL, { exact: true }).fill('K1234567');
    await selectDate(page, ['05', '06', '2032']);
    await selectOption(page, texts.NATIVE_TIMATIC_CITY_VISA_ISSUED_PLACEHOLDER, /^M[eé]xico$/);
  };

  const fillInStay = async (page: Page, reason?: string) => {
    const back = page.getByLabel(texts.NATIVE_TIMATIC_RETURN_DATE_LABEL);
    await expect(back).toBeVisible();
    if (reason) {
      const { NATIVE_TIMATIC_TYPE_OF_STAY_PLACEHOLDER: placeholder } = texts;
      await selectOption(page, placeholder, new RegExp(reason));
    }
    const day = new Date(Date.now() + 14 * 24 * 3600_000);
    const [dd, mm] = [day.getDate(), day.getMonth() + 1].map((part) => `${part}`.padStart(2, '0'));
    await back.fill((language === 'en' ? [mm, dd] : [dd, mm]).join('') + day.getFullYear());
    await expectNoAccessibilityViolations(page);
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  };

  test.describe(`check-in in ${language}`, () => {
    test.use({ language });

    test('one of several travelers checks in for a domestic flight', async ({ page }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'SEXTET');
      await openCheckIn(page);
      for (const name of ['Ana', 'Rosa', 'Iván', 'Nora', 'Saúl']) {
        await page.getByRole('checkbox', { name: `${name} Rivera` }).click();
      }
      await expectNoAccessibilityViolations(page);
      await accept(page);
      await passHazards(page);

      await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toBeVisible();
      await expectNoAccessibilityViolations(page);
      await goToMissing(page);
      await page.getByLabel(texts[`${FIELD}EMAIL`]).fill('luis@example.com');
      await page.getByLabel(texts[`${FIELD}CONTACT_NUMBER`]).fill('5512345678');
      if (language === 'en') await goToMissing(page);
      await answerResidence(page);
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toHaveCount(0);
      await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
      await page.getByText(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION).click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
      await expect(page.getByText(texts.NATIVE_TIMATIC_VIEW_BOARDING_PASS)).toBeVisible();
      await page.evaluate('NavigationService.dismissAllModals()');

      // The other travelers check in later. Luis is checked in: he adds a bag, and keeps his seat.
      await openCheckIn(page);
      for (const name of ['Ana', 'Rosa', 'Iván', 'Nora', 'Saúl']) {
        await page.getByRole('checkbox', { name: `${name} Rivera` }).click();
      }
      await pressButton(page, texts.NATIVE_CHECKIN_ADD_BAGS);
      await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toBeVisible();
      await page.goBack();
      await pressButton(page, texts.NATIVE_CHECKIN_CHANGE_SEATS);
      await expect(page.getByRole('tab', { name: /^Luis/ })).toContainText(/\d+[A-F]/);
    });

    test('a flight to the United States asks for all documents, and keeps the input after a restart', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'VISADO');
      await openCheckIn(page);
      await accept(page);
      const entry = page.getByText(texts.NATIVE_USA_COVID_RESTRICTION_FORM_TITLE);
      await expect(entry).toBeVisible();
      // Going back twice skips no question.
      await page.goBack();
      await page.goBack();
      await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await expect(entry).toBeVisible();
      await page.getByRole('checkbox', { name: 'Ana Rivera' }).click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await declareHealth(page);
      await passHazards(page);

      await goToMissing(page);
      await page.getByRole('radio', { name: texts.TRANSACT_PAX_FEMALE }).click();
      await page.getByLabel(texts[`${FIELD}CONTACT_NUMBER`]).fill('5512345678');
      await page.getByLabel(texts[`${FIELD}BIRTHDAY`]).fill('05051990');
      await goToMissing(page);
      // The link to the missing fields focuses the first one.
      await expect(page.getByLabel(texts[`${FIELD}PASSPORT`], { exact: true })).toBeFocused();
      await page.keyboard.type('G12 345 678');

      if (language === 'en') {
        // A resident gives no address for the first night.
        const address = page.getByText(texts.NATIVE_CONTACT_TRACING_DESTINATION_SECTION_TITLE);
        await expect(address).toBeVisible();
        await page
          .getByRole('radio', { name: texts.TRANSACT_BKN_INSURANCE_RESIDE_USA_MOBILE })
          .click();
        await expect(address).toHaveCount(0);
      }
      await answerResidence(page);

      // The phone dies. After the restart, the input and the declaration are still there.
      const hasPassportNumber =
        'Object.values(store.getState().form).some((form) => form.values.passportNumber)';
      await expect.poll(() => page.evaluate(hasPassportNumber)).toBe(true);
      await pause(page);
      await page.reload();
      await openCheckIn(page);
      await accept(page);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await continueDeclared(page);
      await passHazards(page);
      await goToMissing(page);
      const number = page.getByLabel(texts[`${FIELD}PASSPORT`], { exact: true });
      await expect(number).toHaveValue('G12345678');
      await selectPassportCountries(page);
      await selectDate(page, ['05', '06', '2032']);

      await goToMissing(page);
      await fillInAddress(page);
      await goToMissing(page);
      await fillInContact(page);
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await expect(page.getByText(texts.NATIVE_HAVE_FILLED_COPY)).toHaveCount(0);

      await fillInStay(page, texts.NATIVE_TIMATIC_TYPE_OF_STAY_VACATION);
      if (language === 'en') {
        // A US citizen enters the country with a second passport, and needs no visa.
        await page.getByLabel(texts.NATIVE_TIMATIC_NO_VISA_LABEL).click();
        await page.getByRole('link', { name: texts.NATIVE_TIMATIC_NO_VISA_CITIZEN }).click();
        await pressButton(
          page,
          toPrefixPattern(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_PASSPORT_LABEL),
        );
        await page
          .getByRole('link', { name: texts.NATIVE_PASSPORT_SCANNER_DETAILS_SECONDARY_CTA })
          .click();
        await number.fill('555000111');
        await pressButton(page, toPrefixPattern(texts[`${FIELD}PASSPORT_NATIONALITY`]));
        await page.getByRole('radio', { name: 'United States' }).first().click();
        await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
        await expect(page.getByText(texts.NATIVE_HAVE_FILLED_COPY)).toHaveCount(0);
        await expect(page.getByText(texts.NATIVE_TIMATIC_TYPE_OF_VISA_SELECT_COPY)).toHaveCount(0);
        return;
      }
      await fillInVisa(page);
      await expectNoAccessibilityViolations(page);
      // The travel documents survive a restart, too.
      await pause(page);
      await page.reload();
      await openCheckIn(page);
      await accept(page);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await continueDeclared(page);
      await passHazards(page);
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      // The stay can still be corrected, and going back in between loses nothing.
      const { NATIVE_TIMATIC_TYPE_OF_STAY_BUSINESS: business } = texts;
      await selectOption(page, texts.NATIVE_TIMATIC_TYPE_OF_STAY_VACATION, new RegExp(business));
      await page.goBack();
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await expect(page.getByText(business)).toBeVisible();
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      const visa = page.getByLabel(texts.NATIVE_TIMATIC_VISA_NUMBER_LABEL, { exact: true });
      await expect(visa).toHaveValue('K1234567');
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await expect(page.getByText(texts.NATIVE_TIMATIC_TYPE_OF_VISA_SELECT_COPY)).toHaveCount(0);
      expect(await page.evaluate(SAVED_VISA)).toBe('K1234567');
    });

    test('a family enters data that applies to all travelers only once', async ({ page }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'CUATRO');
      await openCheckIn(page);
      await accept(page);
      await page.getByRole('checkbox').first().click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await declareHealth(page, true);
      await passHazards(page);

      const passport = page.getByLabel(texts[`${FIELD}PASSPORT`], { exact: true });
      const fillInPassportDetails = async () => {
        await selectPassportCountries(page);
        await selectDate(page, ['05', '06', '2032']);
      };
      await goToMissing(page);
      await page.getByLabel(texts[`${FIELD}CONTACT_NUMBER`]).fill('5512345678');
      await goToMissing(page);
      await passport.fill('G11111111');
      await fillInPassportDetails();
      await goToMissing(page);
      await fillInAddress(page);
      await applyToAll(page, texts.NATIVE_DESTINATION_SECTION_LABEL_ALL_PAX);
      await goToMissing(page);
      await fillInContact(page);
      await applyToAll(page, texts.NATIVE_EMERGENCY_LABEL_FOR_ALL_PAX);
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await fillInStay(page, texts.NATIVE_TIMATIC_TYPE_OF_STAY_VACATION);
      await fillInVisa(page);
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);

      // For the infant and for Luis, only the travel documents are missing.
      await expect(page.getByRole('heading', { name: 'Bruno Rivera' })).toBeVisible();
      await goToMissing(page);
      await passport.fill('G22222222');
      await fillInPassportDetails();
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await expect(page.getByLabel(texts.NATIVE_TIMATIC_RETURN_DATE_LABEL)).not.toHaveValue('');
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await fillInVisa(page);
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);

      await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toBeVisible();
      await goToMissing(page);
      await passport.fill('G33333333');
      await fillInPassportDetails();
      await expect(page.getByText(texts.NATIVE_HAVE_FILLED_COPY)).toBeVisible();
    });

    test('a traveler to Havana states the purpose of the trip', async ({ page }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'HABANA');
      await openCheckIn(page);
      await accept(page);
      await passHazards(page);
      await fillInPassport(page);

      // The user can open the statement again after closing it without an answer.
      const question = texts.NATIVE_CKI_MODAL_CUBA_TITLE_1.replace('{name}', 'Ana Rivera');
      await expect(page.getByText(question)).toBeVisible();
      await page.goBack();
      await page.getByRole('link', { name: texts.NATIVE_CKI_MODAL_CUBA_ANSWER }).click();
      await pressButton(page, texts.INIT_CUBA_YES);
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await selectOption(
        page,
        texts.NATIVE_CKI_CUBA_TRAVELER_REASON_PLACEHOLDER,
        new RegExp(texts.NATIVE_APP_CUBA_TRAVEL_PURPOSE_4),
      );
      await fillInStay(page);
      await expect(page.getByLabel(texts.NATIVE_TIMATIC_RETURN_DATE_LABEL)).toHaveCount(0);
    });

    test('a frequent-flyer number is saved only together with its program', async ({ page }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'ABIERT');
      await page.evaluate("location.hash = 'norvane://my_trips/ABIERT'");
      await page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW }).first().click();
      await pressButton(page, texts.NATIVE_PASSENGER_INFO_CARD_MY_TRIP_EDIT_BUTTON);
      await page.getByLabel(texts[`${FIELD}FREQUENT_FLYER_NUMBER`]).fill('123 456 789');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(page.getByText(texts.TRANSACT_PAX_VALIDATION_FFP_NOT_SELECTED)).toBeVisible();
      await selectOption(page, texts.NATIVE_FFPAGE_PROGRAM_PLACEHOLDER, /^Norvane Rewards$/);
      // The airline rejects a number that belongs to no member, and does not save it.
      await page.getByLabel(texts[`${FIELD}FREQUENT_FLYER_NUMBER`]).fill('12345678901');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(page.getByText(texts.TRANSACT_CLUB_ALTIVA_VALIDATION_FAILURE)).toBeVisible();
      await pressButton(page, texts.NATIVE_MY_TRIPS_REMOVE_TRIP_OK);
      await page.getByLabel(texts[`${FIELD}FREQUENT_FLYER_NUMBER`]).fill('123 456 789');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(page.getByText('Norvane Rewards 123456789')).toBeVisible();
      // The user can correct the number.
      await pressButton(page, texts.NATIVE_PASSENGER_INFO_CARD_MY_TRIP_EDIT_BUTTON);
      await page.getByLabel(texts[`${FIELD}FREQUENT_FLYER_NUMBER`]).fill('123456780');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(page.getByText('Norvane Rewards 123456780')).toBeVisible();
      await pressButton(page, texts.NATIVE_PASSENGER_INFO_CARD_MY_TRIP_EDIT_BUTTON);
      await pressButton(page, new RegExp(texts.NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_FF_PROGRAM));
      await page.getByRole('radio', { name: texts.NATIVE_NONE_VALUE }).click();
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(page.getByText('100200302')).toBeVisible();
      await expect(page.getByText('123456780')).toHaveCount(0);
    });

    test('check-in for a partner flight ends with a summary', async ({ page }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'ALIADO');
      await openCheckIn(page);
      await accept(page);
      await passHazards(page);
      await fillInPassport(page);
      await fillInStay(page, texts.NATIVE_TIMATIC_TYPE_OF_STAY_BUSINESS);
      // The title of the page contains the same word.
      const bags = page.getByText(texts.NATIVE_TIMATIC_SKY_TEAM_SUMMARY_BAGS_TITLE, {
        exact: true,
      });
      await expect(bags.last()).toBeVisible();
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_TIMATIC_SKY_TEAM_SUMMARY_CONTINUE);
      const done = texts.NATIVE_TIMATIC_SUCCESSFUL_CHECK_IN;
      await expect(page.getByRole('heading', { name: done, exact: true })).toBeVisible();
    });
  });
}
