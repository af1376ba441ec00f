import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showTab } from '#/config/showTab';
import { TabIndex } from '#/config/tabs';
import { Navigation } from '#/platform/navigation';
import { isWebUrl } from '#/platform/open-url';
import { UrlsManager } from '#/services/website/UrlsManager';

const TABS: Readonly<Record<string, number | undefined>> = {
  NATIVE_HOME: TabIndex.HOME,
  NATIVE_MY_TRIPS: TabIndex.MY_TRIPS,
  NATIVE_BOOKING_FLIGHT: TabIndex.BOOK_A_FLIGHT,
  NATIVE_BOOKING_TRACK: TabIndex.FLIGHT_STATUS,
  NATIVE_PROFILE: TabIndex.PROFILE,
};

interface ContentLink {
  /** A web URL, or a code such as `NATIVE_HOME` for a screen of the app. */
  str?: string;
  title?: string;
  /** Opens a web URL as the details of a promotion, in the stack of `componentId`. */
  isPromo?: boolean;
  componentId?: string;
  language?: string;
  storefront?: string;
}

const findSectionUrl = (code: string, language: string, storefront: string): string | undefined => {
  const urls = UrlsManager.getInstance();
  if (code === 'NATIVE_MENU_CLUB_ALTIVA') return urls.resolveRiviDidazoUrl(language, storefront);
  if (code === 'NATIVE_MENU_QV_VACATIONS') return urls.resolveHolvistaUrl(language, storefront);
  if (code === 'NATIVE_MENU_EXTRAS_TRIP') return urls.resolveTripExtrasUrl(language, storefront);
  return undefined;
};

const openPromotion = (componentId: string, url: string) =>
  NavigationService.push(componentId, {
    screen: ScreenNames.PROMOTIONS_DETAILS,
    passProps: { url },
    options: {},
  });

export const goToNativePageOrWebview = ({
  str = '',
  title = '',
  isPromo = false,
  componentId = '',
  language = 'es',
  storefront = 'mx',
}: ContentLink): unknown => {
  if (isWebUrl(str)) return isPromo ? openPromotion(componentId, str) : goToWebview(str, title);

  const tabIndex = TABS[str];
  if (tabIndex !== undefined) return showTab(tabIndex);
  if (str === 'NATIVE_MENU_PROMOTIONS') {
    return NavigationService.showModal({ screen: ScreenNames.PROMOTIONS });
  }
  if (str === 'NATIVE_MENU') {
    return NavigationService.openDrawer({ componentId: Navigation.getTopScreenId() ?? '' });
  }
  const sectionUrl = findSectionUrl(str, language, storefront);
  if (sectionUrl) return openPromotion(componentId, sectionUrl);
  console.warn(
    'No se pudo abrir la url como una WebView ni redireccionando a alguna sección de la APP',
  );
  return undefined;
};
