import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pause, pressButton } from './press';
import { translations } from './translations';

for (const language of ['es', 'en'] as const) {
  test.describe(`side menu in ${language}`, () => {
    test.use({ language, reducedMotion: 'no-preference' });
    const texts = translations[language];

    test('leads a guest through its submenus to the settings, also by keyboard', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      const menu = page.getByRole('button', { name: texts.NATIVE_SCREEN_MENU });
      const settings = page.getByRole('button', { name: texts.NATIVE_MENU_ITEM_SETTINGS });
      await menu.dblclick();
      await expect(settings).toBeVisible();

      await settings.press('Enter');
      await expect(page.getByText('1.0.0 (1-')).toBeVisible();
      await page.keyboard.press('Tab');
      await pause(page);
      await page.keyboard.press('Enter');
      await expect(page.getByRole('button', { name: texts.NATIVE_MENU_ITEM_PROMO })).toBeVisible();

      await settings.click();
      await pressButton(page, texts.NATIVE_PAGETITLE_SETTINGS_LEGAL);
      const legalTexts = page.getByRole('dialog').filter({ visible: true });
      await expect(legalTexts.getByRole('heading', { level: 2 })).toBeVisible();
      await page.goBack();

      // Back closes the submenu first, then the menu.
      await menu.click();
      await settings.click();
      await expect(page.getByText('1.0.0 (1-')).toBeVisible();
      await page.goBack();
      await expect(settings).toBeVisible();
      await page.keyboard.press('Escape');
      await expect(settings).toBeHidden();
    });
  });
}
