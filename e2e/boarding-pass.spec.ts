import type { Page } from '@playwright/test';

import { serve } from '../scripts/serve.mjs';
import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { scanBoardingCode } from './boardingCode';
import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, openNewPhone, test } from './journey';
import { pause, pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const addToHome = async (page: Page, code: string) => {
    await addTrip(page, language, code);
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
  };

  test.describe(`Boarding passes in ${language}`, () => {
    test.use({ language, viewport: { width: 320, height: 568 } });

    test('can be scanned for all travelers, also offline after a restart', async ({
      page,
      context,
      airline,
    }) => {
      await startAsGuest(page, language);
      await addToHome(page, 'ESCALA');
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      const firstPass = await scanBoardingCode(page);
      expect(firstPass).toMatchObject({ format: 'M1', pnr: 'ESCALA', from: 'MTY', to: 'MEX' });
      expect(firstPass).toMatchObject({ name: 'RIVERA/ANA', carrier: 'QV', status: '1' });
      await expect(
        page.getByText(firstPass.seat.replace(/^0+/, ''), { exact: true }),
      ).toBeVisible();
      await expectNoAccessibilityViolations(page);

      // All passes share the email address that the user has entered below one of them.
      const email = page.getByLabel(texts.NATIVE_ADD_CARD_EMAIL_LABEL).first();
      await email.fill('ana@exa');
      await page
        .getByRole('button', { name: /^(?!Ana).* · MEX → CUN$/ })
        .first()
        .click();
      await expect(email).toHaveValue('ana@exa');
      await expect(async () => {
        const otherPass = await scanBoardingCode(page);
        expect(otherPass).toMatchObject({ pnr: 'ESCALA', from: 'MEX', to: 'CUN' });
        expect(otherPass.name).not.toBe(firstPass.name);
      }).toPass();
      await email.fill('ana@example.com');
      await pressButton(page, texts.NATIVE_PAYMENT_DETAILS_SEND_BY_MAIL);
      const sent = texts.NATIVE_BOARDING_PASS_SENT_OTHER.replace('{count}', '4');
      await expect(page.getByText(sent.replace('{address}', 'ana@example.com'))).toBeVisible();

      // First the airline cannot be reached, then the phone is offline.
      await page.route(`http://localhost:${airline.port}/**`, (route) => route.abort());
      await page.reload();
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      expect(await scanBoardingCode(page)).toEqual(firstPass);
      await context.setOffline(true);
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      expect(await scanBoardingCode(page)).toEqual(firstPass);

      // An open pass closes when the user looks at the phone again the next day.
      await page.clock.setSystemTime(Date.now() + 86_400_000);
      await page.evaluate("document.dispatchEvent(new Event('visibilitychange'))");
      await expect(page.getByRole('dialog')).toHaveCount(0);
    });

    test('can be scanned when the server of the app cannot be reached', async ({
      browser,
      airline,
    }) => {
      const server = await serve(process.env.NORVANE_PAGE!);
      const phone = await openNewPhone(browser, airline, {
        language,
        baseURL: server.address,
        serviceWorkers: 'allow',
      });
      // The app must also cache files that were loaded after these: browsers list only the first 250
      // files of a page, unless it asks for more.
      await phone.addInitScript(() => {
        for (let file = 0; file < 260; file += 1) {
          const request = new XMLHttpRequest();
          request.open('GET', `/offline.js?${file}`, false);
          request.send();
        }
      });
      const online = await phone.newPage();
      await startAsGuest(online, language);
      await addToHome(online, 'ESCALA');
      await online.waitForFunction('navigator.serviceWorker.ready');
      await online.waitForFunction('store.getState().boardingPasses.length > 0');
      await pause(online);
      await online.close();

      server.close();
      await phone.setOffline(true);
      const offline = await phone.newPage();
      // The app must not depend on the browser's own cache.
      await (await phone.newCDPSession(offline)).send('Network.clearBrowserCache');
      await offline.goto('/');
      await pressButton(offline, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      expect(await scanBoardingCode(offline)).toMatchObject({ pnr: 'ESCALA', from: 'MTY' });
      await phone.close();
    });
  });
}

test('an open pass still shows its traveler after a companion has checked in on another phone', async ({
  page,
  anotherPhone,
  airline,
}) => {
  const texts = translations.es;
  const { openCheckIn, accept, passHazards, goToMissing } = checkInSteps('es');
  const openPassOf = async (phone: Page, name: string) => {
    await startAsGuest(phone, 'es');
    await addTrip(phone, 'es', 'VAYVEN');
    await openCheckIn(phone);
    if (name === 'Luis') await phone.getByRole('checkbox', { name: 'Ana Rivera' }).click();
    await accept(phone);
    await passHazards(phone);
    // From now on, the airline has a phone number for both travelers.
    const contact = phone.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER);
    if (name === 'Luis') {
      await goToMissing(phone);
      await contact.fill('5512345678');
      const email = phone.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL);
      await email.fill('luis.rivera@example.com');
    }
    await pressButton(phone, texts.NATIVE_CHECKIN_CONTINUE);
    await pressButton(phone, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
    await phone.getByText(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION).click();
    await pressButton(phone, texts.NATIVE_BUTTON_CONTINUE);
    await pressButton(phone, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
    await pressButton(phone, /^Ver pases? de abordar$/);
    expect(await scanBoardingCode(phone)).toMatchObject({ name: `RIVERA/${name.toUpperCase()}` });
    // The passes are sent to the traveler who uses the phone, not to a companion.
    await expect(phone.getByLabel(texts.NATIVE_ADD_CARD_EMAIL_LABEL).first()).toHaveValue(
      `${name.toLowerCase()}.rivera@example.com`,
    );
  };
  await openPassOf(page, 'Luis');
  await openPassOf(anotherPhone, 'Ana');

  const later = new Date(Date.now() + 120_000);
  airline.setTime(later);
  await page.clock.setSystemTime(later);
  await page.evaluate("document.dispatchEvent(new Event('visibilitychange'))");
  await expect(page.getByRole('button', { name: 'Ana', exact: true })).toBeVisible();
  expect(await scanBoardingCode(page)).toMatchObject({ name: 'RIVERA/LUIS' });
});
