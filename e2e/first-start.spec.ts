import { continueAsGuest, completeFirstStart } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

for (const language of ['es', 'en'] as const) {
  test.describe(`first start in ${language}`, () => {
    test.use({ language, reducedMotion: 'no-preference' });
    const texts = translations[language];

    test('a guest completes the first start, and sees the tabs at once the next time', async ({
      page,
    }) => {
      await completeFirstStart(page, language);
      await continueAsGuest(page, language);
      for (const name of [
        texts.NATIVE_TAB_LABEL_HOME,
        texts.NATIVE_TAB_LABEL_MY_TRIPS,
        texts.NATIVE_TAB_LABEL_RESERVE,
        texts.NATIVE_TAB_LABEL_FLIGHTSTATUS,
        texts.NATIVE_TAB_LABEL_PROFILE,
      ]) {
        await expect(page.getByRole('tab', { name })).toBeVisible();
      }

      await page.reload();
      await expect(page.getByRole('tab')).toHaveCount(5);
      await expect(page.getByRole('dialog').filter({ visible: true })).toHaveCount(0);
    });
  });
}

test('Back from the privacy notice leads to the country selection, not past the notice', async ({
  page,
}) => {
  const continueLabel = translations.es.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE;
  await page.goto('/');
  await pressButton(page, continueLabel);
  // The welcome screen is below.
  await expect(page.locator('text=Omitir')).toBeAttached();
  await page.goBack();
  await expect(page.getByRole('button', { name: continueLabel })).toBeVisible();
});

test('a link that opens the app for the first time is followed once, after the first start', async ({
  page,
}) => {
  const texts = translations.es;
  const tab = (name: string) => page.getByRole('tab', { name });
  await completeFirstStart(page, 'es', '/#norvane://my_trips/VISADO');
  await page.reload();
  await page.getByRole('link', { name: texts.NATIVE_WELCOMELOGIN_CONTINUE }).click();
  // The trip is not on the phone yet, so the app asks for the data that is not in the link.
  const code = page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE);
  await expect(code).toHaveValue('VISADO');
  await page.goBack();
  await expect(tab(texts.NATIVE_TAB_LABEL_MY_TRIPS)).toHaveAttribute('aria-selected', 'true');
  await tab(texts.NATIVE_TAB_LABEL_RESERVE).click();
  await expect(page.getByText(texts.NATIVE_BOOKING_HOMEBOOKER_WELCOME_PHRASE)).toBeVisible();
  await tab(texts.NATIVE_TAB_LABEL_HOME).click();
  await page.getByRole('button', { name: texts.NATIVE_SCREEN_MENU }).click();
  await expect(page.getByText(texts.NATIVE_MENU_ITEM_HELP)).toBeVisible();
});
