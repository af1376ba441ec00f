import type { Page } from '@playwright/test';

export const pressButton = (page: Page, name: string | RegExp): Promise<void> => {
  const buttons = page.getByRole('button', { name, exact: true });
  return (typeof name === 'string' ? buttons : buttons.first()).click();
};

/**
 * The app takes a press and a key, or Back, within a third of a second for one. Wait between them.
 */
export const pause = (page: Page): Promise<void> => page.waitForTimeout(400);
