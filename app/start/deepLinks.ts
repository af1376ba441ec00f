import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import { showTab } from '#/config/showTab';
import { BottomTabIds, TabIndex } from '#/config/tabs';
import { setLinkedTrip } from '#/store/trips/linkedTrip';

const SCHEME = 'norvane://';

const PAGES: Readonly<Record<string, { page: ScreenWithoutProps; tabIndex?: number }>> = {
  home: { page: ScreenNames.HOME, tabIndex: TabIndex.HOME },
  my_trips: { page: ScreenNames.MY_TRIPS, tabIndex: TabIndex.MY_TRIPS },
  book_a_flight: { page: ScreenNames.BOOKING_BOOK_A_FLIGHT, tabIndex: TabIndex.BOOK_A_FLIGHT },
  status: { page: ScreenNames.FLIGHT_STATUS, tabIndex: TabIndex.FLIGHT_STATUS },
  profile: { page: ScreenNames.MY_PROFILE, tabIndex: TabIndex.PROFILE },
  promotions: { page: ScreenNames.PROMOTIONS },
  web_view: { page: ScreenNames.WEB_VIEW },
};

export interface DeepLink {
  page: ScreenWithoutProps;
  tabIndex?: number;
  params: string;
}

export const parseDeepLink = (url: string): DeepLink | undefined => {
  const path = url.startsWith(SCHEME) ? url.slice(SCHEME.length) : url;
  const slash = path.indexOf('/', 1);
  const key = slash < 0 ? path : path.slice(0, slash);
  if (Object.hasOwn(PAGES, key)) {
    return { ...PAGES[key]!, params: slash < 0 ? '' : path.slice(slash) };
  }
  recordNonFatalError(`Unable to deep link with: ${path}`, 'deep_link');
  return undefined;
};

const openTrip = (code: string): void => {
  setLinkedTrip(code);
  if (code) void NavigationService.popToRoot(BottomTabIds.MY_TRIPS);
};

export const openDeepLink = async ({ page, tabIndex, params }: DeepLink): Promise<void> => {
  if (tabIndex !== undefined) {
    showTab(tabIndex, () => page === ScreenNames.MY_TRIPS && openTrip(params.slice(1)));
    return;
  }
  const [, ...urlParts] = params.split('uri=');
  if (page !== ScreenNames.WEB_VIEW || urlParts.length === 0) {
    await NavigationService.showModal({ screen: page });
    return;
  }
  // Any app or web page can send a link, so only https pages may open inside the app.
  await goToWebview(urlParts.join('uri='));
};
