import { getHost, isWebUrl } from '#/platform/open-url';

import { NavigationService } from './NavigationService';
import { ScreenNames } from './ScreenNames';

/**
 * Shows a web page inside the app. Addresses come from content and links: only https ones open, and one
 * that nobody has given a title names its site.
 */
export const goToWebview = async (uri: string, title = ''): Promise<void> => {
  if (!isWebUrl(uri)) return;
  await NavigationService.showModal({
    screen: ScreenNames.WEB_VIEW,
    title: title || getHost(uri),
    passProps: { uri },
  });
};
