import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';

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
    // Analytics must not disturb the app.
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

/** For marketing, each device is a separate contact. */
export const setMarketingCloudContactKey = async (): Promise<void> =>
  externalServices.marketing.setContactKey(await device.getUniqueId());
