import { addTrip } from './addTrip';
import { openBookingStep } from './bookingStep';
import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { words } from './words';

const say = words.es;
const { openCheckIn, accept, passHazards } = checkInSteps('es');

test('who enlarges everything four times, on the way, still chooses who checks in', async ({
  page,
}) => {
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'ABIERT');
  await openCheckIn(page);
  await page.setViewportSize({ width: 320, height: 256 });
  // A press reaches only what no bar covers.
  const luis = page.getByRole('checkbox', { name: 'Luis Rivera' });
  await luis.click();
  await expect(luis).not.toBeChecked();
  await accept(page);
  await passHazards(page);

  // All that one fills in can be seen whole.
  await page.evaluate("NavigationService.showModal({ screen: 'FLIGHT_STATUS_FILTER' })");
  const origin = page.getByRole('button', { name: /^Desde/ });
  await origin.scrollIntoViewIfNeeded();
  await expect(origin).toBeInViewport({ ratio: 1 });
});

test('in letters of double size no word of the search breaks, and no city is cut', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const letters = new CSSStyleSheet();
    letters.replaceSync('html { text-size-adjust: 200% !important }');
    document.adoptedStyleSheets = [letters];
  });
  const linesOf = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((node) => {
      const range = document.createRange();
      range.selectNodeContents(node);
      return range.getClientRects().length;
    });
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: say.NATIVE_TAB_LABEL_RESERVE }).click();
  expect(await linesOf(say.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_MULTI)).toBe(1);

  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION');
  const city = page.getByText('Ciudad de México', { exact: true });
  expect(await city.evaluate((node) => node.scrollWidth <= node.clientWidth)).toBe(true);
});
