import type { Page } from '@playwright/test';

import { addTrip } from './addTrip';
import { acceptTermsAfterTyping } from './acceptTermsAfterTyping';
import { continueAsGuest, openWelcome, signIn, startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { readBrowserStorage, waitForPersistedMember } from './browserStorage';
import { pressButton } from './press';
import { translations } from './translations';

const PASSWORD = 'Norvane2026';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const signInLabel = texts.NATIVE_WELCOMELOGIN_LOGIN;

  const register = async (page: Page, airline: { port: number }): Promise<string> => {
    const email = `vera.${language}.${Date.now()}@example.com`;
    const form = {
      firstName: 'Vera',
      lastName: 'Sol',
      email,
      dateOfBirth: '1990-05-04',
      password: PASSWORD,
      confirmPassword: PASSWORD,
    };
    const response = await page.request.post(`http://localhost:${airline.port}/es-mx/registrate`, {
      form,
    });
    expect(response.ok()).toBe(true);
    return email;
  };

  test.describe(`member in ${language}`, () => {
    test.use({ language });

    test('a remembered member is still signed in after a restart', async ({ page }) => {
      await startAsGuest(page, language);
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
      await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
      await signIn(page, language, '100200300');
      await expect(page.getByRole('button', { name: signInLabel })).toHaveCount(0);
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await pressButton(page, texts.NATIVE_SCREEN_MENU);
      await expect(page.getByText('Sofía Luna')).toBeVisible();

      await waitForPersistedMember(page, 'TITANI');
      await page.reload();
      await pressButton(page, texts.NATIVE_SCREEN_MENU);
      await expect(page.getByText('Sofía Luna')).toBeVisible();
    });

    test('a failed sign-in shows the reason and keeps the input', async ({ page, context }) => {
      await openWelcome(page, language);
      await signIn(page, language, '100200302', 'not-hers');
      await expect(page.getByText(texts.NATIVE_LOGIN_ERROR_TITLE_INCORRECT_PASSWORD)).toBeVisible();
      await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);
      await expect(page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS)).toHaveValue(
        '100200302',
      );

      await signIn(page, language, 'nobody@example.com');
      await expect(page.getByText(texts.NATIVE_LOGIN_ERROR_TITLE_INCORRECT_USER)).toBeVisible();
      await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);

      await signIn(page, language, 'hugo.salas@example.com');
      await expect(
        page.getByText(texts.NATIVE_WELCOMELOGIN_SIGNIN_CLUB_ALTIVA_NUMBER),
      ).toBeInViewport();

      await context.setOffline(true);
      await signIn(page, language, '100200302');
      await expect(
        page.getByRole('heading', { name: texts.NATIVE_ALERT_NO_INTERNET_TITLE }),
      ).toBeVisible();
    });

    test('a member accepts new terms once, and is signed out without them', async ({
      page,
      airline,
    }) => {
      const email = await register(page, airline);
      const terms = page.getByText(texts.NATIVE_PROFILE_UPDATE_TYC_TITLE);
      await startAsGuest(page, language);
      await addTrip(page, language, 'ESCALA');
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();

      await signIn(page, language, email);
      await expect(terms).toBeVisible();
      await expect.poll(() => readBrowserStorage(page)).toContain('Vera');
      await page.reload();
      await expect(terms).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
      // The member did not ask to sign out, so the guest's trip stays.
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();
      await expect(page.getByTestId('TRIP_ESCALA')).toBeVisible();
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();

      await signIn(page, language, email);
      const acceptButton = page.getByRole('button', {
        name: texts.NATIVE_PROFILE_UPDATE_TYC_ACCEPT,
      });
      await page.getByRole('checkbox').first().click();
      await expect(acceptButton).toBeDisabled();
      // The member can read the terms first. Back leads to the checkboxes again.
      await page.getByRole('link').first().click();
      await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
      await page.goBack();
      await expect(page.getByRole('checkbox').first()).toBeChecked();
      await page.getByRole('checkbox').last().click();
      await acceptButton.click();
      await expect(terms).toHaveCount(0);
      await pressButton(page, texts.NATIVE_SCREEN_MENU);
      await expect(page.getByText('Vera Sol')).toBeVisible();
    });

    test('the app opens behind new terms that appear during the first start', async ({
      page,
      airline,
    }) => {
      const email = await register(page, airline);
      await openWelcome(page, language);
      await signIn(page, language, email);
      await expect(page.getByText(texts.NATIVE_PROFILE_UPDATE_TYC_TITLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
      await expect(page.getByRole('tab')).toHaveCount(5);
      await page.evaluate("location.hash = 'norvane://status'");
      const status = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_FLIGHTSTATUS });
      await expect(status).toHaveAttribute('aria-selected', 'true');
      // The member is not a guest, so the next start opens the sign-in.
      await page.reload();
      const welcome = page.getByRole('heading', { name: texts.NATIVE_WELCOMELOGIN_TITLE });
      await expect(welcome).toBeVisible();
    });

    test('a new member registers, and an email address can be used only once', async ({
      page,
      context,
    }) => {
      await openWelcome(page, language);
      await page.getByRole('link', { name: texts.NATIVE_REGISTER_BECOME_MEMBER }).click();
      const fill = (label: string, text: string) =>
        page.getByLabel(label, { exact: true }).fill(text);
      await fill(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME, 'Iris');
      await fill(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_LASTNAME, 'Vega');
      await page.getByRole('radio', { name: texts.TRANSACT_PAX_FEMALE }).click();
      await fill(texts.NATIVE_REGISTER_EMAIL_LABEL, 'ana.rivera@example.com');
      // A user who has mistyped the year goes back from the page for children. The input is still
      // there.
      await fill(
        texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_BIRTHDAY,
        `0405${new Date().getFullYear() - 9}`,
      );
      await page
        .getByRole('link', { name: texts.NATIVE_UNDERAGE_USER_POPUP_PRIMARY_BUTTON })
        .click();
      await expect(
        page.getByRole('button', { name: texts.NATIVE_WAITINGLIST_GOBACK }),
      ).toBeVisible();
      await page.goBack();
      await fill(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_BIRTHDAY, '04051990');
      await fill(texts.NATIVE_REGISTER_FIELD_CREATE_PASSWORD, PASSWORD);
      await fill(texts.NATIVE_REGISTER_FIELD_CONFIRMPASSWORD, PASSWORD);
      await pressButton(page, texts.NATIVE_REGISTER_CREATE_ACCOUNT);
      await expect(page.getByText(texts.NATIVE_REGISTER_EXISTS)).toBeVisible();
      await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);

      await fill(texts.NATIVE_REGISTER_EMAIL_LABEL, `iris.${language}.${Date.now()}@example.com`);
      await context.route(/account\?/, async (route) => {
        // One registration reaches the airline, and the other one does not. The response is lost in
        // both cases.
        if (language === 'es') await route.fetch();
        await route.abort();
      });
      await pressButton(page, texts.NATIVE_REGISTER_CREATE_ACCOUNT);
      await expect(page.getByText(texts.NATIVE_REGISTER_MAY_EXIST)).toBeVisible();
      await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);
      await context.unrouteAll();
      await pressButton(page, texts.NATIVE_REGISTER_CREATE_ACCOUNT);
      await expect(page.getByRole('heading', { name: /^Iris/ })).toBeVisible();
      const profile = page.getByText(
        texts.NATIVE_PROFILE_APP_SIGNUP_FORM_LINK_CONFIRMATION_PAGE_VISIT_MY_PROFILE,
      );
      await context.route(/profile\/sign-in/, (route) => route.abort());
      await profile.click();
      await expect(page.getByText(texts.NATIVE_LOGIN_ERROR_MESSAGE)).toBeVisible();
      await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);
      await context.unrouteAll();
      await profile.click();
      await expect(page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE })).toHaveAttribute(
        'aria-selected',
        'true',
      );
      await expect(page.getByRole('button', { name: signInLabel })).toHaveCount(0);
    });

    test('a member who forgot the password gets an email', async ({ page }) => {
      await openWelcome(page, language);
      await page.getByLabel(texts.NATIVE_RECOVERPASSWORD_LABEL, { exact: true }).fill('555');
      await page.getByRole('link', { name: texts.NATIVE_WELCOMELOGIN_FORGOT_LINK }).click();
      // The sign-in has a field with the same label.
      const title = page.getByRole('heading', { name: texts.NATIVE_PAGETITLE_RECOVERPASSWORD });
      await expect(title).toBeVisible();
      const number = page.getByLabel(texts.NATIVE_RECOVERPASSWORD_LABEL, { exact: true });

      await pressButton(page, texts.NATIVE_RECOVERPASSWORD_SENDMAIL);
      await expect(page.getByText(texts.NATIVE_RECOVERPASSWORD_REFUSED)).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_OK);

      await number.fill('ana.rivera@example.com');
      await pressButton(page, texts.NATIVE_RECOVERPASSWORD_SENDMAIL);
      await expect(page.getByText(/an\*+@example\.com/)).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_OK);
      await expect(page.getByRole('button', { name: signInLabel })).toBeVisible();
    });
  });
}

for (const screenName of ['the welcome screen', 'the profile'] as const) {
  test(`a member who leaves ${screenName} during a slow sign-in gets the new terms after finishing the input`, async ({
    page,
    context,
  }) => {
    const texts = translations.es;
    const openProfile = () =>
      page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
    if (screenName === 'the welcome screen') await openWelcome(page, 'es');
    else {
      await startAsGuest(page, 'es');
      await openProfile();
    }
    const sendResponse = await delayRequests(context, /profile\/sign-in/);
    await signIn(page, 'es', '100200303');
    if (screenName === 'the welcome screen') await continueAsGuest(page, 'es');
    await acceptTermsAfterTyping(page, sendResponse);
    await openProfile();
    await expect(page.getByRole('heading', { name: /Leo/ })).toBeVisible();
  });
}
