import { isWebPage } from '#/platform/open-address';

import { NavigationService } from './NavigationService';
import { ScreenNames } from './ScreenNames';

/** Shows a web page inside the app. Addresses come from content and links: only https ones open. */
export const goToWebview = async (uri: string, title = ''): Promise<void> => {
  if (!isWebPage(uri)) return;
  await NavigationService.showModal({ screen: ScreenNames.WEB_VIEW, title, passProps: { uri } });
};
