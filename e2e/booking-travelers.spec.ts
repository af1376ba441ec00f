import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { signIn, startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

const fill = async (page: Page, values: Record<string, string>) => {
  for (const [label, text] of Object.entries(values)) {
    await page.getByLabel(label, { exact: true }).fill(text);
  }
};

test('a guest enters two adults and an infant, corrects a name, and sees the airport fee', async ({
  page,
}) => {
  await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION');
  await expect(page.getByRole('button', { name: 'Siguiente pasajero' })).toBeDisabled();
  await expectNoAccessibilityViolations(page);
  await pressButton(page, 'Agregar pasajero');

  await pressButton(page, 'Siguiente pasajero');
  await expect(page.getByText('Escribe el nombre.')).toBeVisible();
  await page.getByRole('radio', { name: 'Femenino' }).click();
  await fill(page, {
    Nombre: 'Ana',
    Apellidos: 'Ruiz',
    'Fecha de nacimiento DD/MM/AAAA': '04/05/1990',
  });
  await fill(page, { 'Correo electrónico': 'ana@example.com', Teléfono: '5512345678' });
  await expectNoAccessibilityViolations(page);
  await pressButton(page, 'Siguiente pasajero');

  await expect(page.getByText('Pasajero 2 de 3 · Adulto')).toBeVisible();
  await page.getByRole('radio', { name: 'Masculino' }).click();
  await fill(page, {
    Nombre: 'Ana',
    Apellidos: 'Ruiz',
    'Fecha de nacimiento DD/MM/AAAA': '04/05/1990',
  });
  await pressButton(page, 'Siguiente pasajero');

  await page.getByRole('radio', { name: 'Masculino' }).click();
  await fill(page, {
    Nombre: 'Leo',
    Apellidos: 'Ruiz',
    'Fecha de nacimiento DD/MM/AAAA': '01/02/2015',
  });
  await pressButton(page, 'Listo');
  await expect(page.getByText('Pasajero 3 de 3 · Bebé')).toBeVisible();
  await fill(page, { 'Fecha de nacimiento DD/MM/AAAA': `01/10/${new Date().getFullYear() - 1}` });
  await pressButton(page, 'Listo');

  await expect(
    page.getByText(translations.es.NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX),
  ).toBeVisible();
  await pressButton(page, 'Pasajero 2 de 3 · Adulto');
  await expect(page.getByText('Fecha de nacimiento: 4 may 1990')).toBeVisible();
  await page.getByRole('link', { name: 'Editar: Ana Ruiz' }).click();
  await fill(page, { Nombre: 'Luis' });
  await pressButton(page, 'Listo');

  const total = translations.es.NATIVE_TUA_SUMMARY_OVERLAY_DISAGGREGATED_TOTAL.replace(
    '{travelers}',
    '3',
  );
  await pressButton(page, 'Continuar');
  await expect(page.getByText(total)).toBeVisible();
  await page.goBack();
  await pressButton(page, 'Continuar');
  await expect(page.getByText(total)).toBeVisible();
  await expectNoAccessibilityViolations(page);
  // Saving fails after a while. The passengers stay.
  const sendResponse = await delayRequests(page, /booking\/cart/, {
    end: (route) => route.abort(),
  });
  await pressButton(page, 'Continuar');
  await expect(page.getByText('Guardando tu vuelo')).toBeVisible();
  sendResponse();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await page.unrouteAll();
  await expect(page.getByText('Guardando tu vuelo')).toBeHidden();
  await pressButton(page, 'Continuar');
  await pressButton(page, 'Continuar');
  await expect(page.getByRole('tab', { name: 'Luis R.' })).toBeVisible();
});

test('a user who returns after entering one passenger sees the next one', async ({ page }) => {
  await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT', ['one way']);
  // The first flight is already open.
  const flights = page.getByRole('button', { name: /^\d\d:\d\d – / });
  await flights.nth(1).click();
  await pressButton(page, /^Clásica/);
  await pressButton(page, 'Continuar');
  await page.getByRole('link', { name: 'Seguir con Clásica' }).click();
  await pressButton(page, 'Agregar pasajero');
  await page.getByRole('radio', { name: 'Femenino' }).click();
  await fill(page, {
    Nombre: 'Ana',
    Apellidos: 'Ruiz',
    'Fecha de nacimiento DD/MM/AAAA': '04/05/1990',
  });
  await fill(page, { 'Correo electrónico': 'ana@example.com', Teléfono: '5512345678' });
  await pressButton(page, 'Siguiente pasajero');
  await expect(page.getByText('Pasajero 2 de 3 · Adulto')).toBeVisible();
  await pressButton(page, 'Cerrar');

  await page.goBack();
  await pressButton(page, 'Continuar');
  const add = page.getByRole('button', { name: 'Agregar pasajero' });
  await expect(add).toBeInViewport({ ratio: 1 });
});

test.describe('in English', () => {
  test.use({ language: 'en' });

  test('a member selects herself from her profile, and saves a friend there', async ({ page }) => {
    await startAsGuest(page, 'en');
    await page.getByRole('tab', { name: translations.en.NATIVE_TAB_LABEL_PROFILE }).click();
    await signIn(page, 'en', '100200300');
    await expect(
      page.getByRole('button', { name: translations.en.NATIVE_WELCOMELOGIN_LOGIN }),
    ).toHaveCount(0);
    await openBookingStep(page, 'BOOKING_PASSENGER_SELECTION', ['MEX MAD']);

    await pressButton(page, 'Choose a passenger');
    await expectNoAccessibilityViolations(page);
    await page.getByRole('radio', { name: /Sofía Luna/ }).click();
    await pressButton(page, 'Choose a passenger');
    await expect(page.getByRole('radio', { name: /Sofía Luna/ })).toBeDisabled();
    await pressButton(page, 'Add passenger');

    await page.getByRole('radio', { name: 'Female', exact: true }).click();
    await fill(page, {
      'First name': 'Eva',
      'Last name': 'Sol',
      'Date of birth MM/DD/YYYY': '05/04/1990',
    });
    await pressButton(page, /^Country of residence/);
    await page.getByRole('radio', { name: 'Mexico', exact: true }).click();
    await page.getByRole('radio', { name: 'Yes, save them' }).click();
    await fill(page, { Nickname: 'Mateo' });
    await pressButton(page, 'Done');
    await expect(page.getByText('You already have someone with that nickname.')).toBeVisible();
    await fill(page, { Nickname: 'Eva' });
    await pressButton(page, 'Done');

    await pressButton(page, /^Passenger 1 of/);
    await pressButton(page, 'Choose a passenger: Sofía Luna');
    await expect(page.getByRole('radio', { name: /^Eva/ })).toBeDisabled();
    // The new passenger does not get the data of the current one.
    await pressButton(page, 'Add passenger');
    await expect(page.getByLabel('First name', { exact: true })).toHaveValue('');
    await pressButton(page, 'Close');

    // Another person in the same slot needs a new nickname for the profile.
    await pressButton(page, /^Passenger 2 of/);
    await page.getByRole('link', { name: 'Edit' }).click();
    await fill(page, { 'First name': 'Iris', 'Date of birth MM/DD/YYYY': '05/04/1995' });
    await expect(page.getByLabel('Nickname', { exact: true })).toHaveValue('');
    await page.getByRole('link', { name: 'Clear' }).click();
    await page.getByRole('radio', { name: 'Yes, save them' }).click();
    await expect(page.getByLabel('Nickname', { exact: true })).toHaveValue('');
  });
});
