import { expect, type Page } from '@playwright/test';

import { pressButton } from './press';
import { translations } from './translations';

export const checkInSteps = (language: keyof typeof translations) => {
  const texts = translations[language];
  return {
    /**
     * Opens the selection of passengers from Home. Declines a cabin upgrade, and closes the notice
     * about unverified documents.
     */
    openCheckIn: async (page: Page) => {
      await page
        .getByRole('button', { name: texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN })
        .click();
      const first = page.getByRole('checkbox', { name: 'Ana Rivera' });
      const noUpgrade = page.getByRole('button', {
        name: texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE,
      });
      const documentsNotice = page
        .getByRole('alertdialog', { name: texts.NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS })
        .getByRole('button', { name: texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN });
      await expect(first.or(noUpgrade).or(documentsNotice).first()).toBeVisible();
      if (await noUpgrade.isVisible())
        await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
      await expect(first.or(documentsNotice).first()).toBeVisible();
      if (await documentsNotice.isVisible()) await documentsNotice.click();
      await expect(first).toBeVisible();
    },

    accept: async (page: Page) => {
      await page.getByRole('checkbox', { name: texts.NATIVE_CHECKIN_REQUIRED_DOCS }).click();
      await page.getByRole('checkbox').last().click();
      await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN);
      const title = texts.NATIVE_MIGRATION_DOCS_HEADER_TITLE;
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    },

    passHazards: async (page: Page) => {
      const goods = page.getByText(texts.NATIVE_HAZARDOUS_MATERIALS_TITLE);
      const standby = page.getByText(texts.NATIVE_STANDBY_RESERVATION_DISCLAIMER_TITLE);
      await expect(goods.or(standby)).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_ACCEPT);
    },

    /** Opens the next section with missing fields. All sections are closed at first. */
    goToMissing: (page: Page) =>
      page.getByRole('link', { name: texts.NATIVE_MUST_FILL_IN_COPY }).click(),
  };
};
