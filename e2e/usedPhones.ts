import type { BrowserContext, Page } from '@playwright/test';

/** A page that runs nothing. It holds the browser's process, and what that has compiled, from one journey to the next. */
export const WITHOUT_APP = '/favicon.ico';

interface Phone {
  context: BrowserContext;
  keeper: Page;
}

const phones = new Map<string, Phone>();

const unpack = async (context: BrowserContext): Promise<Phone> => {
  const keeper = await context.newPage();
  await keeper.goto(WITHOUT_APP);
  return { context, keeper };
};

/** Notes what every page runs first from now on; the answer takes that back. */
const watchScripts = (context: BrowserContext) => {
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
const hasOwnTime = ({ keeper }: Phone) =>
  keeper.evaluate(() => !Function.prototype.toString.call(Date).includes('[native code]'));

const empty = async ({ context, keeper }: Phone) => {
  await context.unrouteAll({ behavior: 'ignoreErrors' });
  await context.setOffline(false);
  await context.clearPermissions();
  await context.clearCookies();
  const devtools = await context.newCDPSession(keeper);
  const { origin } = new URL(keeper.url());
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await devtools.send('Network.clearBrowserCache');
  await devtools.detach();
};

/**
 * Lends a phone that has never seen the app: the last one of its kind, emptied. Its browser need not compile the app
 * again, which is half of what a start takes.
 */
export const lendPhone = async (
  kind: string,
  buy: () => Promise<BrowserContext>,
  walk: (context: BrowserContext) => Promise<void>,
): Promise<void> => {
  const phone = phones.get(kind) ?? (await unpack(await buy()));
  phones.set(kind, phone);
  const { context, keeper } = phone;
  const takeBackScripts = watchScripts(context);
  await walk(context);
  for (const page of context.pages()) if (page !== keeper) await page.close();
  await takeBackScripts();
  if (await hasOwnTime(phone)) {
    phones.delete(kind);
    await context.close();
  } else await empty(phone);
};
