/*
 * Tests the list of saved travelers in a real browser page: travelers and their documents are
 * entered once, then reused in check-in and in a booking. The long test runs in Spanish and in
 * English, with helpers that are created anew for each language, and each of its stages relies on
 * what earlier stages saved. A separate test signs in to one account on two phones, and removes a
 * traveler on one while the other has unsaved input. Texts come from the translations, so a label
 * is looked up by its key and not written out.
 */
import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { openBookingStep } from './bookingStep';
import { PASSPORT, test } from './camera';
import { checkInSteps } from './checkInSteps';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect } from './journey';
import { pause, pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

/**
 * Common start of many translation keys: with `FIRSTNAME` added, it gives the key for the label of
 * the first name. `DOCUMENT` works the same way.
 */
const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';
const DOCUMENT = 'NATIVE_PRO_APP_TRAVELDOCS_';
const DAY = 24 * 3_600_000;
const MEXICO = { es: 'México', en: 'Mexico' };
const UNITED_STATES = { es: 'Estados Unidos', en: 'United States' };

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { openCheckIn, accept, passHazards } = checkInSteps(language);
  const edit = texts[`${DOCUMENT}MODAL_EDIT`];

  const fill = (page: Page, label: string, text: string) =>
    page.getByLabel(label, { exact: true }).fill(text);

  const open = async (page: Page, link: string) => {
    await page.getByRole('link', { name: link, exact: true }).click();
  };

  // `country` holds the name in both languages, and the one of the current language serves as the
  // search text and as the name of the option. The exact match keeps "United States" from also
  // matching a longer name that contains it.
  const selectCountry = async (page: Page, label: string, country: Record<'es' | 'en', string>) => {
    const name = country[language];
    await pressButton(page, toPrefixPattern(label));
    await fill(page, texts.NATIVE_SELECT_MODAL_SEARCH, name);
    await page.getByRole('radio', { name, exact: true }).click();
  };

  // Sets the first three select boxes of the page, so the date must come before any other select
  // box. The boxes follow the order of the language: February 9, 2031 becomes 09, 02, 2031 in
  // Spanish and 02, 09, 2031 in English. The day is taken in UTC.
  const selectDate = async (page: Page, date: Date) => {
    const [year, month, day] = date.toISOString().slice(0, 10).split('-') as [string, ...string[]];
    const parts = language === 'es' ? [day, month, year] : [month, day, year];
    for (const [index, part] of parts.entries()) {
      await page.getByRole('combobox').nth(index).selectOption(part!);
    }
  };

  // Waits for the message and closes it. It must be gone before this returns, otherwise the next
  // call could take the old message for its own and go on before its data is saved.
  const save = async (page: Page) => {
    await pressButton(page, texts[`${DOCUMENT}CTA_SAVE_INFORMATION`]);
    await expect(page.getByRole('alert')).toBeVisible();
    await page.getByRole('button', { name: texts.NATIVE_BUTTON_CLOSE, exact: true }).last().click();
    await expect(page.getByRole('alert')).toHaveCount(0);
  };

  /** In English, the market is the United States, which asks whether the traveler lives there. */
  const answerResidence = async (page: Page) => {
    if (language !== 'en') return;
    const label = texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA;
    await page.getByRole('radio', { name: label }).click();
  };

  // Opens the list from whatever screen is showing. The pause comes first because the call often
  // follows a press. The code is passed as a string, so that TypeScript does not look for
  // `NavigationService` here.
  const openList = async (page: Page) => {
    await pause(page);
    await page.evaluate("NavigationService.showModal({ screen: 'MY_PROFILE_PASSENGERS_INFO' })");
  };

  test.describe(`saved travelers in ${language}`, () => {
    test.use({ language });

    test('a family enters its passports once, and uses them to book and check in', async ({
      page,
      context,
      showToCamera,
    }) => {
      // The picture is prepared before the app opens, although it is scanned much later, when the
      // second passport is added.
      await showToCamera(PASSPORT);
      await startAsGuest(page, language);
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
      await signIn(page, language, '100200302');
      // The login button disappears once the sign-in is complete. Without this wait, the list
      // could open while the user is still a guest.
      await expect(page.getByRole('button', { name: texts.NATIVE_WELCOMELOGIN_LOGIN })).toHaveCount(
        0,
      );

      await openList(page);
      await pressButton(page, texts.NATIVE_SETTINGS_PASSENGER_DETAILS_ADD_PASSENGER);
      await page.getByRole('radio', { name: texts.TRANSACT_PAX_MALE, exact: true }).click();
      await fill(page, texts[`${FIELD}FIRSTNAME`], 'Leo');
      // The form was closed by mistake. Its values are still there.
      await page.goBack();
      await pressButton(page, texts.NATIVE_SETTINGS_PASSENGER_DETAILS_ADD_PASSENGER);
      await expect(page.getByLabel(texts[`${FIELD}FIRSTNAME`], { exact: true })).toHaveValue('Leo');
      await fill(page, texts[`${FIELD}LASTNAME`], 'Rivera');
      await fill(page, texts.NATIVE_PASSENGER_DETAILS_FIELDS_NICKNAME, 'Leoncito');
      // Day and month are both 05, so the same digits are right in either language. In 2030 this
      // types 05052022, which makes the traveler seven or eight years old on any day of that year.
      await page.getByLabel(texts[`${FIELD}BIRTHDAY`]).fill(`0505${new Date().getFullYear() - 8}`);
      await expectNoAccessibilityViolations(page);
      await save(page);
      await expect(page.getByRole('heading', { name: 'Leoncito' })).toBeVisible();

      // The user enters Ana's first passport, which expires soon, and scans the second one.
      const editData = texts.NATIVE_PASSENGER_INFO_CARD_EDIT_BUTTON;
      // A locator searches the page anew at each use. This one therefore serves the form for
      // typing, the form after the scan, and later the form in check-in.
      const number = page.getByLabel(texts[`${FIELD}PASSPORT`], { exact: true });
      await pressButton(page, `${editData}: Ana Rivera`);
      await pressButton(page, texts[`${DOCUMENT}ADD_NEW_PASSPORT`]);
      await open(page, texts.NATIVE_PASSPORT_SCANNER_DETAILS_SECONDARY_CTA);
      await number.fill('XDB382915');
      const spain = { es: 'España', en: 'Spain' };
      await selectCountry(page, texts[`${FIELD}PASSPORT_ISSUER`], spain);
      await selectCountry(page, texts[`${FIELD}PASSPORT_NATIONALITY`], spain);
      // Counted from today, so that the passport is still valid but close to its end whenever the
      // test runs. The warning about the first passport, expected further down, depends on it.
      await selectDate(page, new Date(Date.now() + 60 * DAY));
      await expectNoAccessibilityViolations(page);
      await save(page);
      await pressButton(page, texts.NATIVE_CKN_APP_PASSPORT_ADD_OTHER);
      await pressButton(page, texts.NATIVE_PASSPORT_SCANNER_DETAILS_PRIMARY_CTA);
      // The number appears only when the picture has been read, which can take far longer than the
      // usual timeout. Saving earlier would store an incomplete form.
      await expect(number).toHaveValue('G12345678', { timeout: 90_000 });
      await save(page);
      const secondPassport = page.getByRole('radio', { name: texts[`${DOCUMENT}PASSPORT2`] });
      await secondPassport.click();
      await expect(secondPassport).toBeChecked();

      await pressButton(page, texts[`${DOCUMENT}ADD_NEW_VISA`]);
      await open(page, texts.NATIVE_PASSPORT_SCANNER_DETAILS_SECONDARY_CTA);
      await fill(page, texts[`${DOCUMENT}VISA_NUMBER`], 'K8837261');
      await selectDate(page, new Date(Date.now() + 900 * DAY));
      await selectCountry(page, texts.NATIVE_TIMATIC_CITY_VISA_ISSUED_LABEL, UNITED_STATES);
      await selectCountry(page, texts[`${DOCUMENT}PASSENGER_INFO_RESIDENCE_COUNTRY`], MEXICO);
      await save(page);
      const contact = `${edit}: ${texts.NATIVE_PASSENGER_PROFILE_CONTACT_NAME}`;
      await open(page, contact);
      await fill(page, texts[`${FIELD}CONTACT_NUMBER`], '5511112222');
      // A user who goes back while saving is told that it has failed, and does not have to enter
      // the values again.
      const failRequest = await delayRequests(context, /account\/edit/, {
        end: (route) => route.abort(),
      });
      await pressButton(page, texts[`${DOCUMENT}CTA_SAVE_INFORMATION`]);
      await page.goBack();
      failRequest();
      await page.getByRole('alertdialog').getByRole('button').click();
      // Removes the handler that aborts requests, so that the next attempt can succeed. The
      // contact form is then saved without filling it in again, which shows that the number was
      // kept.
      await context.unrouteAll();
      await open(page, contact);
      await save(page);
      await expect(page.getByText(/5511112222/)).toBeVisible();
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
      await expect(page.getByText(texts[`${DOCUMENT}EXPIRED_PASSPORT1`])).toBeVisible();
      await page.goBack();

      // Check-in uses the main passport, so there is nothing to enter. The user corrects it there.
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await addTrip(page, language, 'HABANA');
      await pressButton(page, 'MEX → HAV');
      await openCheckIn(page);
      await accept(page);
      await passHazards(page);
      await answerResidence(page);
      await pressButton(
        page,
        toPrefixPattern(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_PASSPORT_LABEL),
      );
      await open(page, texts.NATIVE_PASSPORT_SCANNER_DETAILS_SECONDARY_CTA);
      // Switches the check-in form to another saved passport, chosen by its number. It is called
      // twice, so that the form is seen to change to the first passport and back to the second.
      const selectPassport = async (name: RegExp) => {
        await pressButton(page, texts.NATIVE_PASSENGER_PASSPORTS_INFO_USE_DATA);
        await page.getByRole('radio', { name }).click();
        await pressButton(page, texts.NATIVE_OVERLAY_SAVED_PASSENGER_INFO_OK);
      };
      await selectPassport(/XDB382915/);
      // The number can appear more than once on the page, and Playwright rejects a visibility
      // check that matches several elements, hence `first()`.
      await expect(page.getByText(/XDB382915/).first()).toBeVisible();
      await selectPassport(/G12345678/);
      await open(page, texts.NATIVE_CKN_APP_PASSPORT_SHOW_INFO);
      await expect(number).toHaveValue('G12345678');
      // A renewed passport has a new number, and replaces the old one.
      await number.fill('G87654321');
      const year = String(new Date().getFullYear() + 8);
      // The year is the last box in both languages, so only it needs to change, while day and
      // month stay as they were.
      await page.getByRole('combobox').last().selectOption(year);
      // Ticked so that the correction also reaches the saved traveler. The list is opened below to
      // check this.
      await page.getByRole('checkbox', { name: texts.NATIVE_CKN_APP_PASSPORT_UPDATE_DATA }).click();
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      const question = texts.NATIVE_CKI_MODAL_CUBA_TITLE_1.replace('{name}', 'Ana Rivera');
      // This question comes after the form, so seeing it means that check-in has accepted the new
      // passport.
      await expect(page.getByText(question)).toBeVisible();
      await openList(page);
      await pressButton(page, `${editData}: Ana Rivera`);
      // Fits the date in both languages, such as ": 9 feb 2033" and ": Feb 9, 2033", because the
      // comma is optional.
      await expect(page.getByText(new RegExp(`: \\w+ \\w+,? ${year}`))).toBeVisible();
      await expect(page.getByText(/G87654321/)).toBeVisible();
      // The old number must be gone, which proves that the passport was replaced and not added as
      // another one.
      await expect(page.getByText(/G12345678/)).toHaveCount(0);

      // A booking needs no input either.
      await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION', ['2 adults, child, infant']);
      await pressButton(page, texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER);
      await page.getByRole('radio', { name: /^Ana Rivera/ }).click();
      // The next slot opens by itself, and its heading has the focus, so that a screen reader reads
      // it.
      await expect(page.getByRole('heading', { name: / 2 (de|of) 4 / })).toBeFocused();
      // Also searched anew at each use, so it still finds the third slot after the page has
      // changed.
      const child = page.getByRole('button', { name: / 3 (de|of) 4/ });
      await child.click();
      await pressButton(page, texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER);
      await page.getByRole('radio', { name: /Leo/ }).click();
      // Choosing a traveler moves on to the next slot, so the third one is opened again to see who
      // is in it.
      await child.click();
      await expect(page.getByRole('button', { name: /Leo/ })).toBeVisible();

      await openList(page);
      await pressButton(page, `${editData}: Leoncito`);
      await pressButton(page, texts.NATIVE_REMOVE_PASSENGER);
      await pressButton(page, texts.NATIVE_BUTTON_ACCEPT);
      // Waits until the list is back. The check below would otherwise pass too early, while no
      // heading is on the page at all.
      await expect(page.getByRole('heading', { name: 'Ana Rivera' })).toBeVisible();
      await expect(page.getByRole('heading', { name: 'Leoncito' })).toHaveCount(0);
    });
  });
}

