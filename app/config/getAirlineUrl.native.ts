import Constants from 'expo-constants';

/** The local airline runs on the computer that serves the app's code. */
export const getAirlineUrl = (): string => {
  const releaseUrl = process.env.EXPO_PUBLIC_AIRLINE_URL;
  if (releaseUrl) return releaseUrl.replace(/\/+$/, '');
  const [host] = (Constants.expoConfig?.hostUri ?? 'localhost').split(':');
  return `http://${host}:4010`;
};
