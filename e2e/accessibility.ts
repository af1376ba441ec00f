import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type axe from 'axe-core';

import { expect } from './journey';

/** What a screen covers is looked at where that is in view. */
const SCREEN_IN_VIEW = { exclude: ['[inert]', '[data-hidden]'] };

const OPTIONS: axe.RunOptions = {
  // What is right is not described one by one, nor does any rule in use read the style sheets.
  resultTypes: ['violations'],
  selectors: false,
  preload: false,
  // The app's own keys scroll a page without anything to press: app/platform/keyboard.
  rules: { 'scrollable-region-focusable': { enabled: false } },
};

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

const findViolations = async (page: Page) => {
  if (!(await page.evaluate("'axe' in window"))) await page.evaluate(AXE);
  const look = `axe.run(${JSON.stringify(SCREEN_IN_VIEW)}, ${JSON.stringify(OPTIONS)})`;
  const { violations } = await page.evaluate<axe.AxeResults>(look);
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
};

/**
 * Checks the screen in view for what keeps a person from using it by keyboard or screen reader. What is still
 * fading in or out is looked at again.
 */
export const expectNoAccessibilityViolations = async (page: Page): Promise<void> => {
  await expect.poll(() => findViolations(page)).toEqual([]);
};
