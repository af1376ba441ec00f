import { expectNoAccessibilityViolations } from './accessibility';
import { PASSPORT, test } from './camera';
import { startAsGuest } from './firstStart';
import { expect } from './journey';
import { selectCardPayment } from './payment';
import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;

const CARD = `
  <rect width="1280" height="720" fill="#555"/>
  <rect x="190" y="80" width="900" height="566" rx="36" fill="#c9a24a"/>
  <g fill="#fff" font-size="34">
    <text x="250" y="160">BANCO NORVANE</text>
    <g font-size="58">
      <text x="250" y="400">4111</text>
      <text x="455" y="400">1111</text>
      <text x="660" y="400">1111</text>
      <text x="865" y="400">1111</text>
    </g>
    <text x="250" y="480">VALIDA HASTA 12/29</text>
    <text x="250" y="580">SOFIA LUNA</text>
  </g>`;

test('the camera reads a passport, and closes', async ({ page, showToCamera }) => {
  await showToCamera(PASSPORT);
  await startAsGuest(page, 'es');
  await page.evaluate(`NavigationService.showModal({
    screen: 'MY_TRIPS_CHECK_IN_PASSENGER_INFO_PASSPORT_SCANNER_DETAILS',
    passProps: { onPassportScanSuccess: (passport) => { globalThis.passport = passport; } },
  })`);
  await pressButton(page, texts.NATIVE_PASSPORT_SCANNER_DETAILS_PRIMARY_CTA);
  await expect(page.getByText(texts.NATIVE_PASSPORT_SCANNER_TITLE)).toBeVisible();
  await expectNoAccessibilityViolations(page);

  // The text recognition has to load first, which takes long on a busy machine.
  await expect(() =>
    expect(page.evaluate('globalThis.passport')).resolves.toEqual({
      passportNumber: 'G12345678',
      passportExpiry: '2031-08-20',
      passportIssuer: 'MX',
      passportNationality: 'MX',
    }),
  ).toPass({ timeout: 90_000 });
  await expect(page.getByText(texts.NATIVE_PASSPORT_SCANNER_TITLE)).toHaveCount(0);
});

test('the camera fills in the form of a payment card, except the security code', async ({
  page,
  showToCamera,
}) => {
  await showToCamera(CARD);
  await page.goto('/');
  await expect(page.getByRole('heading').first()).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow MYB_PAYMENT_ON_HOLD');
  await selectCardPayment(page, 'es');
  await pressButton(page, texts.NATIVE_FORM_SCAN_CARD);
  await expect(page.getByText(texts.NATIVE_CARD_SCANNER_TITLE)).toBeVisible();
  await expectNoAccessibilityViolations(page);

  const field = (label: string) => page.getByLabel(label, { exact: true });
  await expect(field(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER)).toHaveValue(
    '4111 1111 1111 1111',
    { timeout: 90_000 },
  );
  await expect(field(texts.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL)).toHaveValue('12/29');
  await expect(field(texts.NATIVE_ADD_CARD_FULL_NAME_LABEL)).toHaveValue('SOFIA LUNA');
  await expect(field(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC)).toHaveValue('');
});
