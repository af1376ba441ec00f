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

    test('a traveler requests a wheelchair, and the request stays after a failed or interrupted save', async ({
      page,
    }) => {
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

      // After the failed save, the selection is still there.
      await expect(wheelchairs.last()).toBeChecked();
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await expect(page.getByText(texts.NATIVE_SPECIAL_SERVICES_SAVED)).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_OK);
      await expect(wheelchairs).toHaveCount(0);
      await expect(page.getByText(texts.NATIVE_CKN_APP_SSWHEELCHAIR_IMPORTANTININFO)).toBeVisible();
      const { NATIVE_PASSENGER_INFO_CARD_WHEELCHAIR: requestedLabel } = texts;
      await expect(page.getByRole('img', { name: requestedLabel })).toHaveCount(1);

      await open();
      await expect(wheelchairs.last()).toBeChecked();
      await expect(wheelchairs.first()).not.toBeChecked();

      // The same holds for a slow save that the user leaves. The trip is loaded again once the
      // airline has saved the change.
      const sendResponse = await delayRequests(page, /\/carts\?/, { method: 'PUT' });
      await wheelchairs.last().click();
      const saveRequest = page.waitForRequest((request) => request.method() === 'PUT');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await saveRequest;
      // The selection cannot be changed while it is saving, because the change would be lost.
      const { x, y } = (await wheelchairs.last().boundingBox())!;
      await page.mouse.click(x + 5, y + 5);
      await expect(wheelchairs.last()).not.toBeChecked();
      await page.goBack();
      await expect(wheelchairs).toHaveCount(0);
      const tripResponse = page.waitForResponse(/\/pnr\b/);
      sendResponse();
      await tripResponse;
      await open();
      await expect(wheelchairs.last()).not.toBeChecked();

      // A user who leaves before a save fails is told so. Otherwise, they would rely on the
      // wheelchair.
      await page.unrouteAll();
      const failRequest = await delayRequests(page, /\/carts\?/, {
        method: 'PUT',
        end: (route) => route.abort(),
      });
      await wheelchairs.last().click();
      const failingRequest = page.waitForRequest((request) => request.method() === 'PUT');
      await pressButton(page, texts.NATIVE_FFPAGE_SAVE);
      await failingRequest;
      await page.goBack();
      await expect(wheelchairs).toHaveCount(0);
      failRequest();
      await expect(page.getByText(texts.NATIVE_ALERT_ERROR_PROBLEM)).toBeVisible();
    });
  });
}
