import type { Page } from '@playwright/test';

import { addTrip } from './addTrip';
import { openBookingStep } from './bookingStep';
import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { addCard } from './payment';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;
const enlargeText = () => {
  const styleSheet = new CSSStyleSheet();
  styleSheet.replaceSync('html { text-size-adjust: 200% !important }');
  document.adoptedStyleSheets = [styleSheet];
};
const doubleFontSize = (page: Page) => page.addInitScript(enlargeText);

const { openCheckIn, accept, passHazards } = checkInSteps('es');

test('passengers can be selected for check-in at a browser zoom of 400 %', async ({ page }) => {
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'ABIERT');
  await openCheckIn(page);
  await page.setViewportSize({ width: 320, height: 256 });
  // Playwright can only press what no bar covers.
  const luis = page.getByRole('checkbox', { name: 'Luis Rivera' });
  await luis.click();
  await expect(luis).not.toBeChecked();
  await accept(page);
  await passHazards(page);

  // All fields are fully visible.
  await page.evaluate("NavigationService.showModal({ screen: 'FLIGHT_STATUS_FILTER' })");
  const origin = page.getByRole('button', { name: /^Desde/ });
  await origin.scrollIntoViewIfNeeded();
  await expect(origin).toBeInViewport({ ratio: 1 });
});

test('no label breaks or is cut with a font of double size', async ({ page }) => {
  await doubleFontSize(page);
  const linesOf = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((node) => {
      const range = document.createRange();
      range.selectNodeContents(node);
      return range.getClientRects().length;
    });
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  expect(await linesOf(texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_MULTI)).toBe(1);

  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION');
  const city = page.getByText('Ciudad de México', { exact: true });
  expect(await city.evaluate((node) => node.scrollWidth <= node.clientWidth)).toBe(true);
});

test('a seat below its row number can be pressed after the user has enlarged the text', async ({
  page,
}) => {
  await openBookingStep(page, 'BOOKING_SEAT_SELECTION');
  const seat = page.getByRole('button', { name: /^5A, / });
  await expect(seat).toBeVisible();
  await page.evaluate(enlargeText);
  await seat.click();
  await expect(seat).toHaveAttribute('aria-pressed', 'true');
});

test('on a small phone with a font of double size, the days are readable, and a declined card can be replaced', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await doubleFontSize(page);
  await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT');
  const days = page.getByRole('group', { name: texts.NATIVE_BOOKING_RESULT_DAYS });
  const showsAllText = (strip: Element) => {
    const { top, bottom } = strip.getBoundingClientRect();
    return [...strip.querySelectorAll('[dir=auto]')].every((text) => {
      const box = text.getBoundingClientRect();
      return box.top >= top && box.bottom <= bottom;
    });
  };
  await expect(days).toBeVisible();
  expect(await days.evaluate(showsAllText)).toBe(true);

  await openBookingStep(page, 'BOOKING_PAYMENT');
  await addCard(page, 'es', '4000000000000002');
  await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CVC).fill('123');
  await pressButton(page, /^Pagar$/);
  await pressButton(page, texts.NATIVE_PAYMENT_UNDERSTOOD);
  // The focus is on the empty security code. The page must not move when the press takes it away.
  await page.getByRole('link', { name: texts.NATIVE_BOOKING_PAYMENT_OTHER_CARD }).click();
  await pressButton(page, texts.NATIVE_BOOKING_PAYMENT_ADD_CARD_CTA);
});
