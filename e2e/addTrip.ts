import { expect, type Page } from '@playwright/test';

import { pressButton } from './press';
import { translations } from './translations';

/** Adds a trip with the last name Rivera. Works on every screen. */
export const addTrip = async (
  page: Page,
  language: keyof typeof translations,
  code: string,
): Promise<void> => {
  const texts = translations[language];
  await page.evaluate("NavigationService.showModal({ screen: 'ADD_PNR' })");
  const form = page.getByRole('dialog').last();
  await form.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE).fill(code);
  // The search by frequent-flyer number has the same field.
  await form.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME).first().fill('Rivera');
  await pressButton(page, texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await expect(page.getByRole('dialog')).toHaveCount(0);
};
