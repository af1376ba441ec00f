import Constants from 'expo-constants';

/** How web pages opened by this app see the device. */
export const getUserAgent = async (): Promise<string> =>
  (await Constants.getWebViewUserAgentAsync()) ?? '';
