import { expect, type Page } from '@playwright/test';

import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

type Language = keyof typeof translations;

interface Charge {
  /** Some airlines send a text. */
  total: number | string;
}

export const watchCharges = (page: Page): number[] => {
  const charges: number[] = [];
  page.on('response', async (response) => {
    if (response.request().method() !== 'POST' || !/purchase-order/.test(response.url())) return;
    const order = (await response.json().catch(() => ({}))) as {
      paymentSummary?: { _collection?: { paymentAmount?: Charge }[] };
      cart?: { _meta: { total: { currency: Charge } } };
    };
    const payment = order.paymentSummary?._collection?.[0];
    const charge = payment && (payment.paymentAmount ?? order.cart?._meta.total.currency);
    if (charge) charges.push(Number(charge.total));
  });
  return charges;
};

/** Opens the payment by card in the checkout, unless a payment method is already open. */
export const selectCardPayment = async (page: Page, language: Language): Promise<void> => {
  const texts = translations[language];
  const names = [texts.NATIVE_CHECKOUT_CREDIT_DEBIT, texts.NATIVE_CHECKOUT_CARD_POINTS];
  const cardPayment = page.getByRole('button', { name: new RegExp(`^(${names.join('|')})`) });
  await expect(cardPayment).toBeVisible();
  if ((await page.getByRole('button', { expanded: true }).count()) === 0) await cardPayment.click();
};

export const acceptTerms = async (page: Page, language: Language): Promise<void> => {
  const [name] = translations[language].NATIVE_CHECKOUT_ACCEPT_TERMS_CONDITIONS.split('[');
  await selectCardPayment(page, language);
  await page.getByRole('checkbox', { name: name!.trim() }).click();
};

export const fillInCard = async (
  page: Page,
  language: Language,
  number?: string,
): Promise<void> => {
  await selectCardPayment(page, language);
  await enterCard(page, language, number);
};

const enterCard = async (
  page: Page,
  language: Language,
  number = '4111111111111111',
): Promise<void> => {
  const texts = translations[language];
  const fields = {
    [texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER]: number,
    [texts.NATIVE_ADD_CARD_FULL_NAME_LABEL]: 'Ana Rivera',
    [texts.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL]: '0935',
    [texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC]: '123',
  };
  for (const [label, text] of Object.entries(fields)) {
    await page.getByLabel(label, { exact: true }).filter({ visible: true }).last().fill(text);
  }
};

export const addCard = async (page: Page, language: Language, number?: string): Promise<void> => {
  const texts = translations[language];
  const fill = (key: keyof typeof texts, text: string) =>
    page.getByLabel(texts[key], { exact: true }).last().fill(text);
  await pressButton(page, texts.NATIVE_BOOKING_PAYMENT_ADD_CARD_CTA);
  await expect(page.getByText(texts.NATIVE_ADD_CARD_ADDRESS)).toBeVisible();
  await enterCard(page, language, number);
  await fill('NATIVE_ADD_CARD_STREET_LABEL', 'Reforma');
  await fill('NATIVE_ADD_CARD_STREET_NUMBER_LABEL', '222');
  await fill('NATIVE_ADD_CARD_CITY_LABEL', 'Ciudad de México');
  await fill('NATIVE_ADD_CARD_ZIP_CODE_LABEL', '06600');
  await fill('NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER', '5512345678');
  await fill('NATIVE_ADD_CARD_EMAIL_LABEL', 'ana@example.com');
  await page.getByLabel(toPrefixPattern(texts.NATIVE_ADD_CARD_STATE_LABEL)).click();
  await page.getByRole('radio').first().click();
  await pressButton(page, texts.NATIVE_MY_PAYMENT_METHODS_ADD_CARD);
  await expect(page.getByText(texts.NATIVE_BOOKING_PAYMENT_CARD_EXPIRE).first()).toBeVisible();
};
