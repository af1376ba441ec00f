import { addTrip } from './addTrip';
import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';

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
