import { expectNoAccessibilityViolations } from './accessibility';
import { expect, test } from './journey';
import { translations } from './translations';

const texts = translations.es;

test('fields accept the formats that password managers fill in', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('radio').first()).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'ADD_CARD' })");
  const expiry = page.getByLabel(texts.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL);
  const email = page.getByLabel(texts.NATIVE_ADD_CARD_EMAIL_LABEL);
  const phone = page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER);

  await page.getByText(texts.NATIVE_ADD_CARD_EMAIL_LABEL).click();
  await expect(email).toBeFocused();
  const longAddress = `${'ana'.repeat(20)}@norvane.example`;
  await email.fill(longAddress);
  await expect(email).toHaveValue(longAddress);
  await expiry.fill('1/2029');
  await expect(expiry).toHaveValue('01/29');
  await phone.fill('+1 512 555 0123');
  await expect(phone).toHaveValue('512 555 0123');
  await expect(page.getByText('(+1)')).toBeVisible();
  await expectNoAccessibilityViolations(page);
});

test('a selected option is recognizable with forced colors', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await page.goto('/');
  await expect(page.getByRole('radio').first()).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'SETTINGS_STOREFRONT' })");
  const readBorder = (checked: boolean) =>
    page
      .getByRole('radio', { checked })
      .last()
      .evaluate((radio) => getComputedStyle(radio, '::after').borderTopStyle);
  await expect(page.getByRole('radio', { checked: true })).toBeVisible();
  expect([await readBorder(true), await readBorder(false)]).toEqual(['solid', 'none']);
});
