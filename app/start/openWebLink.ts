import { openBookingLink } from '#/components/content/openBookingLink';
import { AppConfig, URLNames } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showTab } from '#/config/showTab';
import sitePages from '#/config/sitePages.json';
import { TabIndex } from '#/config/tabs';
import type { AppDispatch } from '#/store/asyncActions';

/** The tabs that show what a page of the airline's site does. */
const TABS: Readonly<Record<string, number | undefined>> = {
  '': TabIndex.HOME,
  [sitePages.myTrips]: TabIndex.MY_TRIPS,
  [sitePages.flightStatus]: TabIndex.FLIGHT_STATUS,
  [sitePages.profile]: TabIndex.PROFILE,
};

/** What stands behind a page's name: the slash of some links, and what a newsletter counts by. */
const AFTER_PAGE = /\/?([?#].*)?$/;

/** Follows an address of the web: to the app's own page where there is one, and else inside the app. */
export const openWebLink = async (address: string, dispatch: AppDispatch): Promise<void> => {
  const host = AppConfig.getURL(URLNames.BASE_URL);
  const path = address.startsWith(host)
    ? address.slice(host.length).replace(AFTER_PAGE, '')
    : undefined;
  if (openBookingLink(address, dispatch)) return;
  const tabIndex = path === undefined ? undefined : TABS[path];
  if (tabIndex !== undefined) showTab(tabIndex);
  else if (path === sitePages.promotions) {
    await NavigationService.showModal({ screen: ScreenNames.PROMOTIONS });
  } else await goToWebview(address);
};
