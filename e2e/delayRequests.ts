import type { BrowserContext, Page, Route } from '@playwright/test';

interface Options {
  /** Only requests of this method. */
  method?: string;
  /** What becomes of them then. They go on, unless said otherwise. */
  end?: (route: Route) => Promise<void>;
}

/** Holds back what a page asks an address, until the function that it answers is called. */
export const delayRequests = async (
  page: Page | BrowserContext,
  address: RegExp,
  { method, end = (route) => route.continue() }: Options = {},
): Promise<() => void> => {
  let letGo = () => {};
  const isOver = new Promise<void>((resolve) => (letGo = resolve));
  await page.route(address, async (route) => {
    if (method && route.request().method() !== method) return route.fallback();
    await isOver;
    return end(route);
  });
  return letGo;
};
