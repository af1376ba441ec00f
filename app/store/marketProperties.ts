import { device } from '#/platform/device';
import { outside } from '#/platform/outside';

/** Tells the analytics in which market and language the app is used. */
export const setLanguageAndStorefront = async ({
  storefront,
  language,
}: {
  storefront: string;
  language: string;
}): Promise<void> => {
  try {
    await outside.analytics.setUserProperties({
      countrySelected: storefront,
      languageSelected: language,
    });
  } catch {
    // Analytics never stand in the way.
  }
};

export const trackMarketingCloudLanguage = (language: string): void =>
  outside.marketing.setAttribute('language', language);

export const trackMarketingCloudStorefront = (storefront: string): void =>
  outside.marketing.setAttribute('storefront', storefront);

export const trackMarketingCloudAppVersion = (): void =>
  outside.marketing.setAttribute('appVersion', device.appVersion);

export const trackMarketingCloudKey = async (): Promise<void> =>
  outside.marketing.setAttribute('key', await device.getUniqueId());

/** Marketing knows each device as a contact of its own. */
export const setMarketingCloudContactKey = async (): Promise<void> =>
  outside.marketing.setContactKey(await device.getUniqueId());
