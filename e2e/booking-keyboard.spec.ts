import type { Locator, Page } from '@playwright/test';

import { openBookingStep } from './bookingStep';
import { signIn, startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { pause } from './press';
import { translations } from './translations';

type Role = 'button' | 'group' | 'link' | 'radio' | 'textbox';

const isFocused = (control: Locator) => control.evaluate((node) => node === document.activeElement);

/** Goes from stop to stop, as somebody does who has no mouse. Who lost the place would begin at the top again. */
const reach = async (page: Page, role: Role, name: string | RegExp) => {
  const control = page.getByRole(role, { name }).filter({ visible: true }).last();
  await expect(control).toBeVisible();
  // The keyboard passes by what cannot be pressed yet.
  await expect(control).toBeEnabled();
  for (let stop = 0; stop < 40 && !(await isFocused(control)); stop += 1) {
    await page.keyboard.press('Tab');
  }
  await expect(control).toBeFocused();
  return control;
};

test('from the travellers to the confirmation by keyboard alone', async ({ page }) => {
  const press = async (name: string | RegExp, role: Role = 'button') => {
    await reach(page, role, name);
    await page.keyboard.press(role === 'radio' ? 'Space' : 'Enter');
  };
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: translations.es.NATIVE_TAB_LABEL_PROFILE }).click();
  await signIn(page, 'es', '100200300');
  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION', ['2 adults, infant']);

  // Arrows lead through a list that closes with the choice, and choose nothing.
  await press('Elige un pasajero');
  const sofia = await reach(page, 'radio', /^Sofía/);
  await page.keyboard.press('ArrowDown');
  await expect(page.getByRole('radio', { name: /^Papá/ })).toBeFocused();
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('Space');
  await expect(sofia).toHaveCount(0);
  // The next place has come into view, and the keyboard is there.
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
  // A refusal leads back to the button that can be pressed again.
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
  // Nobody closes an answer while it is saved.
  const answer = await delayRequests(page, cart);
  await press('Continuar');
  await pause(page);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Seguro de viaje' })).toBeVisible();
  answer();

  await expect(page.getByRole('heading', { name: '¿Cómo quieres pagar?' })).toBeVisible();
  // Arrows turn the cards, and the way from a code to the button leaves its card where it is.
  await reach(page, 'group', 'Tarjeta');
  await page.keyboard.press('ArrowRight');
  await expect(page.getByText('AMEX', { exact: true })).toBeVisible();
  await reach(page, 'textbox', /^Código de seguridad/);
  await page.keyboard.type('1234');
  await press('Pagar');
  await expect(page.getByRole('heading', { name: /^¡Listo!/ })).toBeVisible();
});

test('whoever only hears the screen is told what others see change on it', async ({ page }) => {
  const said = (words: RegExp) =>
    expect(page.locator('[aria-live]').filter({ hasText: words })).not.toHaveCount(0);
  const press = async (name: string | RegExp) => {
    await (await reach(page, 'button', name)).press('Enter');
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
  // Who would rather not sit at an exit goes on at that seat.
  const exit = page.getByRole('button', { name: /^14A, / });
  await exit.press('Enter');
  await press('Elegir asiento');
  await press('Elegir otro asiento');
  await expect(exit).toBeFocused();
  await (await reach(page, 'link', 'Continuar sin elegir asiento')).press('Enter');
  await pause(page);
  await press('Siguiente vuelo');
  await expect(
    page.getByRole('tablist', { name: 'CUN → MEX, Regreso 2/2' }).locator(':focus'),
  ).toHaveCount(1);

  // Last, as it would price its fare in the cart of any step that opens over it.
  await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT', ['1 adult']);
  await press(/por adulto/);
  await press(/^Clásica/);
  await said(/Total, 1 adulto.*\$[\d,]+/);
});
