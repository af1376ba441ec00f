import { Networking } from 'react-native';

declare module 'react-native' {
  export const Networking: { clearCookies(onCleared: () => void): void };
}

/** Signs the user out of all web pages that were shown in the app. */
export const clearCookies = (): void => Networking.clearCookies(() => undefined);
