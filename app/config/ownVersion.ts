import { AppConfig, VariableNames } from '#/config/appConfig';
import { getPublishedVersion, getStorePage } from '#/platform/app-store';
import { device } from '#/platform/device';

interface UpdateVerdict {
  /** An update is on offer. */
  showModal: boolean;
  /** The app can no longer be used without it. */
  isRequired: boolean;
}

interface Versions {
  versionApp?: string;
  versionStore?: string;
}

const storeIds = () => ({
  appleId: AppConfig.getVariable(VariableNames.APPLE_ID),
  androidId: AppConfig.getVariable(VariableNames.ANDROID_ID),
});

/** The app's page in the device's store. */
export const getOwnStorePage = (): string | undefined => getStorePage(storeIds());

/** The installed version and the one in the store; neither when the store gives no answer. */
export const getVersions = async (): Promise<Versions> => {
  try {
    return {
      versionApp: device.appVersion,
      versionStore: await getPublishedVersion(storeIds()),
    };
  } catch {
    return {};
  }
};

const NO_UPDATE: UpdateVerdict = { showModal: false, isRequired: false };

/** A newer first or second number makes an update required; a newer third one only offers it. */
export const compareVersions = ({ versionApp, versionStore }: Versions): UpdateVerdict => {
  if (versionApp === versionStore) return NO_UPDATE;
  const own = (versionApp ?? '').split('.');
  const published = (versionStore ?? '').split('.');
  for (const position of [0, 1, 2]) {
    const current = Number.parseInt(own[position] ?? '', 10);
    const newest = Number.parseInt(published[position] ?? '', 10);
    const isLast = position === 2;
    if (newest < current) return NO_UPDATE;
    if (newest > current) return { showModal: true, isRequired: !isLast };
    if (isLast && newest !== current) return { showModal: true, isRequired: false };
  }
  return NO_UPDATE;
};
