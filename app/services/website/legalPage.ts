import { getCMSUrl } from '#/config/website/cmsUrls';
import { addBaseUrlToRoute } from '#/services/content/pictureAddresses';

const SPANISH = '/es-mx/informacion-legal';
const ENGLISH = '/en-us/legal-information';

const pages: Readonly<Record<string, string | undefined>> = {
  es_us: '/es-us/informacion-legal',
  en_eu: '/en-eu/legal-information',
};

/** What check-in links to: the airline's legal information, in the words of the market where it has its own. */
export const getLegalPage = (language: string, storefront: string): string =>
  addBaseUrlToRoute(pages[`${language}_${storefront}`] ?? (language === 'en' ? ENGLISH : SPANISH));

/** The terms of a purchase, on the site of the market. */
export const getTermsPage = (language: string, storefront: string): string =>
  addBaseUrlToRoute(getCMSUrl(storefront, language, 'LEGAL'));
