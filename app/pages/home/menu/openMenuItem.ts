import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { openUrl } from '#/platform/open-url';

import type { SectionItem } from './menuItems';

export const openMenuItem = (
  { target, title }: SectionItem,
  deviceToken: string | undefined,
): void => {
  if ('callback' in target) {
    target.callback();
  } else if ('path' in target) {
    const { path: screen } = target;
    if (screen === ScreenNames.SETTINGS_NOTIFICATIONS) {
      const passProps = { marketingCloudDeviceToken: deviceToken };
      void NavigationService.showModal({ screen, passProps });
    } else void NavigationService.showModal({ screen });
  } else if (target.url) {
    void goToWebview(target.url, title);
  }
};

export const openChatAssistant = async (urls: readonly string[]): Promise<void> => {
  for (const url of urls) {
    if (await openUrl(url)) return;
  }
};
