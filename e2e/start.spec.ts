import { expect, test } from './journey';

test('a first start asks for country and language', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
});
