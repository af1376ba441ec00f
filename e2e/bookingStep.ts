import type { Page } from '@playwright/test';

import { expect } from './journey';
import { pressButton } from './press';

type Step =
  | 'BOOKING_FLIGHT_SEARCH_RESULT'
  | 'BOOKING_PASSENGER_SELECTION'
  | 'BOOKING_SEAT_SELECTION'
  | 'BOOKING_ANCILLARIES'
  | 'BOOKING_PAYMENT'
  | 'BOOKING_CONFIRMATION';

/**
 * Opens a step of a new booking without the steps before it, with a suitable cart. `choices` are
 * options of the developer screen BOOKING_STEPS. By default, two adults with an infant fly to
 * Cancún and back.
 */
export const openBookingStep = async (page: Page, step: Step, choices: readonly string[] = []) => {
  if (page.url() === 'about:blank') await page.goto('/');
  await expect(page.getByRole('button').first()).toBeVisible();
  // Without `void`, the test would wait for a promise that the browser may drop.
  await page.evaluate("void NavigationService.showModal({ screen: 'BOOKING_STEPS' })");
  for (const choice of choices) await page.getByText(choice, { exact: true }).click();
  await pressButton(page, step);
};
