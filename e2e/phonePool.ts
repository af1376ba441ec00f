import type { BrowserContext, Page } from '@playwright/test';

/**
 * Path of a page without code. It stays open, so that the browser's process keeps the compiled code
 * of the app from one test to the next.
 */
export const BLANK_PATH = '/favicon.ico';

interface Phone {
  context: BrowserContext;
  keepAlivePage: Page;
}

const phones = new Map<string, Phone>();

const openKeepAlivePage = async (context: BrowserContext): Promise<Phone> => {
  const keepAlivePage = await context.newPage();
  await keepAlivePage.goto(BLANK_PATH);
  return { context, keepAlivePage };
};

/** Records the scripts that the test adds to all pages. The returned function removes them. */
const trackInitScripts = (context: BrowserContext) => {
  const added: { dispose: () => Promise<void> }[] = [];
  const { addInitScript } = context;
  const add = addInitScript.bind(context) as (...args: unknown[]) => Promise<(typeof added)[0]>;
  Object.assign(context, {
    addInitScript: async (...args: unknown[]) => void added.push(await add(...args)),
  });
  return async () => {
    Object.assign(context, { addInitScript });
    for (const script of added) await script.dispose();
  };
};

/** Playwright cannot remove a fake clock from a browser context. */
const hasFakeClock = ({ keepAlivePage }: Phone) =>
  keepAlivePage.evaluate(() => !Function.prototype.toString.call(Date).includes('[native code]'));

const reset = async ({ context, keepAlivePage }: Phone) => {
  await context.unrouteAll({ behavior: 'ignoreErrors' });
  await context.setOffline(false);
  await context.clearPermissions();
  await context.clearCookies();
  const devtools = await context.newCDPSession(keepAlivePage);
  const { origin } = new URL(keepAlivePage.url());
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await devtools.send('Network.clearBrowserCache');
  await devtools.detach();
};

/**
 * Runs a test with a phone on which the app was never opened. It reuses and resets a phone with the
 * same options, because compiling the app again would take half of the start.
 */
export const withPooledPhone = async (
  key: string,
  createNewPhone: () => Promise<BrowserContext>,
  runTest: (context: BrowserContext) => Promise<void>,
): Promise<void> => {
  const phone = phones.get(key) ?? (await openKeepAlivePage(await createNewPhone()));
  phones.set(key, phone);
  const { context, keepAlivePage } = phone;
  const removeInitScripts = trackInitScripts(context);
  await runTest(context);
  for (const page of context.pages()) if (page !== keepAlivePage) await page.close();
  await removeInitScripts();
  if (await hasFakeClock(phone)) {
    phones.delete(key);
    await context.close();
  } else await reset(phone);
};
