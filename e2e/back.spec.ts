import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';
import { translations } from './translations';

test.use({ reducedMotion: 'no-preference' });

test('Back closes the open dialog and keeps the selection, and Forward does not skip it', async ({
  page,
}) => {
  await page.goto('/');
  const country = page.getByRole('radio', { name: 'Mexico - English' });
  await country.click();
  await pressButton(page, 'Continue');
  const policy = page.getByRole('dialog').filter({ visible: true });
  await expect(policy).toBeVisible();

  await page.goBack();
  await expect(policy).toBeHidden();
  await expect(country).toBeChecked();

  await page.goForward();
  await expect(country).toBeChecked();
  await pressButton(page, 'Continue');
  await expect(policy).toBeVisible();
});

for (const [browser, namesEntries] of Object.entries({
  'a current browser': true,
  'an older browser': false,
})) {
  test(`Back closes the next screen at once in ${browser}, also after the user has followed links in a web page`, async ({
    page,
  }) => {
    if (!namesEntries) await page.addInitScript('delete window.navigation');
    const { es: texts } = translations;
    await startAsGuest(page, 'es');
    const booking = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE });
    const openSite = page.getByRole('tab', { name: texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_MULTI });
    await booking.click();
    await openSite.click();
    const site = page.frameLocator('iframe');
    await site.locator('[name=to]').first().selectOption('CUN');
    await site.getByRole('button').click();
    await expect(site.locator('a.card').first()).toBeVisible();
    await pressButton(page, texts.NATIVE_A11Y_BACK);
    await expect(page.locator('iframe')).toHaveCount(0);

    await openSite.click();
    await expect(site.locator('[name=to]').first()).toBeVisible();
    await page.goBack();
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(openSite).toBeVisible();
  });
}

test('a web page keeps its state while the user looks at another tab', async ({ page }) => {
  const { es: texts } = translations;
  await startAsGuest(page, 'es');
  const booking = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE });
  await booking.click();
  await page.getByRole('tab', { name: texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_MULTI }).click();
  const site = page.frameLocator('iframe');
  await site.locator('[name=to]').first().selectOption('CUN');
  await site.getByRole('button').click();
  const flight = site.locator('a.card').first();
  await expect(flight).toBeVisible();

  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
  await expect.poll(() => page.evaluate('history.state.step')).toBe(0);
  await booking.click();
  await pause(page);
  await expect(flight).toBeVisible();
  await pressButton(page, texts.NATIVE_A11Y_BACK);
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a screen that the browser has already swiped away is not animated again', async ({
  page,
}) => {
  const { es: texts } = translations;
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  await pressButton(page, new RegExp(texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL));
  await expect(page.getByRole('heading', { name: '¿De dónde sales?' })).toBeVisible();
  await pause(page);
  const moving = await page.evaluate(async () => {
    Object.defineProperty(PopStateEvent.prototype, 'hasUAVisualTransition', { get: () => true });
    history.back();
    await new Promise((resolve) => addEventListener('popstate', resolve));
    await new Promise((resolve) => setTimeout(resolve, 100));
    return document.querySelectorAll('[data-move]').length;
  });
  expect(moving).toBe(0);
  await expect(page.getByText('¿De dónde sales?')).toBeHidden();
});

test('Back stays in the app after a reload that has left a wrong step number in the history', async ({
  page,
}) => {
  const { es: texts } = translations;
  await startAsGuest(page, 'es');
  await page.evaluate("history.replaceState({ step: 1 }, '')");
  await page.reload();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  const openOrigins = page.getByRole('button', {
    name: texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL,
  });
  await openOrigins.click();
  const origins = page.getByRole('heading', { name: '¿De dónde sales?' });
  await expect(origins).toBeVisible();
  await pause(page);
  await page.goBack();
  await expect(origins).toBeHidden();
  await expect(openOrigins).toBeVisible();
});

test('a press while the page begins to reload does not change the history', async ({ page }) => {
  const { es: texts } = translations;
  await startAsGuest(page, 'es');
  const home = page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME });
  const readStep = () => page.evaluate('history.state.step');
  const stepMeanwhile = await page
    .getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS })
    .evaluate(async (tab: HTMLElement) => {
      dispatchEvent(new Event('beforeunload'));
      tab.click();
      await new Promise((resolve) => setTimeout(resolve, 300));
      return history.state.step;
    });
  expect(stepMeanwhile).toBe(0);
  // The page was not reloaded after all.
  await expect.poll(readStep).toBe(1);
  await pause(page);
  await page.goBack();
  await expect(home).toHaveAttribute('aria-selected', 'true');
});

test('Back closes a screen that was opened a second time', async ({ page }) => {
  const { es: texts } = translations;
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  const openOrigins = page.getByRole('button', {
    name: texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL,
  });
  const origins = page.getByRole('heading', { name: '¿De dónde sales?' });
  await openOrigins.click();
  await expect(origins).toBeVisible();
  await page.goBack();
  await expect(origins).toBeHidden();
  await openOrigins.click();
  await expect(origins).toBeVisible();
  await page.goBack();
  await expect(origins).toBeHidden();
  await expect(openOrigins).toBeVisible();
});
