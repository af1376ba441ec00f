import type { Market } from '#/config/Market';
import { getCMSUrl } from '#/config/website/cmsUrls';
import { addBaseUrlToRoute } from '#/services/content/imageUrls';

/** The terms and the privacy notice, on the site of the market: each has its own. */
export const getLegalPage = ({ language, storefront }: Market): string =>
  addBaseUrlToRoute(getCMSUrl(storefront, language, 'LEGAL'));
