import { expect, test } from './journey';

test('Back closes what lies on top and keeps the place, and Forward does no harm', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('radio', { name: 'México - Español' }).click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  const policy = page.getByRole('dialog').filter({ visible: true });
  const onboarding = page.getByRole('button', { name: 'Siguiente' });
  await expect(policy).toBeVisible();

  await page.goBack();
  await expect(policy).toBeHidden();
  await expect(onboarding).toBeVisible();

  await page.goForward();
  await expect(onboarding).toBeVisible();
  await onboarding.click();
  await expect(page.getByText('Siempre sabes qué sigue')).toBeInViewport();
});
