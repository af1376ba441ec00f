import type { BrowserContext, Page } from '@playwright/test';

/** A page that runs nothing. It holds the browser's process, and what that has compiled, from one journey to the next. */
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

/** Notes what every page runs first from now on; the answer takes that back. */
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

/** Whoever has set the time of day cannot take that back. */
const hasFakeClock = ({ keepAlivePage }: Phone) =>
  keepAlivePage.evaluate(() => !Function.prototype.toString.call(Date).includes('[native code]'));

const empty = async ({ context, keepAlivePage }: Phone) => {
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
 * Lends a phone that has never seen the app: the last one of its kind, emptied. Its browser need not compile the app
 * again, which is half of what a start takes.
 */
export const withPooledPhone = async (
  kind: string,
  buy: () => Promise<BrowserContext>,
  walk: (context: BrowserContext) => Promise<void>,
): Promise<void> => {
  const phone = phones.get(kind) ?? (await openKeepAlivePage(await buy()));
  phones.set(kind, phone);
  const { context, keepAlivePage } = phone;
  const takeBackScripts = trackInitScripts(context);
  await walk(context);
  for (const page of context.pages()) if (page !== keepAlivePage) await page.close();
  await takeBackScripts();
  if (await hasFakeClock(phone)) {
    phones.delete(kind);
    await context.close();
  } else await empty(phone);
};
