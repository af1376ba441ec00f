import { BASE_URL, expect, test } from './journey';

test('the first start asks for country and language', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
});

test('the app is still served after requests with invalid URLs', async () => {
  for (const path of ['//', '/%zz']) expect((await fetch(BASE_URL + path)).status).toBe(404);
  expect((await fetch(BASE_URL)).ok).toBe(true);
});
