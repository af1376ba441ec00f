import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';

/** Tells the analytics in which market and language the app is used. */
export const setLanguageAndStorefront = async ({
  storefront,
  language,
}: {
  storefront: string;
  language: string;
}): Promise<void> => {
  try {
    await externalServices.analytics.setUserProperties({
      countrySelected: storefront,
      languageSelected: language,
    });
  } catch {
    // Analytics never stand in the way.
  }
};

export const trackMarketingCloudLanguage = (language: string): void =>
  externalServices.marketing.setAttribute('language', language);

export const trackMarketingCloudStorefront = (storefront: string): void =>
  externalServices.marketing.setAttribute('storefront', storefront);

export const trackMarketingCloudAppVersion = (): void =>
  externalServices.marketing.setAttribute('appVersion', device.appVersion);

export const trackMarketingCloudKey = async (): Promise<void> =>
  externalServices.marketing.setAttribute('key', await device.getUniqueId());

/** Marketing knows each device as a contact of its own. */
export const setMarketingCloudContactKey = async (): Promise<void> =>
  externalServices.marketing.setContactKey(await device.getUniqueId());
