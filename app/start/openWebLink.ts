import { openBookingLink } from '#/components/content/openBookingLink';
import { AppConfig, URLNames } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showTab } from '#/config/showTab';
import sitePages from '#/config/sitePages.json';
import { TabIndex } from '#/config/tabs';
import type { AppDispatch } from '#/store/asyncActions';

const TABS: Readonly<Record<string, number | undefined>> = {
  '': TabIndex.HOME,
  [sitePages.myTrips]: TabIndex.MY_TRIPS,
  [sitePages.flightStatus]: TabIndex.FLIGHT_STATUS,
  [sitePages.profile]: TabIndex.PROFILE,
};

const PATH_SUFFIX = /\/?([?#].*)?$/;

export const openWebLink = async (url: string, dispatch: AppDispatch): Promise<void> => {
  const host = AppConfig.getURL(URLNames.BASE_URL);
  const path = url.startsWith(host) ? url.slice(host.length).replace(PATH_SUFFIX, '') : undefined;
  if (openBookingLink(url, dispatch)) return;
  const tabIndex = path === undefined ? undefined : TABS[path];
  if (tabIndex !== undefined) showTab(tabIndex);
  else if (path === sitePages.promotions) {
    await NavigationService.showModal({ screen: ScreenNames.PROMOTIONS });
  } else await goToWebview(url);
};
