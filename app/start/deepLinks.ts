import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import { showTab } from '#/config/showTab';
import { BottomTabIds, TabIndex } from '#/config/tabs';
import { setLinkedTrip } from '#/store/trips/linkedTrip';

const SCHEME = 'norvane://';

/** The pages that a link can name, and the tab of those that are one. */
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
  /** What follows the page, from its slash on. */
  params: string;
}

/** Reads a link such as "norvane://my_trips". Answers nothing for one that names no page. */
export const parseDeepLink = (url: string): DeepLink | undefined => {
  const rest = url.startsWith(SCHEME) ? url.slice(SCHEME.length) : url;
  const slash = rest.indexOf('/', 1);
  const key = slash < 0 ? rest : rest.slice(0, slash);
  if (Object.hasOwn(PAGES, key)) {
    return { ...PAGES[key]!, params: slash < 0 ? '' : rest.slice(slash) };
  }
  recordNonFatalError(`Unable to deep link with: ${rest}`, 'deep_link');
  return undefined;
};

/** Opens a trip in the list, which the page of another one may cover. Without a code the list stays as it is. */
const openTrip = (code: string): void => {
  setLinkedTrip(code);
  if (code) void NavigationService.popToRoot(BottomTabIds.MY_TRIPS);
};

/** Leads to the page of a link: to its tab, or over everything. */
export const openDeepLink = async ({ page, tabIndex, params }: DeepLink): Promise<void> => {
  if (tabIndex !== undefined) {
    showTab(tabIndex, () => page === ScreenNames.MY_TRIPS && openTrip(params.slice(1)));
    return;
  }
  const [, ...address] = params.split('uri=');
  if (page !== ScreenNames.WEB_VIEW || address.length === 0) {
    await NavigationService.showModal({ screen: page });
    return;
  }
  // Any app and any web page can send a link: nothing but an https page opens in the app's frame.
  await goToWebview(address.join('uri='));
};
