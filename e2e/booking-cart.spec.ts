import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { delayRequests } from './delayRequests';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;

test('the user changes the seats from the cart, and the total includes their price', async ({
  page,
}) => {
  const selectSeat = async (code: string) => {
    await pressButton(page, new RegExp(`^${code}, `));
    await pressButton(page, 'Elegir asiento');
  };
  const cart = page.getByRole('heading', { name: 'Resumen de compra' });
  const extras = page.getByRole('heading', { name: '¿Qué más necesitas?' });
  const total = page.getByRole('button', { name: /^Total/ });
  const readTotal = async () => Number((await total.textContent())!.replace(/[^\d.]/g, ''));

  await openBookingStep(page, 'BOOKING_SEAT_SELECTION');
  await page.getByRole('link', { name: 'Continuar sin elegir asiento' }).click();
  await pressButton(page, /^Continuar sin/);
  await expect(extras).toBeVisible();
  const before = await readTotal();
  await total.click();
  await expect(cart).toBeVisible();
  await expect(page.getByText('Ana Rivera').first()).toBeVisible();
  await expectNoAccessibilityViolations(page);

  await page.getByRole('link', { name: 'Cambiar: Asientos' }).click();
  for (const seats of [
    ['16A', '9A'],
    ['16A', '25A'],
  ]) {
    for (const seat of seats) await selectSeat(seat);
    await pressButton(page, /^(Siguiente vuelo|Continuar)$/);
  }
  await expect(extras).toBeVisible();
  await expect.poll(readTotal).toBe(before + 340);
  await total.click();
  await expect(page.getByText('Preferente (9A)')).toBeVisible();
  await total.click();

  const picture = page.waitForEvent('download');
  await pressButton(page, 'Compartir');
  expect((await picture).suggestedFilename()).toBe('norvane.png');
  await pressButton(page, 'Salir de la compra');
  await page.getByRole('dialog', { name: 'Más opciones' }).getByRole('button').click();
  await pressButton(page, 'Salir');
  await expect(extras).toBeHidden();
});

test('a user whose day of travel has passed selects another date, and nothing covers the calendar', async ({
  page,
  airline,
}) => {
  await page.clock.install();
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT');
  await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
  await expect(page.getByText(texts.NATIVE_BOOKING_RESULT_TITLE_HOMEWARD)).toBeVisible();
  const wait = 60 * 24 * 3_600_000;
  airline.setTime(new Date(Date.now() + wait));
  await page.clock.fastForward(wait);
  // The flight screens that close must not search again.
  const searches: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('/booking/')) searches.push(request.url());
  });
  await pressButton(page, texts.NATIVE_BOOKING_MODAL_DAY_OVER_CTA);
  await expect(page.getByText(texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_SELECT_DATES)).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(searches).toEqual([]);
});

test.describe('in English', () => {
  test.use({ language: 'en' });

  test('a user who returns after a long time is warned, and gets current prices for the same selection', async ({
    page,
    airline,
  }) => {
    const heading = (name: string) => page.getByRole('heading', { name });
    const keepOutboundFlight = async () => {
      await pressButton(page, 'Continue');
      await expect(page.getByRole('button', { name: /^7:25/ })).toBeVisible();
    };
    const keepReturnFlight = async () => {
      await pressButton(page, 'Continue');
      await expect(
        heading(translations.en.NATIVE_BOOKING_PAX_SELECTION_HEADER_TITLE),
      ).toBeVisible();
    };
    const wait = async (minutes: number) => {
      airline.setTime(new Date(Date.now() + minutes * 60_000));
      await page.clock.fastForward(minutes * 60_000);
    };
    await page.clock.install();
    await openBookingStep(page, 'BOOKING_FLIGHT_SEARCH_RESULT');
    const selection = page.getByText(/ · Classic$/);
    const before = await selection.textContent();
    await keepOutboundFlight();

    // The warning appears while the error is still open.
    await page.route(/booking\/cart/, (route) => route.abort());
    await pressButton(page, 'Continue');
    await expect(page.getByText('Something went wrong')).toBeVisible();
    await page.unrouteAll();
    await wait(11);
    await pressButton(page, 'Got it');
    await expect(page.getByText('Still there?')).toBeVisible();
    await pressButton(page, 'Keep booking');
    await keepReturnFlight();

    await wait(21);
    await expect(page.getByText('Your session has ended')).toBeVisible();
    // The user cannot continue with the old prices while the new ones are loading.
    const sendResponse = await delayRequests(page, /detailed-fares/);
    await pressButton(page, "See today's prices");
    await expect(heading('Choose your outbound flight')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continue' })).toBeHidden();
    sendResponse();
    await expect(page.getByText('Your session has ended')).toBeHidden();
    await expect(selection).toHaveText(before!);
    await keepOutboundFlight();
    await keepReturnFlight();
  });
});
