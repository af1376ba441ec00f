import { Linking } from 'react-native';

/** The link that opened the app, if one did. */
export const getFirstLink = (): Promise<string | null> => Linking.getInitialURL().catch(() => null);

/** Hears of links that are followed while the app runs. */
export const onLink = (follow: (url: string) => void): void => {
  Linking.addEventListener('url', ({ url }) => follow(url));
};
