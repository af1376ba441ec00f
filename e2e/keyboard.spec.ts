import type { Locator, Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openWelcome, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;

const openGallery = async (page: Page) => {
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'STORYBOOK' })");
  await expect(page.getByRole('heading', { name: 'Formularios' })).toBeVisible();
};

/** After the last control, Tab moves the focus to the browser's own toolbar. */
const keepsFocus = (element: Locator) =>
  element.evaluate(
    (node) => node.contains(document.activeElement) || document.activeElement === document.body,
  );

test('a group of options is one stop for Tab, arrow keys move in it, and Space selects', async ({
  page,
}) => {
  await openGallery(page);
  await expectNoAccessibilityViolations(page);
  const woman = page.getByRole('radio', { name: 'Mujer' });
  const man = page.getByRole('radio', { name: 'Hombre' });
  const consent = page.getByRole('checkbox', { name: /^Quiero recibir/ });
  await woman.focus();
  await page.keyboard.press('ArrowRight');
  await expect(man).toBeFocused();
  await expect(man).toBeChecked();
  // The browser's shortcut for Back must not change the selection.
  await page.keyboard.press('Alt+ArrowLeft');
  await expect(man).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('radio', { name: 'Redondo' }).first()).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(man).toBeFocused();
  await woman.focus();
  await page.keyboard.press('Space');
  await expect(woman).toBeChecked();
  await consent.focus();
  await page.keyboard.press('Space');
  await expect(consent).toBeChecked();
});

test('Tab skips an image that repeats the button beside it', async ({ page }) => {
  await openGallery(page);
  await page.evaluate("NavigationService.showModal({ screen: 'BOOKING_EXPLORE_FARES' })");
  const picture = page.locator('[aria-hidden=true][data-press=true]').first();
  await expect(picture).toHaveAttribute('tabindex', '-1');
});

test('the days of a calendar are one stop for Tab, and arrow keys move between them', async ({
  page,
}) => {
  await openGallery(page);
  await page.evaluate(`NavigationService.showModal({
    screen: 'BOOKING_BOOK_A_FLIGHT_CALENDAR',
    passProps: { flightType: 'ONE_WAY', onComplete() {} },
  })`);
  const focused = page.locator(':focus');
  await expect(page.getByRole('dialog', { name: '¿Cuándo viajas?' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  const today = await focused.getAttribute('aria-label');
  await page.keyboard.press('ArrowDown');
  await expect(focused).not.toHaveAttribute('aria-label', today!);
  await page.keyboard.press('Enter');
  await expect(focused).toHaveAttribute('aria-label', /, Ida$/);
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Listo' })).toBeFocused();
});

test('a dialog takes, keeps, and returns the focus, and Back closes only the dialog', async ({
  page,
}) => {
  await openGallery(page);
  const opener = page.getByRole('button', { name: 'Ventana con título' });
  const gallery = page.getByRole('heading', { name: 'Formularios' });
  for (const close of [() => page.goBack(), () => page.keyboard.press('Escape')]) {
    await pause(page);
    await opener.press('Enter');
    const dialog = page.getByRole('dialog', { name: 'Equipaje documentado' });
    await expect(dialog).toBeVisible();
    await expect(gallery).toHaveCount(0);
    await expect(dialog).toBeFocused();
    for (let stop = 0; stop < 4; stop += 1) {
      await page.keyboard.press('Tab');
      expect(await keepsFocus(dialog)).toBe(true);
    }
    await close();
    await expect(dialog).toHaveCount(0);
    await expect(gallery).toBeVisible();
    await expect(opener).toBeFocused();
  }
});

test('the focus moves to the card when its focused button disappears', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow MANAGE_EXTRAS_FROM_BOOKING');
  const add = (name: string) =>
    page.getByRole('button', { name: `${texts.NATIVE_ANCILLARIES_ADD}: ${name}` }).press('Enter');
  // The focus is on the card's title, because a screen reader would read the whole card otherwise.
  const expectCardFocus = (name: string) =>
    expect(page.getByRole('heading', { name, exact: true })).toBeFocused();

  await add('Compensa tu huella de carbono');
  await expect(page.getByRole('checkbox', { name: 'Luis Rivera' })).toBeVisible();
  await expectCardFocus('Compensa tu huella de carbono');

  await add('Abordaje prioritario');
  await page.getByRole('checkbox').first().press('Space');
  await page.getByRole('button', { name: texts.NATIVE_BUTTON_CONTINUE }).press('Enter');
  await expect(page.getByRole('dialog', { name: 'Abordaje prioritario' })).toHaveCount(0);
  await expectCardFocus('Abordaje prioritario');
});

test('Enter follows a link, and the menu returns the focus when it closes', async ({ page }) => {
  await openWelcome(page, 'es');
  // After an error, the focus returns to the field that was submitted with Enter.
  const password = page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_PASSWORD, { exact: true });
  await page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS).fill('100200300');
  await password.fill('wrong');
  await password.press('Enter');
  await page.getByRole('alertdialog').getByRole('button').press('Enter');
  await expect(password).toBeFocused();

  await page.getByRole('link', { name: texts.NATIVE_WELCOMELOGIN_CONTINUE }).press('Enter');
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
  const menu = page.getByRole('button', { name: texts.NATIVE_SCREEN_MENU });
  await menu.press('Enter');
  const panel = page.getByRole('dialog', { name: texts.NATIVE_SCREEN_MENU });
  await expect(panel).toBeVisible();
  await expectNoAccessibilityViolations(page);
  await expect(page.getByRole('tab')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();

  // The same holds if the error is on the page.
  await page.evaluate("void NavigationService.showModal({ screen: 'ADD_PNR' })");
  await page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE).fill('NADIE1');
  const name = page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME);
  await name.fill('Rivera');
  await name.press('Enter');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(name).toBeFocused();
});