test('the input for a traveler who was removed on another phone stays until the form closes', async ({
  page,
  anotherPhone,
}) => {
  const texts = translations.es;
  // Both phones open the form of the same traveler before either changes anything, so the first
  // phone cannot know about the removal.
  for (const phone of [page, anotherPhone]) {
    await openWelcome(phone, 'es');
    await signIn(phone, 'es', '100200300');
    // The tabs appear after the sign-in, so waiting for them keeps the list from opening too soon.
    await expect(phone.getByRole('tab')).toHaveCount(5);
    await phone.evaluate("NavigationService.showModal({ screen: 'MY_PROFILE_PASSENGERS_INFO' })");
    await pressButton(phone, `${texts.NATIVE_PASSENGER_INFO_CARD_EDIT_BUTTON}: Mateo`);
  }
  const sectionLink = `${texts[`${DOCUMENT}MODAL_EDIT`]}: ${texts.NATIVE_PASSENGER_PROFILE_CONTACT_NAME}`;
  await page.getByRole('link', { name: sectionLink, exact: true }).click();
  const number = page.getByLabel(texts[`${FIELD}CONTACT_NUMBER`], { exact: true });
  await number.fill('5533334444');

  await pressButton(anotherPhone, texts.NATIVE_REMOVE_PASSENGER);
  await pressButton(anotherPhone, texts.NATIVE_BUTTON_ACCEPT);
  // The removal has to be complete before the first phone saves, otherwise that save could still
  // find the traveler.
  await expect(anotherPhone.getByRole('heading', { name: 'Sofía Luna' })).toBeVisible();

  await pressButton(page, texts[`${DOCUMENT}CTA_SAVE_INFORMATION`]);
  await expect(page.getByText(texts.NATIVE_TRAVELER_GONE)).toBeVisible();
  // The failed save must leave the input in place, so that the user can still copy it.
  await expect(number).toHaveValue('5533334444');
  // Closing the form leads back to the list, which by now must show the other traveler and no
  // longer the removed one.
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Sofía Luna' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Mateo' })).toHaveCount(0);
});
