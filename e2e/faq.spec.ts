import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;

test('a question shows its answer, and a link leads to the contact numbers', async ({ page }) => {
  await startAsGuest(page, 'es');
  await pressButton(page, texts.NATIVE_SCREEN_MENU);
  await pressButton(page, texts.NATIVE_MENU_ITEM_HELP);
  await pressButton(page, texts.NATIVE_MENU_ITEM_FAQ);

  const questions = page.getByRole('dialog').filter({ visible: true });
  const question = questions.getByRole('button', { expanded: false }).first();
  await question.click();
  await expect(questions.getByRole('button', { expanded: true })).toHaveCount(1);

  await questions.getByRole('link', { name: texts.NATIVE_FAQ_PAGE_MORE_INFO_LINK }).click();
  await expect(page.getByRole('link', { name: /^México, / }).first()).toBeVisible();
});
