import Constants from 'expo-constants';

/** On a phone the local airline answers on the computer that serves the app's code. */
export const airlineAddress = (): string => {
  if (process.env.EXPO_PUBLIC_AIRLINE_URL) return process.env.EXPO_PUBLIC_AIRLINE_URL;
  const [computer] = (Constants.expoConfig?.hostUri ?? 'localhost').split(':');
  return `http://${computer}:4010`;
};
