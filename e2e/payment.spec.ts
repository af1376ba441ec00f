import { expect, test } from './journey';

test('a payment whose answer is lost tells what became of it before anybody can pay again', async ({
  page,
  context,
}) => {
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'STORYBOOK' })");
  await page.getByRole('button', { name: 'Pagar el viaje APARTA' }).click();
  await page.getByRole('button', { name: 'Tarjeta de regalo' }).click();
  const fill = (label: string, text: string) =>
    page.getByLabel(label, { exact: true }).last().fill(text);
  await fill('Número de tarjeta', '108012345678903');
  await fill('Vencimiento', '0935');
  await fill('Correo electrónico', 'ana@example.com');

  let orders = 0;
  await page.route(/purchase-order/, async (route) => {
    if (route.request().method() === 'POST') orders += 1;
    if (orders !== 1) return route.continue();
    // The airline has charged the card when the connection ends.
    await route.fetch();
    await context.setOffline(true);
    return route.abort();
  });
  await page.getByRole('button', { name: 'Pagar ahora' }).click();
  await expect(page.getByText(/Se cortó la conexión/)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Estamos confirmando tu pago')).toBeVisible();

  await context.setOffline(false);
  await expect(page.getByText('Pagado', { exact: true })).toBeVisible();
  expect(orders).toBe(2);
});
