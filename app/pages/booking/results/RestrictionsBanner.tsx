import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useLoad } from '#/components/page/useLoad';
import { whenDrawn } from '#/platform/idle';
import { openAddress } from '#/platform/open-address';
import { BenefitsCmsService } from '#/services/content/fareContent';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { RootState } from '#/store/asyncActions';
import { getSearchedRoute } from '#/store/bookingResults';
import { getLanguage, getStorefront, getStorefrontData } from '#/store/sessionSelectors';

/** What somebody should know before flying to the searched place, where there is anything. */
export const RestrictionsBanner = () => {
  const destination = useSelector(
    (state: RootState) => getSearchedRoute(state).destination?.code ?? '',
  );
  const storefront = useSelector(getStorefront);
  const storefrontId = useSelector(getStorefrontData)?.storefrontId ?? '';
  const language = useSelector(getLanguage);
  const { data: banner } = useLoad(`${storefrontId} ${destination} ${language}`, async () => {
    await whenDrawn();
    return BenefitsCmsService.retrieveBannerInformation(storefrontId, destination, language);
  });
  const [isClosed, setClosed] = useState(false);
  if (!banner || isClosed) return null;
  const address = UrlsManager.getInstance().resolveHomePathUrl(banner.urlCallAction, storefront);
  return (
    <Notice
      title={banner.title}
      action={{ label: banner.textCallAction, onPress: () => openAddress(address) }}
      onClose={() => setClosed(true)}
    >
      {banner.description}
    </Notice>
  );
};
