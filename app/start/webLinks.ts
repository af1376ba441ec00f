import { openBookingLink } from '#/components/content/openBookingLink';
import { AppConfig, URLNames } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showTab } from '#/config/showTab';
import { TabIndex } from '#/config/tabs';
import type { AppDispatch } from '#/store/asyncActions';

/** The pages of the airline's site that the app has too, and their tabs. */
const TABS: Readonly<Record<string, number | undefined>> = {
  '': TabIndex.HOME,
  '/administra-tu-viaje': TabIndex.MY_TRIPS,
  '/estatus-de-vuelo': TabIndex.FLIGHT_STATUS,
  '/perfil': TabIndex.PROFILE,
};
const PROMOTIONS = '/promociones';

/** Follows an address of the web: to the app's own page where there is one, and else inside the app. */
export const followWebLink = async (address: string, dispatch: AppDispatch): Promise<void> => {
  const host = AppConfig.getURL(URLNames.BASE_URL);
  const path = address.startsWith(host) ? address.slice(host.length) : undefined;
  if (openBookingLink(address, dispatch)) return;
  const tabIndex = path === undefined ? undefined : TABS[path];
  if (tabIndex !== undefined) showTab(tabIndex);
  else if (path === PROMOTIONS) {
    await NavigationService.showModal({ screen: ScreenNames.PROMOTIONS });
  } else await goToWebview(address);
};
