import { AppConfig, VariableNames } from '#/config/appConfig';
import { getPublishedVersion, buildAppStoreUrl } from '#/platform/app-store';
import { device } from '#/platform/device';

interface UpdateStatus {
  showModal: boolean;
  isRequired: boolean;
}

interface Versions {
  versionApp?: string;
  versionStore?: string;
}

const getAppStoreIds = () => ({
  appleId: AppConfig.getVariable(VariableNames.APPLE_ID),
  androidId: AppConfig.getVariable(VariableNames.ANDROID_ID),
});

export const getAppStoreUrl = (): string | undefined => buildAppStoreUrl(getAppStoreIds());

export const getVersions = async (): Promise<Versions> => {
  try {
    return {
      versionApp: device.appVersion,
      versionStore: await getPublishedVersion(getAppStoreIds()),
    };
  } catch {
    return {};
  }
};

const parseVersion = (version = '') => {
  const parts = version.split('.');
  return [0, 1, 2].map((position) => Number.parseInt(parts[position] ?? '', 10) || 0);
};

/**
 * The update is required if the first or second number is higher, and optional if only the third
 * is.
 */
export const compareVersions = ({ versionApp, versionStore }: Versions): UpdateStatus => {
  const installed = parseVersion(versionApp);
  const published = parseVersion(versionStore);
  const changedIndex = installed.findIndex((number, position) => number !== published[position]);
  const isNewer = changedIndex >= 0 && published[changedIndex]! > installed[changedIndex]!;
  return { showModal: isNewer, isRequired: isNewer && changedIndex < 2 };
};
