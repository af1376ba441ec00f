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
 * Opens a step of a new booking with a cart that is ready for it, without the steps before. `choices` are options of
 * the developers' page BOOKING_STEPS; without any, two adults with an infant fly to Cancún and back.
 */
export const openBookingStep = async (page: Page, step: Step, choices: readonly string[] = []) => {
  if (page.url() === 'about:blank') await page.goto('/');
  await expect(page.getByRole('button').first()).toBeVisible();
  // Without its promise, which the browser may drop as garbage while it is waited for.
  await page.evaluate("void NavigationService.showModal({ screen: 'BOOKING_STEPS' })");
  for (const choice of choices) await page.getByText(choice, { exact: true }).click();
  await pressButton(page, step);
};
