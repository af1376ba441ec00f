import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type axe from 'axe-core';

import { expect } from './journey';

/** Covered screens are checked when they are visible. */
const VISIBLE_SCREEN = { exclude: ['[inert]', '[data-hidden]'] };

const OPTIONS: axe.RunOptions = {
  // These speed up the check: only violations are described, and no rule in use reads the style
  // sheets.
  resultTypes: ['violations'],
  selectors: false,
  preload: false,
  // Pages without anything to focus can be scrolled with the keys of app/platform/keyboard.
  rules: { 'scrollable-region-focusable': { enabled: false } },
};

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

const findViolations = async (page: Page) => {
  if (!(await page.evaluate("'axe' in window"))) await page.evaluate(AXE);
  const script = `axe.run(${JSON.stringify(VISIBLE_SCREEN)}, ${JSON.stringify(OPTIONS)})`;
  const { violations } = await page.evaluate<axe.AxeResults>(script);
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
};

/**
 * Expects no serious accessibility problem on the visible screen. Tries again while the screen is
 * still fading in or out.
 */
export const expectNoAccessibilityViolations = async (page: Page): Promise<void> => {
  await expect.poll(() => findViolations(page)).toEqual([]);
};
