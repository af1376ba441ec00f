import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { pause, pressButton } from './press';

const openSeats = async (page: Page) => {
  await openBookingStep(page, 'BOOKING_SEAT_SELECTION');
  await expect(page.getByTestId('cabin')).toBeVisible();
};

const seat = (page: Page, code: string) =>
  page.getByRole('button', { name: new RegExp(`^${code}, `) });

test('two adults with an infant select seats for both flights, and replace one that was just taken', async ({
  page,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const selectSeat = async (code: string) => {
    await seat(page, code).click();
    await pressButton(page, 'Elegir asiento');
  };
  await openSeats(page);

  await expect(page.getByRole('tab', { name: 'Ana + Leo' })).toHaveAttribute(
    'aria-selected',
    'true',
  );
  await expect(seat(page, '14A')).toHaveAccessibleName('14A, ventana, No con bebé');
  await expect(seat(page, '14A')).toBeDisabled();
  await expect(seat(page, '9A')).toHaveAccessibleName('9A, ventana, $340 MXN');
  await expectNoAccessibilityViolations(page);

  // The panel opens right below the seat, so that its arrow points at it.
  const selectButton = button('Elegir asiento');
  const panel = page.getByRole('group').filter({ has: selectButton }).last();
  const getDistance = async () => {
    const [above, below] = [await seat(page, '20D').boundingBox(), await panel.boundingBox()];
    return below!.y - above!.y - above!.height;
  };
  await seat(page, '20D').click();
  await expect.poll(getDistance).toBeCloseTo(24, 0);
  await selectButton.click();
  await expect(page.getByText('Continuar sin elegir asiento')).toBeVisible();
  await selectSeat('14A');
  await expect(page.getByText('¿Puedes ayudar en una emergencia?')).toBeVisible();
  await pressButton(page, 'Sí, puedo ayudar');
  await expect(page.getByRole('tab', { name: 'Luis P.' })).toContainText('14A $520');

  await pressButton(page, 'Siguiente vuelo');
  await expect(page.getByText('CUN → MEX')).toBeVisible();
  // The button for the next flight is gone, so the focus moves to the first traveler.
  await expect(page.getByRole('tab', { name: 'Ana + Leo' })).toBeFocused();
  await selectSeat('16A');
  await selectSeat('25A');
  await pressButton(page, 'Continuar');

  await expect(page.getByText(/Alguien tomó ese asiento/)).toBeVisible();
  await pressButton(page, 'Elegir otro');
  await expect(page.getByText('MEX → CUN')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Ana + Leo' })).toHaveText('Ana + Leo$0');
  await selectSeat('16A');
  await pressButton(page, 'Siguiente vuelo');

  // A user who goes back to the first flight while the seats are saving stays there.
  const sendResponse = await delayRequests(page, /booking\/cart\?/);
  await pressButton(page, 'Continuar');
  await expect(button('Continuar')).toHaveAttribute('aria-busy', 'true');
  await page.goBack();
  await expect(page.getByText('MEX → CUN')).toBeVisible();
  sendResponse();
  await expect(button('Siguiente vuelo')).not.toHaveAttribute('aria-busy', 'true');
  await pressButton(page, 'Siguiente vuelo');
  await pressButton(page, 'Continuar');
  await expect(page.getByTestId('cabin')).toBeHidden();
});

test('the seat map opens at the front again when the user continues after a restart', async ({
  page,
}) => {
  const openAgain = () =>
    openBookingStep(page, 'BOOKING_SEAT_SELECTION', ['MEX MAD', 'one way', '1 adult']);
  await startAsGuest(page, 'es');
  await openAgain();
  await expect(page.getByTestId('cabin')).toBeVisible();
  await page.evaluate('NavigationService.dismissAllModals()');
  // Only a search makes it possible to continue the booking later.
  await page.getByRole('tab', { name: 'Reservar' }).click();
  await pressButton(page, 'Buscar vuelos');
  await expect(page.getByText('Vuelos: ')).toBeVisible();
  await page.evaluate('NavigationService.dismissAllModals()');
  await openAgain();
  await expect(seat(page, '1A')).toBeInViewport();

  await pause(page);
  await page.reload();
  const sendResponse = await delayRequests(page, /detailed-fares/);
  await page.getByRole('tab', { name: 'Reservar' }).click();
  await page.getByText('Seguir con la compra').click();
  // The map scrolls to the first free seat. The fares, which decide which seats are free, load
  // later.
  await expect(seat(page, '1A')).toBeInViewport();
  sendResponse();
});

test.describe('in English', () => {
  test.use({ language: 'en' });

  test('a seat in the premium cabin changes the fare of all travelers, and nothing if the user declines it', async ({
    page,
  }) => {
    await openSeats(page);
    const total = page.getByRole('button', { name: /^Total \$/ });
    const before = (await total.textContent()) ?? '';
    const [price] = /\$.+/.exec((await seat(page, '2A').getAttribute('aria-label')) ?? '') ?? [];
    await seat(page, '2A').click();
    await expect(page.getByText('This seat comes with more')).toBeVisible();
    // A screen reader reads the same price as the one shown.
    await expect(page.getByText(`+${price}`, { exact: true })).toBeVisible();
    await page.getByText('Keep my fare').click();
    await seat(page, '16A').click();
    await pressButton(page, 'Choose seat');
    await seat(page, '25A').click();
    await pressButton(page, 'Choose seat');

    await seat(page, '2A').click();
    await pressButton(page, 'Choose this seat');
    await expect(page.getByRole('tab', { name: 'Luis P.' })).toContainText('2A');
    await expect(page.getByRole('tab', { name: 'Ana + Leo' })).toHaveText('Ana + Leo$0.00');
    await expect(seat(page, '16A')).toBeHidden();

    // Removing the seat restores the old fare with its seats and its price.
    await page.getByRole('tab', { name: 'Luis P.' }).click();
    await seat(page, '2A').click();
    await pressButton(page, 'Remove seat');
    await expect(seat(page, '16A')).toBeVisible();
    await expect(total).toHaveText(before);
  });
});
