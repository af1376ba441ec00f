import type { BrowserContext, Page, Route } from '@playwright/test';

import { addTrip } from './addTrip';
import { scanBoardingCode } from './boardingCode';
import { checkInSteps } from './checkInSteps';
import {
  continueAsGuest,
  openWelcome,
  signIn,
  startAsGuest,
  completeFirstStart,
} from './firstStart';
import { expect, test } from './journey';
import { readBrowserStorage, waitForPersistedMember } from './browserStorage';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;
const MEMBER = { number: '100200302', name: 'Ana Rivera', password: 'Norvane2026' };
const CARD_NUMBER = '4111111111111111';

type Fault = (route: Route) => Promise<unknown>;

const respondWith =
  (status: number, contentType: string, body: string): Fault =>
  (route) =>
    route.fulfill({ status, contentType, body, headers: { 'access-control-allow-origin': '*' } });

const FAULTS: Record<string, Fault> = {
  'is down': (route) => route.abort('connectionrefused'),
  'is hidden by the sign-in page of a hotel': respondWith(
    200,
    'text/html',
    '<html>Welcome!</html>',
  ),
  fails: respondWith(500, 'text/plain', 'Internal error'),
};

/** Replaces the airline's responses by a fault, until the returned function is called. */
const breakAirline = async (context: BrowserContext, port: number, fault: Fault) => {
  const url = `http://localhost:${port}/**`;
  await context.route(url, fault);
  return () => context.unroute(url, fault);
};

const signInRemembered = async (page: Page) => {
  await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
  await signIn(page, 'es', MEMBER.number, MEMBER.password);
};

const expectMember = async (page: Page) => {
  await pressButton(page, texts.NATIVE_SCREEN_MENU);
  await expect(page.getByText(MEMBER.name)).toBeVisible();
};

for (const [name, fault] of Object.entries(FAULTS)) {
  test(`the first start and the sign-in work again after a time in which the airline ${name}`, async ({
    page,
    context,
    airline,
  }) => {
    const restoreAirline = await breakAirline(context, airline.port, fault);
    await completeFirstStart(page, 'es');
    await signInRemembered(page);
    await expect(page.getByText(texts.NATIVE_ALERT_ERROR_PROBLEM)).toBeVisible();

    await restoreAirline();
    await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);
    await pressButton(page, texts.NATIVE_WELCOMELOGIN_LOGIN);
    await expectMember(page);
  });
}

/** Requests during check-in that it can do without. */
const OPTIONAL = {
  'seat maps': '**/checkin/seatmaps**',
  'bags and extras': '**/checkin/ancillaries**',
  'texts, images, and promotions': '**/cms/**',
  'departure times and gates': '**/flight-status**',
};

const OPTIONAL_FAULTS: Record<string, Fault> = {
  fails: FAULTS.fails!,
  'gets no response': async () => undefined,
};

for (const [name, fault] of Object.entries(OPTIONAL_FAULTS)) {
  test(`a traveler checks in and gets a pass although every optional request ${name}`, async ({
    page,
  }) => {
    const { openCheckIn, accept, passHazards, goToMissing } = checkInSteps('es');
    await startAsGuest(page, 'es');
    await addTrip(page, 'es', 'ABIERT');
    for (const address of Object.values(OPTIONAL)) await page.route(address, fault);

    await openCheckIn(page);
    await accept(page);
    await passHazards(page);
    await goToMissing(page);
    await page
      .getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER)
      .fill('5512345678');
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
    await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toBeVisible();
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
    await pressButton(page, texts.NATIVE_SEATS_GO_ON_WITHOUT_CHOOSING);
    const bags = texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE;
    await expect(page.getByRole('heading', { name: bags, exact: true })).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
    await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
    expect(await scanBoardingCode(page)).toMatchObject({ pnr: 'ABIERT', status: '1' });
  });
}

