import { AppConfig, VariableNames } from '#/config/appConfig';
import { getPublishedVersion, buildAppStoreUrl } from '#/platform/app-store';
import { device } from '#/platform/device';

interface UpdateStatus {
  /** An update is on offer. */
  showModal: boolean;
  /** The app can no longer be used without it. */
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

/** The app's page in the device's store. */
export const getAppStoreUrl = (): string | undefined => buildAppStoreUrl(getAppStoreIds());

/** The installed version and the one in the store; neither when the store gives no answer. */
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

/** The first three numbers of a version. One that is missing counts as zero: "1.2" is 1.2.0. */
const parseVersion = (version = '') => {
  const parts = version.split('.');
  return [0, 1, 2].map((position) => Number.parseInt(parts[position] ?? '', 10) || 0);
};

/** A newer first or second number makes an update required; a newer third one only offers it. */
export const compareVersions = ({ versionApp, versionStore }: Versions): UpdateStatus => {
  const own = parseVersion(versionApp);
  const published = parseVersion(versionStore);
  const changed = own.findIndex((number, position) => number !== published[position]);
  const isNewer = changed >= 0 && published[changed]! > own[changed]!;
  return { showModal: isNewer, isRequired: isNewer && changed < 2 };
};
