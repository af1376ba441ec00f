import { SitePage } from '#/components/content/site-page';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { isWebPage } from '#/platform/open-address';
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
  return <SitePage address={isWebPage(address) ? addCampaign(address, 'loyalty') : ''} />;
};

LoyaltyDetails.navigatorOptions = screenBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_LOYALTY',
  hasCross: true,
});

export default LoyaltyDetails;
