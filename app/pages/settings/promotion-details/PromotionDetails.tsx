import { useLayoutEffect } from 'react';

import { SitePage } from '#/components/content/site-page';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import { UrlsManager } from '#/services/website/UrlsManager';

interface Props {
  componentId: string;
  /** The home page of the site where none is given. */
  url?: string;
}

/** The web page of one promotion. */
const PromotionDetails = ({ componentId, url }: Props) => {
  useLayoutEffect(
    () => Navigation.mergeOptions(componentId, { bottomTabs: { visible: false } }),
    [componentId],
  );
  return <SitePage address={url || UrlsManager.getInstance().resolveHomeUrl() || ''} />;
};

PromotionDetails.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_PAGETITLE_PROMOTIONS_DETAILS');
  },
};

export default PromotionDetails;
