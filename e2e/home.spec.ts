/*
 * Checks what Home shows for trips in different states, in Spanish and in English. The loop
 * registers the described tests once per language, and the two layout tests after them once. A
 * test usually starts as a guest, adds trips by code, returns to Home and looks for the card that
 * ends with the code. The airline and the page have separate clocks, so a test that depends on the
 * time has to move both.
 */
import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

  const addToHome = async (page: Page, code: string) => {
    await addTrip(page, language, code);
    await openTab(page, texts.NATIVE_TAB_LABEL_HOME);
  };

  // A card that is scrolled aside can still count as visible, so the check is for the viewport.
  // The pattern is anchored at the end, where the card's text has the code.
  const showTrip = async (page: Page, route: string, code: string) => {
    await pressButton(page, route);
    await expect(page.getByText(new RegExp(`· ${code}$`))).toBeInViewport();
  };

  // Waits for the dialog before going back. Without that, Back could run before the dialog has
  // opened and leave Home instead.
  const closeDialog = async (page: Page) => {
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.goBack();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };

  test.describe(`Home in ${language}`, () => {
    // Sets the language of the device for the fixtures, so that the app starts in the language
    // whose texts are expected.
    test.use({ language });

    test('leads from a destination to the search, and shows the gate of a delayed flight', async ({
      page,
      context,
      airline,
    }) => {
      await startAsGuest(page, language);
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_ONBOARDING_SLIDE2_TITLE);
      await page.getByLabel(texts.NATIVE_AIRPORTS_MODAL_SEARCH_PLACEHOLDER).fill('CANCUN');
      // Picks the airport by the code within the button's name, which does not depend on how the
      // language spells the city.
      await pressButton(page, /, CUN,/);
      const booking = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE });
      await expect(booking).toHaveAttribute('aria-selected', 'true');
      expect(await page.evaluate('store.getState().form.bookAFlight.values.destination.code')).toBe(
        'CUN',
      );

      // Three hours before the departure, a delayed flight shows the delay, the gate, and the
      // boarding time.
      const later = new Date(Date.now() + 2 * 3_600_000);
      // Both clocks move before the trip is added, so the airline's answer and the app's own
      // calculations refer to the same moment. `setSystemTime` changes the date without firing
      // timers.
      airline.setTime(later);
      await page.clock.setSystemTime(later);
      await addToHome(page, 'TARDEE');
      await expect(page.getByText(texts.TRANSACT_FS_DELAYED)).toBeVisible();
      for (const label of ['BOARDING', 'TERMINAL', 'GATE'] as const) {
        await expect(
          page.getByText(texts[`NATIVE_HOME_CARD_${label}`], { exact: true }),
        ).toBeVisible();
      }
      // The first check covered Home without a trip; this one covers it with the flight card.
      await expectNoAccessibilityViolations(page);

      // The boarding pass opens offline, too.
      await pressButton(page, new RegExp(texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP));
      await closeDialog(page);
      await context.setOffline(true);
      await pressButton(page, new RegExp(texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP));
      await closeDialog(page);
    });

    test('offers check-in as soon as it opens, even offline, and starts it once the phone is online', async ({
      page,
      context,
      airline,
    }) => {
      // The fake clock has to be installed before the app starts, so that the timers of the app
      // run on it and can be moved forward below.
      await page.clock.install();
      await startAsGuest(page, language);
      await addToHome(page, 'PRONTO');
      const checkIn = page.getByRole('button', { name: texts.NATIVE_HOME_CHECKIN_NOW });
      // Waits for the trip first, because the next check passes at once while no card has been
      // rendered.
      await expect(page.getByText(/· PRONTO$/)).toBeVisible();
      await expect(checkIn).toBeHidden();
      // The connection goes before the time moves, so the app has to notice the opening of the
      // check-in without asking the airline. Setting the airline's clock still works, since it is
      // a direct call in the test's process.
      await context.setOffline(true);
      airline.setTime(new Date(Date.now() + 35 * 60_000));
      // `35:00` means 35 minutes, the same step that the airline's clock has just made. Timers
      // that have become due fire.
      await page.clock.fastForward('35:00');
      await expect(checkIn).toBeVisible();
      await context.setOffline(false);
      await checkIn.click();
      await expect(page.getByRole('dialog')).toBeVisible();
    });

    test('shows the boarding pass to a member who has checked in elsewhere', async ({ page }) => {
      await openWelcome(page, language);
      await signIn(page, language, '100200302');
      // No trip is added here, so the card has to come from signing in.
      await expect(page.getByText(/· ABORDA$/)).toBeVisible();
      await expect(page.getByText(texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP)).toBeVisible();
    });

    test('shows what is wrong with a trip, and offers the next step', async ({ page }) => {
      await startAsGuest(page, language);
      await addToHome(page, 'CANCEL');
      await expect(page.getByText(texts.NATIVE_HOME_CANCELED)).toBeVisible();
      await expect(page.getByText(texts.NATIVE_HOME_CANCELED_REFUND)).toBeVisible();

      // Trips pile up within this test, so from the second one on, the test selects the trip by
      // its route before using its buttons.
      await addToHome(page, 'PORPAG');
      await showTrip(page, 'MEX → TAM', 'PORPAG');
      await pressButton(page, new RegExp(texts.NATIVE_MY_TRIPS_ON_HOLD_PAY));
      await closeDialog(page);

      await addToHome(page, 'FAMILI');
      await showTrip(page, 'MEX → MID', 'FAMILI');
      await pressButton(page, new RegExp(texts.NATIVE_HOME_CHECKIN_NOW));
      await closeDialog(page);
      // The user returns to the same trip.
      await expect(page.getByText(/· FAMILI$/)).toBeInViewport();

      // A checked-in traveler without a boarding pass can still check in with a visa.
      await addToHome(page, 'FALTAN');
      await showTrip(page, 'MEX → ORD', 'FALTAN');
      await page.getByRole('link', { name: texts.NATIVE_TIMATIC_ADD_PAPER }).click();
      await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
      await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN);
      await expect(
        page.getByRole('checkbox', { name: texts.NATIVE_CHECKIN_REQUIRED_DOCS }),
      ).toBeEnabled();
    });
  });

  // The tests below concern layout and run with the Spanish texts only.
  if (language === 'en') continue;

  test('the label of the current page is visible, also behind longer labels', async ({ page }) => {
    await startAsGuest(page, language);
    // Tabs of trips with the same route also show the departure times, so they are longer.
    for (const code of ['LLENAS', 'PORPAG', 'LONDRE', 'ABORDA']) await addToHome(page, code);
    await showTrip(page, 'MEX → TAM', 'PORPAG');
    // A ratio of 1 demands that the whole label is in the viewport; a label that is partly cut off
    // fails.
    await expect(page.getByRole('button', { name: 'MEX → TAM' })).toBeInViewport({ ratio: 1 });
  });

  test('a trip that was added after another one was removed is visible when the user opens Home', async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await addToHome(page, 'LIGERA');
    await expect(page.getByText(/· LIGERA$/)).toBeInViewport();
    await openTab(page, texts.NATIVE_TAB_LABEL_MY_TRIPS);
    await page.getByTestId('TRIP_LIGERA').click();
    await page.getByRole('link', { name: texts.NATIVE_MY_TRIPS_REMOVE_TRIP }).click();
    await pressButton(page, texts.NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE);
    // Hidden tabs are rendered again while the app is idle.
    await expect(page.locator('text=· LIGERA')).toHaveCount(0);
    await addTrip(page, language, 'SEXTET');
    // `page.locator` is not limited to the visible screen, unlike `getByText`, so it also finds
    // the card in the hidden Home tab. Waiting for it ensures that Home has already rendered the
    // new trip before it is opened.
    await expect(page.locator('text=· SEXTET')).toHaveCount(1);
    await openTab(page, texts.NATIVE_TAB_LABEL_HOME);
    await expect(page.getByText(/· SEXTET$/)).toBeInViewport();
  });
}
