import { Networking } from 'react-native';

declare module 'react-native' {
  /** React Native's types lack it. */
  export const Networking: { clearCookies(onCleared: () => void): void };
}

/** Signs out of all web pages that were shown inside the app. */
export const clearCookies = (): void => Networking.clearCookies(() => undefined);
