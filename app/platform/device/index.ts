export interface DeviceInfo {
  /** "ios", "android" or "web". */
  osName: string;
  appVersion: string;
  buildNumber: string;
  /** What the stores know the app by; empty in browsers. */
  packageId: string;
  model: string;
  /** Language and region, for example "es-MX". */
  locale: string;
  isEmulator: boolean;
  /** Stays the same for this installation. */
  getUniqueId(): Promise<string>;
}

export { device } from './device';
