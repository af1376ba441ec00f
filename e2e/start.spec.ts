import { BASE_URL, expect, test } from './journey';

test('a first start asks for country and language', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
});

test('the page is still served after addresses that are none', async () => {
  for (const path of ['//', '/%zz']) expect((await fetch(BASE_URL + path)).status).toBe(404);
  expect((await fetch(BASE_URL)).ok).toBe(true);
});
