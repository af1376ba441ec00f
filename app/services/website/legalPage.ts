import type { Market } from '#/config/Market';
import { getCMSUrl } from '#/config/website/cmsUrls';
import { addBaseUrlToRoute } from '#/services/content/imageUrls';

export const getLegalPage = ({ language, storefront }: Market): string =>
  addBaseUrlToRoute(getCMSUrl(storefront, language, 'LEGAL'));
