import { Platform } from 'react-native';

import { withTimeout } from '../withTimeout';

const APP_STORE_TIMEOUT_MS = 5000;

/** The ids under which the two stores know the app. */
interface AppStoreIds {
  appleId: string;
  androidId: string;
}

/** The app's page in the device's store; a browser has none. */
export const buildAppStoreUrl = ({ appleId, androidId }: AppStoreIds): string | undefined => {
  if (Platform.OS === 'ios' && appleId) return `https://apps.apple.com/app/id${appleId}`;
  if (Platform.OS === 'android' && androidId) {
    return `https://play.google.com/store/apps/details?id=${encodeURIComponent(androidId)}`;
  }
  return undefined;
};

const fetchAppleVersion = async (appleId: string): Promise<string | undefined> => {
  const response = await fetch(`https://itunes.apple.com/lookup?id=${appleId}`);
  const { results } = (await response.json()) as { results?: { version?: string }[] };
  return results?.[0]?.version;
};

/** Google has no service for this: the version stands in the page's data. */
const fetchAndroidVersion = async (page: string): Promise<string | undefined> => {
  const response = await fetch(page);
  return /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await response.text())?.[1];
};

/** The version that the device's store offers. Rejects where there is no store or no answer. */
export const getPublishedVersion = async (ids: AppStoreIds): Promise<string> => {
  const page = buildAppStoreUrl(ids);
  if (!page) throw new Error('No app store');
  const reading =
    Platform.OS === 'ios' ? fetchAppleVersion(ids.appleId) : fetchAndroidVersion(page);
  const version = await withTimeout(reading, APP_STORE_TIMEOUT_MS);
  if (!version) throw new Error('The app store names no version');
  return version;
};
