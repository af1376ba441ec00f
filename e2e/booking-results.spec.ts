import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';

/** The label of a flight begins with its times, such as "07:00 – 10:10". */
const FLIGHT = /^\d\d?:\d\d.* – \d\d?:\d\d/;

const createDatePattern = (days: number): RegExp => {
  const date = new Date();
  date.setDate(date.getDate() + days);
  const month = date.toLocaleDateString('es-MX', { month: 'long' });
  return new RegExp(` ${date.getDate()} de ${month} de ${date.getFullYear()}$`);
};

const searchFlights = async (page: Page) => {
  await page.getByRole('tab', { name: 'Reservar' }).click();
  await pressButton(page, /^Desde/);
  await pressButton(page, /GDL/);
  await pressButton(page, /^Hacia/);
  await pressButton(page, /CUN/);
  await pressButton(page, /^Ida:/);
  await pressButton(page, createDatePattern(20));
  await pressButton(page, createDatePattern(24));
  await pressButton(page, 'Listo');
  await pressButton(page, 'Buscar vuelos');
};

test('the user filters flights, changes the day, and selects an outbound and a return fare', async ({
  page,
}) => {
  const flights = page.getByRole('button', { name: FLIGHT });
  const days = page.getByRole('group', { name: 'Días con su precio más bajo' });
  const expectText = (text: RegExp) => expect(page.getByText(text)).toBeVisible();
  /** The footer names the selected day, time and fare. */
  const SELECTED = / · Clásica$/;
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

  // Opening a flight closes the fares of the flight above it.
  await flights.first().click();
  await flights.last().click();
  await expect(flights.last()).toBeInViewport();
  await pressButton(page, /^Clásica/);
  await expectText(SELECTED);
  // A selected fare stays selected while the user looks at other days.
  await days.getByRole('button').last().click();
  await expectText(/^Vuelos: 2/);
  await days.getByRole('button').first().click();
  await expectText(SELECTED);
  // A user selects another fare and continues before the screen has changed.
  const continueButton = await page
    .getByRole('button', { name: 'Continuar', exact: true })
    .elementHandle();
  await page.getByRole('button', { name: /^Básica/ }).evaluate((fare: HTMLElement, button) => {
    fare.click();
    (button as HTMLElement).click();
    (button as HTMLElement).click();
  }, continueButton);
  await expect(page.getByText('Por poco más, Clásica te da')).toBeVisible();
  await expectNoAccessibilityViolations(page);
  await pressButton(page, /^Quiero Clásica · \+\$/);

  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de regreso' })).toBeVisible();
  await flights.first().click();
  await pressButton(page, /^Clásica/);
  await expectText(SELECTED);
  await pressButton(page, 'Continuar');
  await expect(page.getByText('Viaja con las fechas abiertas')).toBeVisible();
  await expectNoAccessibilityViolations(page);
  await pressButton(page, 'Ahora no');
  await expect(page.getByRole('heading', { name: /pasajero/i }).first()).toBeVisible();

  // Each step still has its selection.
  await page.goBack();
  await expectText(SELECTED);
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de ida' })).toBeVisible();
  await expectText(SELECTED);
  await pressButton(page, 'Continuar');
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de regreso' })).toBeVisible();

  // A new version of the app reloads the page. The user can continue the booking with one press.
  await pressButton(page, 'Continuar');
  await expect(page.getByRole('heading', { name: /viajan/ })).toBeVisible();
  // A reload right after a screen has opened can leave a wrong step number in the history.
  await pause(page);
  await page.evaluate("history.replaceState({ step: history.state.step + 1 }, '')");
  await page.reload();
  // Home has its menu button although the app starts on another tab.
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await expect(page.getByRole('button', { name: /^Menú/ })).toBeVisible();
  await page.getByRole('tab', { name: 'Reservar' }).click();
  await page.getByRole('link', { name: 'Seguir con la compra' }).click();
  await expect(page.getByRole('heading', { name: /viajan/ })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Elige tu vuelo de ida' })).toBeVisible();
  await expectText(SELECTED);
});
