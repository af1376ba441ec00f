import { useLayoutEffect } from 'react';

import { MemberSitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { Navigation } from '#/platform/navigation';
import { toHttps } from '#/platform/open-url';
import { UrlsManager } from '#/services/website/UrlsManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROMOTIONS_DETAILS: {
      url?: string;
    };
  }
}

const PromotionDetails = ({ componentId, url }: PropsOf<'PROMOTIONS_DETAILS'>) => {
  useLayoutEffect(
    () => Navigation.mergeOptions(componentId, { bottomTabs: { visible: false } }),
    [componentId],
  );
  return <MemberSitePage url={toHttps(url || UrlsManager.getInstance().resolveHomeUrl() || '')} />;
};

PromotionDetails.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_PROMOTIONS_DETAILS' });

export default PromotionDetails;
