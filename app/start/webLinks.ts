import { AppConfig, URLNames } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showTab } from '#/config/showTab';
import { TabIndex } from '#/config/tabs';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { AppDispatch } from '#/store/asyncActions';
import { changeFormBookingFlight } from '#/store/changeFormBookingFlight';

/** The pages of the airline's site that the app has too, and their tabs. */
const TABS: Readonly<Record<string, number | undefined>> = {
  '': TabIndex.HOME,
  '/administra-tu-viaje': TabIndex.MY_TRIPS,
  '/estatus-de-vuelo': TabIndex.FLIGHT_STATUS,
  '/perfil': TabIndex.PROFILE,
};
const BOOKING = '/reserva';
const PROMOTIONS = '/promociones';

/** Follows an address of the web: to the app's own page where there is one, and else inside the app. */
export const followWebLink = async (address: string, dispatch: AppDispatch): Promise<void> => {
  const host = AppConfig.getURL(URLNames.BASE_URL);
  const path = address.startsWith(host) ? address.slice(host.length) : undefined;
  if (path?.startsWith(BOOKING)) {
    const code = new URL(address).searchParams.get('destination');
    if (code) dispatch(changeFormBookingFlight(BOOK_A_FLIGHT_FORM_ID, 'destination', { code }));
    showTab(TabIndex.BOOK_A_FLIGHT);
    return;
  }
  const tabIndex = path === undefined ? undefined : TABS[path];
  if (tabIndex !== undefined) showTab(tabIndex);
  else if (path === PROMOTIONS) {
    await NavigationService.showModal({ screen: ScreenNames.PROMOTIONS });
  } else await goToWebview(address);
};
