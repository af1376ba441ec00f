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
const answersSignIn = /profile\/sign-in/;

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

/** Opens another page in place of this one, which adds nothing to the tab's history. */
const replacePage = (page: Page, address: string) =>
  page.evaluate((next) => window.location.replace(next), address);

test.beforeEach(async ({ page }) => {
  await openWelcome(page, 'es');
  await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
  await signIn(page, 'es', '100200302');
  await expect(page.getByRole('tab')).toHaveCount(5);
  await waitForPersistedMember(page, 'ABIERT');
});

test('a member whose password was changed elsewhere is told so at the next start, and signs in there', async ({
  page,
  context,
}) => {
  const otherTab = await context.newPage();
  const isSignedIn = otherTab.waitForResponse(answersSignIn);
  await otherTab.goto('/');
  await (await isSignedIn).finished();
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  const headers = { 'access-control-allow-origin': '*' };
  await context.route(answersSignIn, (route) =>
    route.request().method() === 'POST'
      ? route.fulfill({ status: 401, json: { code: '500010' }, headers })
      : route.continue(),
  );
  await page.reload();
  await expect(page.getByText(texts.NATIVE_AUTHENTICATION_FAILED_ALERT_TITLE)).toBeVisible();
  await context.unrouteAll();
  // Whoever signs in here next finds nobody else there.
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toHaveCount(0);
  await pressButton(page, texts.NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON);
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await signIn(page, 'es', '100200302');
  await expect(page.getByRole('button', { name: SIGN_IN })).toHaveCount(0);
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
  await pause(page);
  await expectMember(page);
});

test('new terms wait until nothing is being typed, and leave it as it is', async ({
  page,
  context,
}) => {
  const answer = await delayRequests(context, answersSignIn, {
    end: async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replaceAll('"status":"Y"', '"status":"N"');
      await route.fulfill({ response, body });
    },
  });
  await page.reload();
  await acceptTermsAfterTyping(page, answer);
});

test('a member who starts without a connection is signed in once it is back', async ({
  page,
  context,
}) => {
  const reconnect = async () => {
    await context.setOffline(true);
    await context.setOffline(false);
  };
  // First not even the code comes that signs them in.
  await context.route('**/resumeSession-*', (route) => route.abort());
  const isCodeLost = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('/resumeSession-'),
  );
  await page.reload();
  await isCodeLost;
  await context.unrouteAll();
  await context.route(answersSignIn, (route) => route.abort());
  const isUnanswered = page.waitForEvent('requestfailed', (request) =>
    answersSignIn.test(request.url()),
  );
  await reconnect();
  await isUnanswered;
  await context.unrouteAll();
  const isSignedIn = page.waitForResponse(answersSignIn);
  await reconnect();
  expect((await isSignedIn).ok()).toBe(true);
});

test('a member signs out in every open tab, also in one that is just signing in by itself', async ({
  page,
  context,
}) => {
  let answer = () => {};
  const isSignedOut = new Promise<void>((resolve) => (answer = resolve));
  await context.route(answersSignIn, async (route) => {
    const response = await route.fetch();
    await isSignedOut;
    await route.fulfill({ response });
  });
  const otherTab = await context.newPage();
  const asks = otherTab.waitForRequest(answersSignIn);
  await otherTab.goto('/');
  await asks;
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();

  await signOut(page);
  await otherTab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await expect(otherTab.getByRole('button', { name: SIGN_IN })).toBeVisible();
  const isAnswered = otherTab.waitForResponse(answersSignIn);
  answer();
  await (await isAnswered).finished();
  await expect.poll(() => readBrowserStorage(otherTab)).not.toContain('ABIERT');
  await page.reload();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await expect(page.getByRole('button', { name: SIGN_IN })).toBeVisible();
  await expect(otherTab.getByRole('button', { name: SIGN_IN })).toBeVisible();

  // Whoever is not to be remembered stays until the last tab is closed.
  await signIn(page, 'es', '100200302');
  await expect(page.getByText('Ana Rivera').first()).toBeVisible();
  await expect.poll(() => readBrowserStorage(page)).toContain('ABIERT');
  // Nobody else signs in beside them: their session comes to the other tab with whoever goes back there.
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
  // A page that crashes has no time to note its end.
  await otherTab.evaluate(
    "void addEventListener('pagehide', (event) => event.stopImmediatePropagation(), true)",
  );
  await otherTab.reload();
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  // In a wide window the app begins only once the page around it has come, which can take a while.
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
  // Somebody looks something up on another page, after a screen that they have closed, and comes back.
  await otherTab.reload();
  await otherTab.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await pressButton(otherTab, texts.NATIVE_PROFILE_NAV_BAR_MY_PROFILE);
  await otherTab.goBack();
  await otherTab.goto('about:blank');
  await otherTab.waitForTimeout(1500);
  await otherTab.goBack();
  await expect(otherTab.getByRole('heading', { name: /, Ana/ })).toBeVisible();
  // A phone's browser throws away what nobody looks at, without telling the page.
  await otherTab.addInitScript("Object.defineProperty(document, 'wasDiscarded', { value: true })");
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

test('a closed tab that is opened again in a wide window has forgotten who is not to be remembered', async ({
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
  // A browser restores a tab with its history, and it has been nowhere else since.
  await replacePage(page, 'about:blank');
  await page.waitForTimeout(1500);
  await replacePage(page, BASE_URL);
  await profile.click();
  await expect(phone.getByRole('button', { name: SIGN_IN })).toBeVisible();
});

test('whoever signs in beside another member of a second tab is alone then in both', async ({
  page,
  context,
}) => {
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

test('what was typed for one member gets into no other profile on the same phone', async ({
  page,
  context,
}) => {
  const SAVE = texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION;
  const phone = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER);
  const headers = { 'access-control-allow-origin': '*' };
  await page.evaluate(
    "NavigationService.showModal({ screen: 'MY_PROFILE_PASSENGERS_MODAL_FORM', passProps: { owner: 'member', part: 'contact', title: '' } })",
  );
  await phone.fill('5599990000');
  await context.route(answersSignIn, (route) =>
    route.request().method() === 'POST'
      ? route.fulfill({ status: 401, json: { code: '500010' }, headers })
      : route.continue(),
  );
  // Signed out, nobody can save, and hears why.
  for (const _time of [1, 2]) {
    await pressButton(page, SAVE);
    await pressButton(page, texts.NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON);
  }
  await context.unrouteAll();
  await pause(page);
  await page.goBack();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await signIn(page, 'es', '100200300');
  await expect(page.getByRole('heading', { name: /Sofía/ })).toBeVisible();
});
