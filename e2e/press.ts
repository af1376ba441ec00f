import type { Page } from '@playwright/test';

/** Presses the button with this name, or the first whose name fits. */
export const pressButton = (page: Page, name: string | RegExp): Promise<void> => {
  const buttons = page.getByRole('button', { name, exact: true });
  return (typeof name === 'string' ? buttons : buttons.first()).click();
};

/** Between a press and a key or Back: within a third of a second they count as one, and tests are that fast. */
export const pause = (page: Page): Promise<void> => page.waitForTimeout(400);