test('overlays and errors are above all dialogs, and can be used', async ({ page }) => {
  await openGallery(page);
  await page.getByRole('button', { name: 'Aviso con dos botones' }).press('Enter');
  const warning = page.getByRole('alertdialog', { name: 'Ese asiento se acaba de ocupar' });
  // The description is only the message. Screen readers read the title and the buttons separately.
  await expect(warning).toHaveAccessibleDescription(
    'Tu lugar anterior sigue reservado. Elige otro o quédate con el que tienes.',
  );

  await page.evaluate("NavigationService.showOverlay({ screen: 'LOGIN_OVERLAY' })");
  const account = page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS);
  await account.click();
  await page.keyboard.type('100200300');
  await expect(account).toHaveValue('100200300');
  await page.keyboard.press('Escape');
  await expect(account).toHaveCount(0);

  const incident = JSON.stringify({ code: 1, actionable: 'CONTINUE' });
  await page.evaluate(
    `NavigationService.showOverlay({ screen: 'ERROR_OVERLAY', passProps: { incident: ${incident} } })`,
  );
  const failure = page.getByRole('alertdialog', { name: texts.NATIVE_ALERT_ERROR_PROBLEM });
  await expect(failure).toBeFocused();
  await page.goBack();
  await expect(failure).toHaveCount(0);
  await page.goBack();
  await expect(warning).toBeVisible();
});

test("a press on a label focuses its field, and screen readers get the field's error", async ({
  page,
}) => {
  await openGallery(page);
  // The label belongs to the field, so a press on it focuses the field.
  const name = page.getByRole('textbox', { name: 'Nombre' });
  await page.getByText('Nombre', { exact: true }).first().click();
  await expect(name).toBeFocused();
  await page.getByText('Vencimiento', { exact: true }).first().click();
  await expect(page.getByRole('combobox', { name: 'Vencimiento: día' })).toBeFocused();

  await name.fill('1');
  await page.getByRole('textbox', { name: 'Teléfono' }).fill('1');
  await name.focus();
  await expect(name).toHaveAttribute('aria-invalid', 'true');
  await expect(name).toHaveAccessibleDescription(/./);
});

test('a field keeps the focus when the page scrolls to it', async ({ page }) => {
  await openGallery(page);
  await page.evaluate("NavigationService.showModal({ screen: 'REGISTER' })");
  const password = page.getByLabel(texts.NATIVE_REGISTER_FIELD_CONFIRMPASSWORD);
  await password.focus();
  await page.waitForTimeout(300);
  await expect(password).toBeFocused();
});

test('a page of text can be scrolled with keys as soon as it opens', async ({ page }) => {
  await openGallery(page);
  const first = page.getByRole('heading', { level: 2 }).first();
  await expect(first).toBeInViewport();
  await page.keyboard.press('PageDown');
  await expect(first).not.toBeInViewport();
  await page.keyboard.press('Home');
  await expect(first).toBeInViewport();
});

test('a focused control is fully visible, and never covered', async ({ page }) => {
  const tabTo = async (name: RegExp) => {
    const control = page.locator(':focus').and(page.getByRole('button', { name }));
    await expect(async () => {
      await page.keyboard.press('Tab');
      await expect(control).toHaveCount(1, { timeout: 50 });
    }).toPass({ intervals: [0] });
  };
  await startAsGuest(page, 'es');
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow CHECKIN_BAGGAGE');
  const third = page.getByRole('checkbox', { name: /^3ra maleta/ }).first();
  await expect(third).not.toBeInViewport({ ratio: 1 });
  const second = page.getByRole('checkbox', { name: /^2da maleta/ }).first();
  await second.focus();
  await page.keyboard.press('Tab');
  await expect(third).toBeFocused();
  await expect(third).toBeInViewport({ ratio: 1 });

  // The open list of steps covers the page. It closes when the focus moves on to the page.
  await page.keyboard.press('Home');
  await tabTo(/^3\/5/);
  await page.keyboard.press('Enter');
  const steps = page.getByRole('button', { name: /^3\/5/, expanded: true });
  await expect(steps).toBeVisible();
  await tabTo(/^Usar/);
  await expect(steps).toHaveCount(0);
});
