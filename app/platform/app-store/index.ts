import { Platform } from 'react-native';

import { withTimeout } from '../withTimeout';

const APP_STORE_TIMEOUT_MS = 5000;

interface AppStoreIds {
  appleId: string;
  androidId: string;
}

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

/** Google Play has no API for this, so the version is read from the data in its page. */
const fetchAndroidVersion = async (pageUrl: string): Promise<string | undefined> => {
  const response = await fetch(pageUrl);
  return /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await response.text())?.[1];
};

export const getPublishedVersion = async (ids: AppStoreIds): Promise<string> => {
  const pageUrl = buildAppStoreUrl(ids);
  if (!pageUrl) throw new Error('No app store');
  const request =
    Platform.OS === 'ios' ? fetchAppleVersion(ids.appleId) : fetchAndroidVersion(pageUrl);
  const version = await withTimeout(request, APP_STORE_TIMEOUT_MS);
  if (!version) throw new Error('The app store names no version');
  return version;
};
