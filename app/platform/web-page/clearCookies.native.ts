/*
 * Clears React Native's cookies without telling the caller when it is done.
 */
import { Networking } from 'react-native';

declare module 'react-native' {
  export const Networking: { clearCookies(onCleared: () => void): void };
}

export const clearCookies = (): void => Networking.clearCookies(() => undefined);
