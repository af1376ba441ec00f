import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { expect, test } from './journey';
import { addCard } from './payment';
import { pressButton } from './press';
import { translations } from './translations';

const toggle = async (page: Page, name: string | RegExp) => {
  await page.getByRole('checkbox', { name }).first().click();
};

const readTotal = async (page: Page): Promise<number> => {
  const text = await page.getByRole('button', { name: /^Total/ }).innerText();
  return Number(text.replace(/[^\d.]/g, ''));
};

const saveExtra = async (page: Page, button: string, before: number, difference: number) => {
  await pressButton(page, button);
  await expect.poll(() => readTotal(page).catch(() => 0)).toBeCloseTo(before + difference, 2);
  return before + difference;
};

test('two adults with an infant add bags, a kit, a pass, and insurance, and pay the total shown', async ({
  page,
}) => {
  await openBookingStep(page, 'BOOKING_ANCILLARIES', ['TIJ MEX']);
  await expect(page.getByText('¿Qué más necesitas?')).toBeVisible();
  await expectNoAccessibilityViolations(page);
  let total = await readTotal(page);

  // A light bag and golf clubs for Ana, the same on both flights.
  await pressButton(page, /^Equipaje/);
  // On a small phone, one of the two labels wraps. Both buttons get the same height.
  const size = page.viewportSize()!;
  await page.setViewportSize({ width: 320, height: 568 });
  const next = (await page.getByRole('button', { name: 'Siguiente vuelo' }).boundingBox())!;
  expect(next.height).toBeGreaterThan(60);
  expect((await page.getByRole('button', { name: 'Guardar' }).boundingBox())!.height).toBe(
    next.height,
  );
  await page.setViewportSize(size);
  await pressButton(page, 'Agregar: Equipaje: Ana');
  await page.getByRole('radio', { name: /^Hasta 15/ }).click();
  await page.getByRole('link', { name: 'Equipaje especial: Ana' }).click();
  await toggle(page, /golf/);
  await pressButton(page, 'Guardar');
  await toggle(page, 'Lo mismo en todos los vuelos');
  await expect(page.getByRole('button', { name: 'Siguiente vuelo' })).toBeDisabled();
  await expectNoAccessibilityViolations(page);
  // The airline cannot be reached. The selection stays, and a second try saves it.
  const cart = /booking\/cart\?/;
  await page.route(cart, (route) => route.abort());
  await pressButton(page, 'Guardar');
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await page.unroute(cart);
  total = await saveExtra(page, 'Guardar', total, 2 * (710 + 1100));

  await pressButton(page, /^Abordaje prioritario/);
  await toggle(page, 'MEX → TIJ');
  total = await saveExtra(page, 'Continuar', total, 2 * 180);

  // One item of the kit for Ana, and the whole kit for Luis.
  await pressButton(page, /^Kit Zonda/);
  await toggle(page, /Pase de descuentos/);
  for (const option of await page
    .getByRole('checkbox')
    .all()
    .then((all) => all.slice(-3)))
    await option.click();
  total = await saveExtra(page, 'Guardar', total, 260 + 690);

  await pressButton(page, /^Pase del puente/);
  await pressButton(page, 'Siguiente vuelo');
  await expect(page.getByText('MEX → TIJ')).toBeVisible();
  await toggle(page, /^Luis/);
  total = await saveExtra(page, 'Guardar', total, 450);
  await expect(page.getByText('MEX → TIJ: Luis Pardo')).toBeVisible();

  // The seat map opens over the page. A selected seat is kept even if the user closes the map
  // before the last flight.
  await pressButton(page, /^Asiento QV Plus/);
  await page.getByRole('button', { name: /^9A, .*\$340/ }).click();
  await pressButton(page, 'Elegir asiento');
  total = await saveExtra(page, 'Cerrar', total, 340);
  await expect(page.getByText('¿Qué más necesitas?')).toBeVisible();

  // Luis has basic insurance as a part of his kit.
  await pressButton(page, 'Continuar');
  await page.getByRole('radio', { name: /^No, viajar sin seguro/ }).click();
  await expect(page.getByText('Sin seguro: Ana Rivera.')).toBeVisible();
  await page.getByRole('radio', { name: /^Sí, agregar/ }).click();
  await toggle(page, /^Equipaje plus/);
  // The row opens the selection by traveler.
  await pressButton(page, 'Editar: Cancelación plus');
  await page.getByRole('link', { name: 'Editar: Cancelación plus' }).click();
  await toggle(page, /^Ana/);
  await toggle(page, /^Luis/);
  await expectNoAccessibilityViolations(page);
  await pressButton(page, 'Continuar');
  await expect(page.getByText('¿Cómo quieres pagar?')).toBeVisible();
  total += 220;
  expect(await readTotal(page)).toBeCloseTo(total, 2);

  // After Back, the selection is still there and can be removed.
  await page.goBack();
  // Infants cannot be insured.
  await expect(page.getByText('Sin seguro: Leo Rivera.')).toBeVisible();
  await pressButton(page, /^Equipaje/);
  await page
    .getByRole('button', { name: /^Eliminar: Equipo de golf|^Quitar: Equipo de golf/ })
    .click();
  total = await saveExtra(page, 'Guardar', total, -1100);
  await pressButton(page, /^Total/);
  await expect(page.getByText(new RegExp(total.toLocaleString('en')))).toBeVisible();
});

