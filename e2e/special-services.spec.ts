import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { pause, pressButton } from './press';
import { translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  test.describe(`Special services in ${language}`, () => {
    test.use({ language });

    test('a wheelchair is asked for from the flight, and stays asked for', async ({ page }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'CAMBIA');
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();
      await page.getByTestId('TRIP_CAMBIA').click();
      await page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW }).first().click();

      const open = () => pressButton(page, texts.INIT_APP_SPECIAL_SERVICES);
      const wheelchairs = page.getByRole('checkbox', {
        name: texts.NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST,
      });
      await open();
      await wheelchairs.last().click();
      await expect(wheelchairs.last()).toBeChecked();
      await expectNoAccessibilityViolations(page);
      await page.context().setOffline(true);
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(
        page.getByRole('heading', { name: texts.NATIVE_ALERT_NO_INTERNET_TITLE }),
      ).toBeVisible();
      await page.context().setOffline(false);
      await pause(page);
      await page.keyboard.press('Escape');

      // A failed save has lost nothing.
      await expect(wheelchairs.last()).toBeChecked();
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(wheelchairs).toHaveCount(0);
      await expect(page.getByText(texts.NATIVE_CKN_APP_SSWHEELCHAIR_IMPORTANTININFO)).toBeVisible();
      const { NATIVE_PASSENGER_INFO_CARD_WHEELCHAIR: asked } = texts;
      await expect(page.getByRole('img', { name: asked })).toHaveCount(1);

      await open();
      await expect(wheelchairs.last()).toBeChecked();
      await expect(wheelchairs.first()).not.toBeChecked();

      // So does a slow one that somebody leaves: the trip is read anew once the airline has it.
      const answer = await delayRequests(page, /\/carts\?/, { method: 'PUT' });
      await wheelchairs.last().click();
      const isSent = page.waitForRequest((request) => request.method() === 'PUT');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await isSent;
      // What would be lost can't be changed meanwhile.
      const { x, y } = (await wheelchairs.last().boundingBox())!;
      await page.mouse.click(x + 5, y + 5);
      await expect(wheelchairs.last()).not.toBeChecked();
      await page.goBack();
      await expect(wheelchairs).toHaveCount(0);
      const isReadAnew = page.waitForResponse(/\/pnr\b/);
      answer();
      await isReadAnew;
      await open();
      await expect(wheelchairs.last()).not.toBeChecked();

      // Who leaves one that fails is told, or they would count on the wheelchair.
      await page.unrouteAll();
      const lose = await delayRequests(page, /\/carts\?/, {
        method: 'PUT',
        end: (route) => route.abort(),
      });
      await wheelchairs.last().click();
      const isAsked = page.waitForRequest((request) => request.method() === 'PUT');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await isAsked;
      await page.goBack();
      await expect(wheelchairs).toHaveCount(0);
      lose();
      await expect(page.getByText(texts.NATIVE_ALERT_ERROR_PROBLEM)).toBeVisible();
    });
  });
}
