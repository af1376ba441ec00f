import { expect, type Page } from '@playwright/test';

import { pressButton } from './press';
import { translations } from './translations';

const texts = translations.es;

/**
 * Enters a flight number while the sign-in is still pending. The new terms that come with its
 * response must neither interrupt the user nor clear the field.
 */
export const acceptTermsAfterTyping = async (
  page: Page,
  releaseResponse: () => void,
): Promise<void> => {
  const terms = page.getByText(texts.NATIVE_PROFILE_UPDATE_TYC_TITLE);
  const number = page.getByLabel(texts.NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER, { exact: true });
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
  await page.getByRole('tab', { name: texts.NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER }).click();
  await number.fill('123');
  const signedIn = page.waitForResponse(/profile\/sign-in/);
  releaseResponse();
  await signedIn;
  await page.waitForTimeout(1500);
  await expect(terms).toHaveCount(0);

  await number.blur();
  await expect(terms).toBeVisible();
  for (const consent of await page.getByRole('checkbox').filter({ visible: true }).all()) {
    await consent.click();
  }
  await pressButton(page, texts.NATIVE_PROFILE_UPDATE_TYC_ACCEPT);
  await expect(terms).toHaveCount(0);
  await expect(number).toHaveValue('123');
};