test('an invalid text of the content service affects no other text', async ({ page, context }) => {
  const home = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME });
  await context.route(/language-bundles.*NATIVE/, (route) => {
    const translation = { code: 'TAB_LABEL_HOME', copy: { es: 'Inicio' } };
    const translations = [{ translation }, null, { translation: { code: 'HOUR', copy: 'hrs' } }];
    return respondWith(200, 'application/json', JSON.stringify({ translations }))(route);
  });
  await completeFirstStart(page, 'es');
  await continueAsGuest(page, 'es');
  await expect(home).toBeVisible();
  await page.reload();
  await expect(home).toBeVisible();

  // A fault outside of the screens leads to an error page with a retry button.
  await page.evaluate("NavigationService.showModal({ screen: 'SETTINGS_LEGAL', title: {} })");
  await expect(page.getByText(texts.NATIVE_START_FAILURE_TITLE)).toBeVisible();
  await pressButton(page, texts.NATIVE_SCREEN_FAILURE_RETRY);
  await expect(home).toBeVisible();
});

test('the first start does not wait for an airline that never responds', async ({
  page,
  context,
  airline,
}) => {
  await breakAirline(context, airline.port, () => new Promise(() => {}));
  const start = Date.now();
  await completeFirstStart(page, 'es');
  // A single request without a response would wait this long.
  expect(Date.now() - start).toBeLessThan(20_000);
});

test.describe('data on the phone', () => {
  test.beforeEach(async ({ page }) => {
    await openWelcome(page, 'es');
    await signInRemembered(page);
    await expect(page.getByRole('tab')).toHaveCount(5);
  });

  const expectTrips = async (page: Page, title?: string) => {
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();
    await expect(page.getByTestId('TRIP_ABIERT')).toBeVisible();
    const heading = page.getByRole('heading', { name: title ?? texts.NATIVE_PAGETITLE_MY_TRIPS });
    await expect(heading).toBeVisible();
    return heading.innerText();
  };

  test('is there at the next start, with and without a connection to the airline', async ({
    page,
    context,
    airline,
  }) => {
    const title = await expectTrips(page);
    await waitForPersistedMember(page, 'ABIERT');
    const restoreAirline = await breakAirline(context, airline.port, FAULTS['is down']!);
    await page.reload();
    await expectTrips(page, title);
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
    await expectMember(page);

    await restoreAirline();
    await page.reload();
    await expectTrips(page, title);
  });

  test('contains no password, token, or card number', async ({ page }) => {
    const logs: string[] = [];
    page.on('console', (message) => logs.push(message.text()));
    await page.evaluate("NavigationService.showModal({ screen: 'ADD_CARD' })");
    await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER).first().fill(CARD_NUMBER);
    const token = await page.evaluate<string>('store.getState().profile.profileData.userToken');
    expect(token).toBeTruthy();

    await waitForPersistedMember(page, 'ABIERT');
    const output = [await readBrowserStorage(page), ...logs].join('\n');
    for (const secret of [MEMBER.password, CARD_NUMBER, token])
      expect(output).not.toContain(secret);
  });
});

const STORAGE_FAULTS = {
  'stores nothing': () => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('Blocked', 'SecurityError');
    };
  },
  'has no storage left': () => {
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  },
};

for (const [name, breakStorage] of Object.entries(STORAGE_FAULTS)) {
  test(`a member signs in although the browser ${name}`, async ({ page, context }) => {
    await context.addInitScript(breakStorage);
    await completeFirstStart(page, 'es');
    await signInRemembered(page);
    await expectMember(page);
  });
}

test("the app starts although the browser's database never responds", async ({ page, context }) => {
  await context.addInitScript(() => {
    IDBFactory.prototype.open = () => ({}) as IDBOpenDBRequest;
  });
  await page.goto('/');
  await expect(page.getByText(texts.NATIVE_SELECT_YOUR_LANGUAGE)).toBeVisible();
});

test('a start without a part of the code shows an error, and a retry starts the app', async ({
  page,
  context,
}) => {
  await context.route(/__main/, (route) => route.abort());
  await page.goto('/');
  const retryButton = page.getByRole('button', { name: texts.NATIVE_SCREEN_FAILURE_RETRY });
  await expect(retryButton).toBeVisible();
  await context.unrouteAll();
  await retryButton.click();
  await expect(page.getByText(texts.NATIVE_SELECT_YOUR_LANGUAGE)).toBeVisible();
});
