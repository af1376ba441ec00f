import type { Locator, Page } from '@playwright/test';

import { openBookingStep } from './bookingStep';
import { signIn, startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { pause } from './press';
import { translations } from './translations';

type Role = 'button' | 'group' | 'link' | 'radio' | 'textbox';

const isFocused = (control: Locator) => control.evaluate((node) => node === document.activeElement);

const focusByKeyboard = async (page: Page, role: Role, name: string | RegExp) => {
  const control = page.getByRole(role, { name }).filter({ visible: true }).last();
  await expect(control).toBeVisible();
  // Tab skips disabled controls.
  await expect(control).toBeEnabled();
  for (let stop = 0; stop < 40 && !(await isFocused(control)); stop += 1) {
    await page.keyboard.press('Tab');
  }
  await expect(control).toBeFocused();
  return control;
};

test('a booking can be completed by keyboard alone, from the travelers to the confirmation', async ({
  page,
}) => {
  const press = async (name: string | RegExp, role: Role = 'button') => {
    await focusByKeyboard(page, role, name);
    await page.keyboard.press(role === 'radio' ? 'Space' : 'Enter');
  };
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: translations.es.NATIVE_TAB_LABEL_PROFILE }).click();
  await signIn(page, 'es', '100200300');
  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION', ['2 adults, infant']);

  // Arrow keys move through a list without selecting, although a selection closes it.
  await press('Elige un pasajero');
  const sofia = await focusByKeyboard(page, 'radio', /^Sofía/);
  await page.keyboard.press('ArrowDown');
  await expect(page.getByRole('radio', { name: /^Papá/ })).toBeFocused();
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('Space');
  await expect(sofia).toHaveCount(0);
  // The next traveler is visible, and has the focus.
  await expect(page.getByRole('button', { name: 'Pasajero 2 de 3 · Adulto' })).toHaveAttribute(
    'aria-current',
    'true',
  );
  await expect(page.locator('body')).not.toBeFocused();

  await page.goBack();
  await openBookingStep(page, 'BOOKING_ANCILLARIES', ['1 adult']);
  await press(/^Equipaje/);
  await press(/^Agregar: Equipaje/);
  await press('Siguiente vuelo');
  await expect(page.getByRole('button', { name: 'Vuelo anterior' })).toBeFocused();
  // After an error, the focus returns to the button that can be pressed again.
  const cart = /booking\/cart\?/;
  await page.route(cart, (route) => route.abort());
  await press('Guardar');
  await press(/^(Aceptar|Entendido|Intentar de nuevo|Continuar)$/);
  await expect(page.getByRole('button', { name: 'Guardar' })).toBeFocused();
  await page.unroute(cart);
  await press('Guardar');
  await expect(page.getByRole('dialog', { name: 'Equipaje documentado' })).toHaveCount(0);

  await press('Continuar');
  await press(/^Sí, agregar el seguro/, 'radio');
  // The dialog cannot be closed while it is saving.
  const sendResponse = await delayRequests(page, cart);
  await press('Continuar');
  await pause(page);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Seguro de viaje' })).toBeVisible();
  sendResponse();

  await expect(page.getByRole('heading', { name: '¿Cómo quieres pagar?' })).toBeVisible();
  // Arrow keys show the next card. Tab moves from the security code to the button without showing
  // another card.
  await focusByKeyboard(page, 'group', 'Tarjeta');
  await page.keyboard.press('ArrowRight');
  await expect(page.getByText('AMEX', { exact: true })).toBeVisible();
  await focusByKeyboard(page, 'textbox', /^Código de seguridad/);
  await page.keyboard.type('1234');
  await press('Pagar');
  await expect(page.getByRole('heading', { name: /^¡Listo!/ })).toBeVisible();
});

test('the focus follows what changes on the screen', async ({ page }) => {
  const press = async (name: string | RegExp) => {
    await (await focusByKeyboard(page, 'button', name)).press('Enter');
    await pause(page);
  };
  await startAsGuest(page, 'es');
  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION', ['2 adults, child, infant']);
  await press('Agregar pasajero');
  await page.getByRole('radio', { name: 'Femenino' }).press('Space');
  for (const [field, value] of [
    ['Nombre', 'Eva'],
    ['Apellidos', 'Paz'],
    ['Fecha de nacimiento', '01011990'],
    ['Correo electrónico', 'eva@example.com'],
    ['Teléfono', '5512345678'],
  ] as const) {
    await page.getByRole('textbox', { name: field }).fill(value);
  }
  await press('Siguiente pasajero');
  await expect(page.getByRole('heading', { name: /^Pasajero 2 de 4/ })).toBeFocused();

  await openBookingStep(page, 'BOOKING_SEAT_SELECTION', ['1 adult']);
  // A user who declines an exit seat gets the focus back on that seat.
  const exit = page.getByRole('button', { name: /^14A, / });
  await exit.press('Enter');
  await press('Elegir asiento');
  await press('Elegir otro asiento');
  await expect(exit).toBeFocused();
  await (await focusByKeyboard(page, 'link', 'Continuar sin elegir asiento')).press('Enter');
  await pause(page);
  await press('Siguiente vuelo');
  await expect(
    page.getByRole('tablist', { name: 'CUN → MEX, Regreso 2/2' }).locator(':focus'),
  ).toHaveCount(1);
});
