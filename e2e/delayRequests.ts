import type { BrowserContext, Page, Route } from '@playwright/test';

interface Options {
  method?: string;
  /** How the requests end. By default, they continue to the server. */
  end?: (route: Route) => Promise<void>;
}

export const delayRequests = async (
  page: Page | BrowserContext,
  url: RegExp,
  { method, end = (route) => route.continue() }: Options = {},
): Promise<() => void> => {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(url, async (route) => {
    if (method && route.request().method() !== method) return route.fallback();
    await released;
    return end(route);
  });
  return release;
};
