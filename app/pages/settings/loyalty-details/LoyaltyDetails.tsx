import { SitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { isWebUrl, toHttps } from '#/platform/open-url';
import { addCampaign } from '#/services/website/addCampaign';
import { UrlsManager } from '#/services/website/UrlsManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_LOYALTY_DETAILS: { url?: string };
  }
}

const LoyaltyDetails = ({ url }: PropsOf<'SETTINGS_LOYALTY_DETAILS'>) => {
  const pageUrl = toHttps(url || UrlsManager.getInstance().resolveHomeUrl() || '');
  return <SitePage url={isWebUrl(pageUrl) ? addCampaign(pageUrl, 'loyalty') : ''} />;
};

LoyaltyDetails.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_LOYALTY',
  showClose: true,
});

export default LoyaltyDetails;
