import type { Page } from '@playwright/test';

import { acceptTermsAfterTyping } from './acceptTermsAfterTyping';
import { openWelcome, signIn } from './firstStart';
import { delayRequests } from './delayRequests';
import { BASE_URL, expect, test } from './journey';
import { readBrowserStorage, waitForPersistedMember } from './browserStorage';
import { pause, pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;
const SIGN_IN = texts.NATIVE_WELCOMELOGIN_LOGIN;
const SIGN_IN_REQUEST = /profile\/sign-in/;

const expectMember = async (page: Page) => {
  await pressButton(page, texts.NATIVE_SCREEN_MENU);
  await expect(page.getByText('Ana Rivera')).toBeVisible();
};

const openProfile = (tab: Page) =>
  tab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();

const signOut = async (page: Page) => {
  await openProfile(page);
  await pressButton(page, texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE);
  await pressButton(page, texts.NATIVE_MY_PROFILE_SIGN_OUT);
  await expect(page.getByRole('button', { name: SIGN_IN })).toBeVisible();
};

/** Opens another page without adding an entry to the tab's history. */
const replacePage = (page: Page, url: string) =>
  page.evaluate((newUrl) => window.location.replace(newUrl), url);

test.beforeEach(async ({ page }) => {
  await openWelcome(page, 'es');
  await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
  await signIn(page, 'es', '100200302');
  await expect(page.getByRole('tab')).toHaveCount(5);
  await waitForPersistedMember(page, 'ABIERT');
});

test('a member whose password was changed elsewhere is told so at the next start, and signs in again', async ({
  page,
  context,
}) => {
  const otherTab = await context.newPage();
  const signInResponse = otherTab.waitForResponse(SIGN_IN_REQUEST);
  await otherTab.goto('/');
  await (await signInResponse).finished();
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  const headers = { 'access-control-allow-origin': '*' };
  await context.route(SIGN_IN_REQUEST, (route) =>
    route.request().method() === 'POST'
      ? route.fulfill({ status: 401, json: { code: '500010' }, headers })
      : route.continue(),
  );
  await page.reload();
  await expect(page.getByText(texts.NATIVE_AUTHENTICATION_FAILED_ALERT_TITLE)).toBeVisible();
  await context.unrouteAll();
  // The member is signed out in the other tab, too.
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toHaveCount(0);
  await pressButton(page, texts.NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON);
  await signIn(page, 'es', '100200302');
  await expect(page.getByRole('button', { name: SIGN_IN })).toHaveCount(0);
  await pause(page);
  await expectMember(page);
});

test('new terms wait until the member has finished typing, and keep the input', async ({
  page,
  context,
}) => {
  const sendResponse = await delayRequests(context, SIGN_IN_REQUEST, {
    end: async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replaceAll('"status":"Y"', '"status":"N"');
      await route.fulfill({ response, body });
    },
  });
  await page.reload();
  await acceptTermsAfterTyping(page, sendResponse);
});

test('a member who starts the app offline is signed in once the phone is online', async ({
  page,
  context,
}) => {
  const reconnect = async () => {
    await context.setOffline(true);
    await context.setOffline(false);
  };
  // First, the code for the sign-in does not load.
  await context.route('**/resumeSession-*', (route) => route.abort());
  const codeFailure = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('/resumeSession-'),
  );
  await page.reload();
  await codeFailure;
  await context.unrouteAll();
  await context.route(SIGN_IN_REQUEST, (route) => route.abort());
  const requestFailure = page.waitForEvent('requestfailed', (request) =>
    SIGN_IN_REQUEST.test(request.url()),
  );
  await reconnect();
  await requestFailure;
  await context.unrouteAll();
  const signInResponse = page.waitForResponse(SIGN_IN_REQUEST);
  await reconnect();
  expect((await signInResponse).ok()).toBe(true);
});

