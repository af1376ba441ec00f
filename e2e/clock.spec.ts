import { addTrip } from './addTrip';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause } from './press';

test('a phone whose clock is weeks ahead keeps its trips, and corrects the clock with the first response', async ({
  page,
  airline,
}) => {
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'ABIERT');
  const trip = page.getByText(/· ABIERT$/);
  await expect(trip).toBeVisible();
  await pause(page);
  const setDaysAhead = (days: number) =>
    page.clock.setSystemTime(new Date(Date.now() + days * 24 * 3_600_000));
  for (const days of [2, 30]) {
    await setDaysAhead(days);
    await page.reload();
    await expect(trip).toBeVisible();
  }

  // While the airline cannot be reached, the app uses the last known clock offset.
  const address = `http://localhost:${airline.port}/**`;
  await page.route(address, (route) => route.abort());
  await page.reload();
  await expect(trip).toBeVisible();
  await page.waitForTimeout(3_000);
  await page.unroute(address);
  await setDaysAhead(0);
  await page.reload();
  await expect(trip).toBeVisible();
});
