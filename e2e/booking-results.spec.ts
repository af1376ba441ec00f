import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';

/** A flight by its times, such as "07:00 – 10:10". */
const FLIGHT = /^\d\d?:\d\d.* – \d\d?:\d\d/;

const inDays = (days: number): RegExp => {
  const date = new Date();
  date.setDate(date.getDate() + days);
  const month = date.toLocaleDateString('es-MX', { month: 'long' });
  return new RegExp(` ${date.getDate()} de ${month} de ${date.getFullYear()}$`);
};

/** From Guadalajara, where some flights to Cancún change in Mexico City, and back. */
const searchFlights = async (page: Page) => {
  await page.getByRole('tab', { name: 'Reservar' }).click();
  await pressButton(page, /^Desde/);
  await pressButton(page, /GDL/);
  await pressButton(page, /^Hacia/);
  await pressButton(page, /CUN/);
  await pressButton(page, /^Ida:/);
  await pressButton(page, inDays(20));
  await pressButton(page, inDays(24));
  await pressButton(page, 'Listo');
  await pressButton(page, 'Buscar vuelos');
};

test('from a search to the passengers: flights without stops, another day, a fare out and one back', async ({
  page,
}) => {
  const flights = page.getByRole('button', { name: FLIGHT });
  const days = page.getByRole('group', { name: 'Días con su precio más bajo' });
  const total = (text: RegExp) => expect(page.getByText(text)).toBeVisible();
  await startAsGuest(page, 'es');
  await searchFlights(page);

  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de ida' })).toBeVisible();
  await expect(flights.filter({ hasText: '1 escala · MEX' }).first()).toContainText('por adulto');
  await expectNoAccessibilityViolations(page);
  await pressButton(page, 'Filtrar');
  await page.getByRole('checkbox', { name: /Sin escalas/ }).click();
  await pressButton(page, 'Ver vuelos');
  await expect(page.getByRole('button', { name: /Filtrar/ })).toBeFocused();
  await expect(flights).toHaveCount(2);
  const searchedDay = await days.getByRole('button').first().textContent();
  await days.getByRole('button').last().click();
  await expect(days.getByRole('button').first()).not.toHaveText(searchedDay ?? '');
  await expect(flights).toHaveCount(2);

  // The fares of another one close above it.
  await flights.first().click();
  await flights.last().click();
  await expect(flights.last()).toBeInViewport();
  await pressButton(page, /^Clásica/);
  await total(/^Este vuelo, 1 adulto/);
  // Who looks at another day finds their choice again, at its price.
  await days.getByRole('button').last().click();
  await total(/^Vuelos: 2/);
  await days.getByRole('button').first().click();
  await total(/^\$[\d,.]+\.00/);
  // Quick fingers take another fare, and go on before it is drawn.
  const goOn = await page.getByRole('button', { name: 'Continuar', exact: true }).elementHandle();
  await page.getByRole('button', { name: /^Básica/ }).evaluate((fare: HTMLElement, button) => {
    fare.click();
    (button as HTMLElement).click();
    (button as HTMLElement).click();
  }, goOn);
  await expect(page.getByText('Por poco más, Clásica te da')).toBeVisible();
  await expectNoAccessibilityViolations(page);
  await pressButton(page, /^Quiero Clásica · \+\$/);

  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de regreso' })).toBeVisible();
  await flights.first().click();
  await pressButton(page, /^Clásica/);
  await total(/^Total, 1 adulto/);
  await pressButton(page, 'Continuar');
  await expect(page.getByText('Viaja con las fechas abiertas')).toBeVisible();
  await expectNoAccessibilityViolations(page);
  await pressButton(page, 'Ahora no');
  await expect(page.getByRole('heading', { name: /pasajero/i }).first()).toBeVisible();

  // What was chosen is still there, one step after the other.
  await page.goBack();
  await total(/^Total, 1 adulto/);
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de ida' })).toBeVisible();
  await total(/^Total, 1 adulto/);
  await pressButton(page, 'Continuar');
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de regreso' })).toBeVisible();

  // The app begins anew in the middle, with a newer version: one press leads back.
  await pressButton(page, 'Continuar');
  await expect(page.getByRole('heading', { name: /viajan/ })).toBeVisible();
  // A reload right after a screen has opened can leave the numbers of the history one off.
  await pause(page);
  await page.evaluate("history.replaceState({ step: history.state.step + 1 }, '')");
  await page.reload();
  // Home has its menu there too, though the app begins on another tab.
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await expect(page.getByRole('button', { name: /^Menú/ })).toBeVisible();
  await page.getByRole('tab', { name: 'Reservar' }).click();
  await page.getByRole('link', { name: 'Seguir con la compra' }).click();
  await expect(page.getByRole('heading', { name: /viajan/ })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de ida' })).toBeVisible();
  await total(/^Total, 1 adulto/);
});

test.describe('in English', () => {
  test.use({ language: 'en' });

  test('a fare that somebody else has bought meanwhile leaves the next best one', async ({
    page,
  }) => {
    await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT', ['one way', '1 adult']);
    // The last flight of the day is nearly full.
    await pressButton(page, /^8:00 pm/);
    await pressButton(page, /^QV Plus/);
    await expect(page.getByText('QV Plus has just sold out on this flight')).toBeVisible();
    await expect(page.getByText(/^The next best: Classic at .* per adult/)).toBeVisible();
    await expectNoAccessibilityViolations(page);
    await page.getByRole('link', { name: 'Choose it' }).click();
    await expect(page.getByText('Total, 1 adult')).toBeVisible();
  });
});
