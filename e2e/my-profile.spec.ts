import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { readBrowserStorage, waitForPersistedMember } from './browserStorage';
import { pressButton } from './press';
import { translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const tiers = { es: ['Oro', 'Platino'], en: ['Gold', 'Platinum'] }[language];

  test.describe(`my profile in ${language}`, () => {
    test.use({ language });

    test('a member sees the benefits of each card and leaves no data on the phone, and the next member verifies an email address', async ({
      page,
      context,
    }) => {
      // Like Safari, the browser opens a new page only during a press.
      await page.addInitScript(() => {
        const { open } = window;
        window.open = (...args) => (window.event ? open(...args) : null);
      });
      await openWelcome(page, language);
      await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
      await signIn(page, language, '100200302');
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
      await expect(page.getByRole('heading', { name: 'Ana Rivera' })).toBeVisible();
      await expect(page.getByText(`${tiers[0]} - #100200302`)).toBeVisible();
      await expect(page.getByText(/^(Platino|Platinum): 80,000/)).toBeVisible();

      // Tooltips explain the page at the first visit.
      await pressButton(page, texts.NATIVE_MY_PROFILE_ONBOARDING_NEXT_CTA);
      await pressButton(page, texts.NATIVE_MY_PROFILE_ONBOARDING_NEXT_CTA);
      await pressButton(page, texts.NATIVE_MY_PROFILE_ONBOARDING_FINISH_CTA);
      await expect(
        page.getByText(texts.NATIVE_MY_PROFILE_ONBOARDING_BENEFITS_STEP_CONTENT),
      ).toHaveCount(0);
      await expectNoAccessibilityViolations(page);

      const locked = page.getByText(texts.NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_PLATINUM);
      await expect(locked).toHaveCount(0);
      // Arrow keys select another card. Tab moves on to the benefits of the selected card.
      const card = page.getByRole('tab', { name: /Ana Rivera/, selected: true });
      await card.press('ArrowRight');
      await expect(locked).toBeVisible();
      await card.press('Tab');
      await expect(card).not.toBeFocused();
      await expect(locked).toBeVisible();
      await page
        .getByRole('button', { name: /Altiva/ })
        .last()
        .click();
      await expect(
        page.getByRole('dialog').getByText(texts.NATIVE_PROFILE_BENEFIT_DETAIL_LOCKED_TITLE),
      ).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);

      await waitForPersistedMember(page, 'ABIERT');
      await pressButton(page, texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE);
      await expect(page.getByText('ana.rivera@example.com')).toBeVisible();
      await expectNoAccessibilityViolations(page);
      const site = context.waitForEvent('page');
      await pressButton(page, texts.NATIVE_PROFILEINFO_BUTTON);
      await expect((await site).getByLabel(/Nombre|First name/).first()).toHaveValue('Ana');
      await (await site).close();
      await pressButton(page, texts.NATIVE_MY_PROFILE_SIGN_OUT);
      await expect(
        page.getByRole('button', { name: texts.NATIVE_WELCOMELOGIN_LOGIN }),
      ).toBeVisible();
      await expect
        .poll(() => readBrowserStorage(page))
        .not.toMatch(/Rivera|100200302|ABIERT|profile\.password/);

      // Home shows a new trip that the user has not seen yet.
      await addTrip(page, language, 'ABIERT');
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await page
        .getByRole('button', { name: texts.NATIVE_HOME_CHECKIN_NOW })
        .click({ trial: true });
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();

      await signIn(page, language, '100200301');
      await expect(page.getByRole('heading', { name: 'Diego Marín' })).toBeVisible();
      await pressButton(page, texts.NATIVE_WELCOMELOGIN_VERIFY);
      await pressButton(page, texts.NATIVE_WELCOMELOGIN_VERIFY);
      await expect(
        page.getByRole('link', { name: texts.NATIVE_WELCOMELOGIN_SEND_AGAIN }),
      ).toBeVisible();
    });
  });
}
