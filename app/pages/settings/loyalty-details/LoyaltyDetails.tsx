import { SitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { isWebUrl } from '#/platform/open-url';
import { addCampaign } from '#/services/website/addCampaign';
import { UrlsManager } from '#/services/website/UrlsManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_LOYALTY_DETAILS: { url?: string };
  }
}

/** The web page of one payment card, or the home page of the site where it has none. */
const LoyaltyDetails = ({ url }: PropsOf<'SETTINGS_LOYALTY_DETAILS'>) => {
  const address = url || UrlsManager.getInstance().resolveHomeUrl() || '';
  return <SitePage url={isWebUrl(address) ? addCampaign(address, 'loyalty') : ''} />;
};

LoyaltyDetails.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_LOYALTY',
  showClose: true,
});

export default LoyaltyDetails;
