import type { Market } from '#/config/Market';
import { getCMSUrl } from '#/config/website/cmsUrls';
import { addBaseUrlToRoute } from '#/services/content/imageUrls';

/** The page with the terms and the privacy notice. Each market has its own. */
export const getLegalPage = ({ language, storefront }: Market): string =>
  addBaseUrlToRoute(getCMSUrl(storefront, language, 'LEGAL'));