test('with a fare lock, the user still sees an extra selected before, and can remove it', async ({
  page,
}) => {
  const kit = page.getByRole('button', { name: /^Kit Zonda/ });
  const pass = page.getByRole('button', { name: /^Pase del puente/ });
  // While the booking cannot be loaded, no extra covers the button that tries again.
  const cart = /booking\/cart\?/;
  await page.route(cart, (route) =>
    route.request().method() === 'GET' ? route.abort() : route.continue(),
  );
  await openBookingStep(page, 'BOOKING_ANCILLARIES', ['TIJ MEX']);
  await expect(page.getByRole('button', { name: 'Intentar de nuevo' })).toBeVisible();
  await page.unroute(cart);
  await pressButton(page, 'Intentar de nuevo');
  await kit.click();
  await toggle(page, /Pase de descuentos/);
  await pressButton(page, 'Guardar');
  await expect(pass).toBeVisible();

  await pressButton(page, /^Total/);
  await page.getByRole('switch', { name: 'Apartar tarifa' }).click();
  await expect(page.getByText(/se aparta con tu tarifa/)).toBeVisible();
  await expect(page.getByRole('button', { name: /^Abordaje prioritario/ })).toBeVisible();
  await expect(pass).toBeHidden();
  await kit.click();
  await toggle(page, /Pase de descuentos/);
  await pressButton(page, 'Guardar');
  await expect(page.getByText(/se aparta con tu tarifa/)).toBeVisible();
  await expect(kit).toBeHidden();
});

test.describe('in English', () => {
  test.use({ language: 'en' });

  test('insurance for all travelers must be accepted or declined, and is offered again before a payment without it', async ({
    page,
  }) => {
    const yes = page.getByRole('radio', {
      name: translations.en.NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED,
    });
    const no = page.getByRole('radio', { name: 'No, travel without insurance' });
    await openBookingStep(page, 'BOOKING_ANCILLARIES');
    await expect(page.getByText('What else do you need?')).toBeVisible();
    const total = await readTotal(page);

    await pressButton(page, 'Continue');
    await expect(yes).not.toBeChecked();
    await expect(no).not.toBeChecked();
    await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
    await expectNoAccessibilityViolations(page);
    await yes.click();
    // Infants cannot be insured.
    await expect(page.getByText('Without insurance: Leo Rivera.')).toBeVisible();
    // The total opens the purchase, which has the same total.
    for (const title of ['Travel insurance', 'Your purchase']) {
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
      expect(await readTotal(page)).toBeCloseTo(total + 42, 2);
      await pressButton(page, /^Total/);
    }
    // Closing the dialog keeps the selection.
    await page.getByRole('button', { name: 'Back' }).last().click();
    await expect(page.getByText('Without insurance: Leo Rivera.')).toBeVisible();
    expect(await readTotal(page)).toBeCloseTo(total + 42, 2);

    await pressButton(page, 'Continue');
    await expect(yes).toBeChecked();
    await no.click();
    await pressButton(page, 'Continue');
    await expect(page.getByText('How do you want to pay?')).toBeVisible();
    expect(await readTotal(page)).toBeCloseTo(total, 2);
    // The answer is saved, so going back needs no network, and no message covers the page.
    await page.context().setOffline(true);
    await page.goBack();
    await page.goBack();
    await expect(page.getByText('What else do you need?')).toBeVisible();
    await page.context().setOffline(false);
    await pressButton(page, 'Continue');
    await expect(no).toBeChecked();
    await pressButton(page, 'Continue');
    await expect(page.getByText('How do you want to pay?')).toBeVisible();

    await addCard(page, 'en');
    await pressButton(page, 'Pay');
    await pressButton(page, 'Continue without insurance');
    await expect(
      page.getByText(translations.en.NATIVE_BOOKING_CONFIRMATION_NUMBER.trim()),
    ).toBeVisible();
  });

  test('insurance does not change the price of a fare lock', async ({ page }) => {
    await openBookingStep(page, 'BOOKING_ANCILLARIES');
    await pressButton(page, /^Total/);
    await page.getByRole('switch', { name: 'Fare lock' }).click();
    await expect(page.getByText('What else do you need?')).toBeVisible();
    const lock = page.getByRole('button', { name: /^Fare lock/ });
    const price = await lock.innerText();
    await pressButton(page, 'Continue');
    for (const answer of [/^Yes, add/, /^No, travel/, /^Yes, add/]) {
      await page.getByRole('radio', { name: answer }).click();
      await expect(lock).toHaveText(price, { useInnerText: true });
    }
    await pressButton(page, 'Continue');
    await expect(page.getByText('How do you want to pay?')).toBeVisible();
    await expect(lock).toHaveText(price, { useInnerText: true });
  });
});
