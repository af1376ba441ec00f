import Constants from 'expo-constants';

/** Returns the user agent of web pages that are opened in the app. */
export const getUserAgent = async (): Promise<string> =>
  (await Constants.getWebViewUserAgentAsync()) ?? '';
