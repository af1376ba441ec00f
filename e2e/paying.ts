import type { Page } from '@playwright/test';

import { words } from './words';

type Language = keyof typeof words;

/** Ticks the terms of the checkout, and of nothing that the page before still shows. */
export const acceptTerms = async (page: Page, language: Language): Promise<void> => {
  const [name] = words[language].NATIVE_CHECKOUT_ACCEPT_TERMS_CONDITIONS.split('[');
  await page.getByRole('checkbox', { name: name!.trim() }).click();
};

/** Types a new card into the form in view. */
export const fillInCard = async (
  page: Page,
  language: Language,
  number = '4111111111111111',
): Promise<void> => {
  const say = words[language];
  const fields = {
    [say.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER]: number,
    [say.NATIVE_ADD_CARD_FULL_NAME_LABEL]: 'Ana Rivera',
    [say.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL]: '0935',
    [say.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC]: '123',
  };
  for (const [label, text] of Object.entries(fields)) {
    await page.getByLabel(label, { exact: true }).last().fill(text);
  }
};
