import { openBookingStep } from './bookingStep';
import { signIn, startAsGuest, reachWelcome } from './firstStart';
import { expect, test } from './journey';
import { press } from './press';
import { words } from './words';

const FLIGHT = /^\d\d?:\d\d.* – \d\d?:\d\d/;
const say = words.es;
let n = 0;
const shooter = (page: import('@playwright/test').Page, part: string) => async (name: string) => {
  await page.waitForTimeout(500);
  n += 1;
  await page.screenshot({
    path: `/tmp/shots/w3/${part}-${String(n).padStart(2, '0')}-${name}.png`,
  });
};
const search = async (page: import('@playwright/test').Page, from: RegExp, to: RegExp) => {
  await page.getByRole('tab', { name: /Reservar/ }).click();
  await press(page, /^Desde/);
  await press(page, from);
  await press(page, /^Hacia/);
  await press(page, to);
  await press(page, /^Ida:/);
  const days = page.getByRole('button', { name: / 20\d\d$/ });
  await days.nth(20).click();
  await days.nth(24).click();
  await press(page, say.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
};
test('basic and back', async ({ page }) => {
  const shot = shooter(page, 'b');
  await startAsGuest(page, 'es');
  await search(page, /MEX/, /TIJ/);
  await press(page, /Buscar vuelos/);
  const flights = page.getByRole('button', { name: FLIGHT });
  await flights
    .filter({ hasText: /1 escala/ })
    .first()
    .click();
  await page.getByRole('link', { name: say.NATIVE_BOOKING_FLIGHT_DETAILS_TITLE }).click();
  await shot('stops');
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 500);
  await shot('stops-below');
  await page.goBack();
  await press(page, /^Básica/);
  await press(page, say.NATIVE_BUTTON_CONTINUE);
  await page.getByRole('link', { name: /Seguir con/ }).click();
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de regreso' })).toBeVisible();
  await flights.first().click();
  await shot('way-back');
});
test('member', async ({ page }) => {
  const shot = shooter(page, 'm');
  await reachWelcome(page, 'es');
  await signIn(page, 'es', '100200300');
  await expect(page.getByRole('tab')).toHaveCount(5);
  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION');
  await press(page, 'Elige un pasajero');
  await shot('picker');
});
test('young', async ({ page }) => {
  const shot = shooter(page, 'y');
  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION', []);
  await press(page, 'Agregar pasajero');
  const fill = async (values: Record<string, string>) => {
    for (const [label, text] of Object.entries(values))
      await page.getByLabel(label, { exact: true }).fill(text);
  };
  await page.getByRole('radio', { name: 'Femenino' }).click();
  await fill({
    Nombre: 'Ana',
    Apellidos: 'Ruiz',
    'Fecha de nacimiento': '04/05/2009',
    'Correo electrónico': 'ana@example.com',
    Teléfono: '5512345678',
  });
  await press(page, 'Siguiente pasajero');
  await page.getByRole('radio', { name: 'Masculino' }).click();
  await fill({ Nombre: 'Luis', Apellidos: 'Ruiz', 'Fecha de nacimiento': '01/02/2010' });
  await press(page, 'Siguiente pasajero');
  await page.getByRole('radio', { name: 'Masculino' }).click();
  await fill({
    Nombre: 'Leo',
    Apellidos: 'Ruiz',
    'Fecha de nacimiento': `01/10/${new Date().getFullYear() - 1}`,
  });
  await press(page, 'Listo');
  await press(page, 'Continuar');
  await shot('age');
});
test('airport', async ({ page }) => {
  const shot = shooter(page, 'a');
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: /Reservar/ }).click();
  await press(page, /^Desde/);
  await press(page, /JFK/);
  await press(page, /^Hacia/);
  await page.getByRole('searchbox').or(page.getByRole('textbox')).first().fill('Miami');
  await shot('closed');
  await page.goBack();
  await press(page, /^Pasajeros/);
  await page
    .getByRole('button', { name: /menos|Quitar|Menos/ })
    .first()
    .click();
  await shot('children');
});
