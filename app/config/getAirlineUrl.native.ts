import Constants from 'expo-constants';

/** On a phone the local airline answers on the computer that serves the app's code. */
export const getAirlineUrl = (): string => {
  const release = process.env.EXPO_PUBLIC_AIRLINE_URL;
  if (release) return release.replace(/\/+$/, '');
  const [computer] = (Constants.expoConfig?.hostUri ?? 'localhost').split(':');
  return `http://${computer}:4010`;
};
