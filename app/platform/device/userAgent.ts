import Constants from 'expo-constants';

export const getUserAgent = async (): Promise<string> =>
  (await Constants.getWebViewUserAgentAsync()) ?? '';
