import { DeviceUtils } from '#/config/DeviceUtils';
import { compareVersions, getAppStoreUrl } from '#/config/appVersion';
import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { device } from '#/platform/device';
import { showDialog } from '#/platform/dialog';
import { openUrl } from '#/platform/open-url';

export function showAppUpgradeAlertIfNecessary(version: string): void {
  const { showModal } = compareVersions({ versionApp: device.appVersion, versionStore: version });
  const page = getAppStoreUrl();
  if (!showModal || !page) return;
  const { isIOS } = DeviceUtils;
  const title = isIOS ? 'NATIVE_APP_SEMVER_TITLE_IOS' : 'NATIVE_APP_SEMVER_TITLE_ANDROID';
  const message = isIOS ? 'NATIVE_APP_SEMVER_COPY_IOS' : 'NATIVE_APP_SEMVER_COPY_ANDROID';
  showDialog({
    title: TranslateManager.get(TRANSLATION_KEYS[title]),
    message: TranslateManager.get(TRANSLATION_KEYS[message]),
    buttons: [
      {
        text: TranslateManager.get(TRANSLATION_KEYS.NATIVE_ALERT_LOCATION_CHANGE_CANCEL),
        isCancel: true,
      },
      {
        text: TranslateManager.get(TRANSLATION_KEYS.NATIVE_ALERT_LOCATION_CHANGE_CONFIRM),
        onPress: () => void openUrl(page),
      },
    ],
  });
}
