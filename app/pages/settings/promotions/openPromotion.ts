import { goToNativePageOrWebview } from '#/components/content/goToNativePageOrWebview';
import { openBookingLink } from '#/components/content/openBookingLink';
import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { isWebUrl } from '#/platform/open-url';
import { addCampaign } from '#/services/website/addCampaign';
import type { AppDispatch } from '#/store/asyncActions';

interface Opener {
  dispatch: AppDispatch;
  componentId: string;
  language: string;
  storefront: string;
}

export const openPromotion = async (
  url: string,
  { dispatch, componentId, ...market }: Opener,
): Promise<void> => {
  if (openBookingLink(url, dispatch)) return;
  if (isWebUrl(url)) {
    const str = addCampaign(url, 'promotions');
    await goToNativePageOrWebview({ str, isPromo: true, componentId, ...market });
    return;
  }
  await NavigationService.dismissModal(componentId);
  await goToNativePageOrWebview({
    str: url,
    isPromo: true,
    componentId: Navigation.getTopScreenId(),
    ...market,
  });
};
