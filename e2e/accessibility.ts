import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect } from './journey';

const findingsOf = async (page: Page) => {
  const { violations } = await new AxeBuilder({ page })
    .options({
      // What is right is not described one by one.
      resultTypes: ['violations'],
      // The app's own keys scroll a page without anything to press: app/platform/keyboard.
      rules: { 'scrollable-region-focusable': { enabled: false } },
    })
    .setLegacyMode()
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
};

/**
 * Checks the screen in view for what keeps a person from using it by keyboard or screen reader. What is still
 * fading in or out is looked at again.
 */
export const expectNoSeriousFindings = async (page: Page): Promise<void> => {
  await expect.poll(() => findingsOf(page)).toEqual([]);
};