test('a member is signed out in all open tabs, also in one that is just signing in', async ({
  page,
  context,
}) => {
  let sendResponse = () => {};
  const signedOut = new Promise<void>((resolve) => (sendResponse = resolve));
  await context.route(SIGN_IN_REQUEST, async (route) => {
    const response = await route.fetch();
    await signedOut;
    await route.fulfill({ response });
  });
  const otherTab = await context.newPage();
  const signInRequest = otherTab.waitForRequest(SIGN_IN_REQUEST);
  await otherTab.goto('/');
  await signInRequest;
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();

  await signOut(page);
  await otherTab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await expect(otherTab.getByRole('button', { name: SIGN_IN })).toBeVisible();
  const signInResponse = otherTab.waitForResponse(SIGN_IN_REQUEST);
  sendResponse();
  await (await signInResponse).finished();
  await expect.poll(() => readBrowserStorage(otherTab)).not.toContain('ABIERT');
  await page.reload();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await expect(page.getByRole('button', { name: SIGN_IN })).toBeVisible();
  await expect(otherTab.getByRole('button', { name: SIGN_IN })).toBeVisible();

  // A member who is not to be remembered stays signed in until the last tab is closed.
  await signIn(page, 'es', '100200302');
  await expect(page.getByText('Ana Rivera').first()).toBeVisible();
  await expect.poll(() => readBrowserStorage(page)).toContain('ABIERT');
  // The other tab takes over the session when the user returns to it.
  await otherTab.evaluate("document.dispatchEvent(new Event('visibilitychange'))");
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  const countOpenTabs = () =>
    page.evaluate(async () => (await navigator.locks.query()).held?.length);
  await expect.poll(countOpenTabs).toBe(2);
  await page.reload();
  await expect(page.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  await expect.poll(countOpenTabs).toBe(2);
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  await page.close();
  // When a page crashes, it cannot store that it has ended.
  await otherTab.evaluate(
    "void addEventListener('pagehide', (event) => event.stopImmediatePropagation(), true)",
  );
  await otherTab.reload();
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  // In a wide window, the app starts only after the page around it has loaded, which can take a
  // while.
  const phoneSize = otherTab.viewportSize()!;
  await otherTab.setViewportSize({ width: 1200, height: 900 });
  await context.route(/\.js/, async (route) => {
    if (route.request().frame() === otherTab.mainFrame()) await otherTab.waitForTimeout(1500);
    await route.continue();
  });
  const hasSession = otherTab.waitForResponse(/profile\/my-trips/);
  await otherTab.reload();
  await hasSession;
  await context.unrouteAll();
  await otherTab.setViewportSize(phoneSize);
  // The user closes a screen, looks something up on another page, and comes back.
  await otherTab.reload();
  await otherTab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await pressButton(otherTab, texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE);
  await otherTab.goBack();
  for (const _return of [1, 2]) {
    await otherTab.goto('about:blank');
    await otherTab.waitForTimeout(1500);
    await otherTab.goBack();
    await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  }
  // Phone browsers discard hidden pages without an event.
  await otherTab.addInitScript(
    "name = ''; Object.defineProperty(document, 'wasDiscarded', { value: true })",
  );
  await replacePage(otherTab, 'about:blank');
  await otherTab.waitForTimeout(1500);
  await replacePage(otherTab, BASE_URL);
  await otherTab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await expect(otherTab.getByText(/#100200302/)).toBeVisible();
  await otherTab.close();
  // A browser that is opened again restores all tabs at once.
  const restored = await Promise.all([context.newPage(), context.newPage()]);
  await Promise.all(restored.map((tab) => tab.goto('/')));
  for (const tab of restored) {
    await tab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
    await expect(tab.getByRole('button', { name: SIGN_IN })).toBeVisible();
    expect(await tab.evaluate('store.getState().tripsCollection.length')).toBe(0);
    await expect.poll(() => readBrowserStorage(tab)).not.toContain('ABIERT');
  }
});

test('a closed tab that is opened again in a wide window has signed out a member who is not to be remembered', async ({
  page,
}) => {
  await signOut(page);
  await signIn(page, 'es', '100200302');
  await expect(page.getByText('Ana Rivera').first()).toBeVisible();
  await expect.poll(() => readBrowserStorage(page)).toContain('ABIERT');
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.reload();
  const phone = page.frameLocator('iframe');
  const profile = phone.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE });
  await profile.click();
  await phone.getByRole('button', { name: texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE }).click();
  await expect(phone.getByText('ana.rivera@example.com')).toBeVisible();
  // A closed tab that the browser restores has no name.
  await page.evaluate("name = ''");
  await page.reload();
  await profile.click();
  await expect(phone.getByRole('button', { name: SIGN_IN })).toBeVisible();
});

test('a member who signs in replaces the member of another tab', async ({ page, context }) => {
  await signOut(page);
  const otherTab = await context.newPage();
  await otherTab.goto('/');
  await openProfile(otherTab);
  await signIn(page, 'es', '100200302');
  await expect.poll(() => readBrowserStorage(page)).toContain('ABIERT');
  await signIn(otherTab, 'es', '100200301');
  await expect(page.getByRole('heading', { name: /, Diego/ })).toBeVisible();
  await expect.poll(() => readBrowserStorage(page)).not.toContain('ABIERT');
  await otherTab.reload();
  await expect(otherTab.getByRole('heading', { name: /, Diego/ })).toBeVisible();
});

test('the unsaved input of one member never reaches the profile of another one', async ({
  page,
  context,
}) => {
  const SAVE = texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION;
  const phone = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER);
  const headers = { 'access-control-allow-origin': '*' };
  await page.evaluate(
    "NavigationService.showModal({ screen: 'MY_PROFILE_PASSENGERS_MODAL_FORM', passProps: { owner: 'member', section: 'contact', title: '' } })",
  );
  await phone.fill('5599990000');
  await context.route(SIGN_IN_REQUEST, (route) =>
    route.request().method() === 'POST'
      ? route.fulfill({ status: 401, json: { code: '500010' }, headers })
      : route.continue(),
  );
  await pressButton(page, SAVE);
  await pressButton(page, texts.NATIVE_BOOKING_LOGIN_MODAL_CANCEL);
  // The user is signed out, so nothing can be saved. The dialog gives the reason again.
  await pressButton(page, SAVE);
  await expect(page.getByText(texts.NATIVE_AUTHENTICATION_FAILED_ALERT_TITLE)).toBeVisible();
  await context.unrouteAll();
  await pressButton(page, texts.NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON);
  await signIn(page, 'es', '100200300');
  await expect(phone).toHaveCount(0);
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
  await expect(page.getByRole('heading', { name: /Sofía/ })).toBeVisible();
});
