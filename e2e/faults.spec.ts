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

const answerWith =
  (status: number, contentType: string, body: string): Fault =>
  (route) =>
    route.fulfill({ status, contentType, body, headers: { 'access-control-allow-origin': '*' } });

const FAULTS: Record<string, Fault> = {
  'is down': (route) => route.abort('connectionrefused'),
  'is hidden by the web page of a hotel': answerWith(200, 'text/html', '<html>Welcome!</html>'),
  fails: answerWith(500, 'text/plain', 'Internal error'),
};

/** Puts a fault in the airline's place, until the answer is called. */
const breakAirline = async (context: BrowserContext, port: number, fault: Fault) => {
  const address = `http://localhost:${port}/**`;
  await context.route(address, fault);
  return () => context.unroute(address, fault);
};

/** Signs in as somebody whom the phone is to remember. */
const signInForGood = async (page: Page) => {
  await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
  await signIn(page, 'es', MEMBER.number, MEMBER.password);
};

const expectMember = async (page: Page) => {
  await pressButton(page, texts.NATIVE_SCREEN_MENU);
  await expect(page.getByText(MEMBER.name)).toBeVisible();
};

for (const [name, fault] of Object.entries(FAULTS)) {
  test(`a first start and a sign-in get through an airline that ${name}`, async ({
    page,
    context,
    airline,
  }) => {
    const mend = await breakAirline(context, airline.port, fault);
    await completeFirstStart(page, 'es');
    await signInForGood(page);
    await expect(page.getByText(texts.NATIVE_ALERT_ERROR_PROBLEM)).toBeVisible();

    await mend();
    await pressButton(page, texts.NATIVE_LOGIN_TRY_AGAIN);
    await pressButton(page, texts.NATIVE_WELCOMELOGIN_LOGIN);
    await expectMember(page);
  });
}

/** What check-in asks for beside the trip itself and its cart. */
const OPTIONAL = {
  'cabins and their seats': '**/checkin/seatmaps**',
  'bags and extras on sale': '**/checkin/ancillaries**',
  'words, pictures and promotions': '**/cms/**',
  'times and gates': '**/flight-status**',
};

const SILENCES: Record<string, Fault> = {
  fails: FAULTS.fails!,
  'never comes': async () => undefined,
};

for (const [name, fault] of Object.entries(SILENCES)) {
  test(`somebody checks in and gets a pass although all else ${name}`, async ({ page }) => {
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

test('a word of the content service that is no text costs nothing but that word', async ({
  page,
  context,
}) => {
  const home = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME });
  await context.route(/language-bundles.*NATIVE/, (route) => {
    const translation = { code: 'TAB_LABEL_HOME', copy: { es: 'Inicio' } };
    const translations = [{ translation }, null, { translation: { code: 'HOUR', copy: 'hrs' } }];
    return answerWith(200, 'application/json', JSON.stringify({ translations }))(route);
  });
  await completeFirstStart(page, 'es');
  await continueAsGuest(page, 'es');
  await expect(home).toBeVisible();
  await page.reload();
  await expect(home).toBeVisible();

  // Even a fault in the frame around the screens leaves a way on.
  await page.evaluate("NavigationService.showModal({ screen: 'SETTINGS_LEGAL', title: {} })");
  await expect(page.getByText(texts.NATIVE_START_FAILURE_TITLE)).toBeVisible();
  await pressButton(page, texts.NATIVE_SCREEN_FAILURE_RETRY);
  await expect(home).toBeVisible();
});

test('a silent airline does not hold up a first start', async ({ page, context, airline }) => {
  await breakAirline(context, airline.port, () => new Promise(() => {}));
  const start = Date.now();
  await completeFirstStart(page, 'es');
  // So long would each request wait that nobody answers.
  expect(Date.now() - start).toBeLessThan(20_000);
});

test.describe('what the phone has kept', () => {
  test.beforeEach(async ({ page }) => {
    await openWelcome(page, 'es');
    await signInForGood(page);
    await expect(page.getByRole('tab')).toHaveCount(5);
  });

  /** My trips with the trips that the phone holds. */
  const expectTrips = async (page: Page, title?: string) => {
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();
    await expect(page.getByTestId('TRIP_ABIERT')).toBeVisible();
    const heading = page.getByRole('heading', { name: title ?? texts.NATIVE_PAGETITLE_MY_TRIPS });
    await expect(heading).toBeVisible();
    return heading.innerText();
  };

  test('is there at the next start, with an airline and without', async ({
    page,
    context,
    airline,
  }) => {
    const title = await expectTrips(page);
    await waitForPersistedMember(page, 'ABIERT');
    const mend = await breakAirline(context, airline.port, FAULTS['is down']!);
    await page.reload();
    await expectTrips(page, title);
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
    await expectMember(page);

    await mend();
    await page.reload();
    await expectTrips(page, title);
  });

  test('tells nobody a password, a token or a card', async ({ page }) => {
    const said: string[] = [];
    page.on('console', (message) => said.push(message.text()));
    await page.evaluate("NavigationService.showModal({ screen: 'ADD_CARD' })");
    await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER).first().fill(CARD_NUMBER);
    const token = await page.evaluate<string>('store.getState().profile.profileData.userToken');
    expect(token).toBeTruthy();

    await waitForPersistedMember(page, 'ABIERT');
    const left = [await readBrowserStorage(page), ...said].join('\n');
    for (const secret of [MEMBER.password, CARD_NUMBER, token]) expect(left).not.toContain(secret);
  });
});

const REFUSALS = {
  'keeps nothing': () => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('Blocked', 'SecurityError');
    };
  },
  'has no room left': () => {
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  },
};

for (const [name, refuse] of Object.entries(REFUSALS)) {
  test(`a member signs in although the browser ${name}`, async ({ page, context }) => {
    await context.addInitScript(refuse);
    await completeFirstStart(page, 'es');
    await signInForGood(page);
    await expectMember(page);
  });
}

test('the app starts although the browser leaves its database silent', async ({
  page,
  context,
}) => {
  await context.addInitScript(() => {
    IDBFactory.prototype.open = () => ({}) as IDBOpenDBRequest;
  });
  await page.goto('/');
  await expect(page.getByText(texts.NATIVE_SELECT_YOUR_LANGUAGE)).toBeVisible();
});

test('a start whose code does not come whole says so, and another try starts the app', async ({
  page,
  context,
}) => {
  await context.route(/__main/, (route) => route.abort());
  await page.goto('/');
  const again = page.getByRole('button', { name: texts.NATIVE_SCREEN_FAILURE_RETRY });
  await expect(again).toBeVisible();
  await context.unrouteAll();
  await again.click();
  await expect(page.getByText(texts.NATIVE_SELECT_YOUR_LANGUAGE)).toBeVisible();
});
