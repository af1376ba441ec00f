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

/** The first three numbers of a version. One that is missing counts as zero: "1.2" is 1.2.0. */
const readNumbers = (version = '') => {
  const parts = version.split('.');
  return [0, 1, 2].map((position) => Number.parseInt(parts[position] ?? '', 10) || 0);
};

/** A newer first or second number makes an update required; a newer third one only offers it. */
export const compareVersions = ({ versionApp, versionStore }: Versions): UpdateVerdict => {
  const own = readNumbers(versionApp);
  const published = readNumbers(versionStore);
  const changed = own.findIndex((number, position) => number !== published[position]);
  const isNewer = changed >= 0 && published[changed]! > own[changed]!;
  return { showModal: isNewer, isRequired: isNewer && changed < 2 };
};
