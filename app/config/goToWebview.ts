import { getHost, isWebUrl } from '#/platform/open-url';

import { NavigationService } from './NavigationService';
import { ScreenNames } from './ScreenNames';

/** Opens a web page in the app. URLs come from content and links, so only https pages open. */
export const goToWebview = async (uri: string, title = ''): Promise<void> => {
  if (!isWebUrl(uri)) return;
  await NavigationService.showModal({
    screen: ScreenNames.WEB_VIEW,
    title: title || getHost(uri),
    passProps: { uri },
  });
};
