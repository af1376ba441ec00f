export interface DeviceInfo {
  osName: string;
  appVersion: string;
  buildNumber: string;
  /** Bundle identifier or package name; empty in browsers. */
  packageId: string;
  model: string;
  locale: string;
  isEmulator: boolean;
  getUniqueId(): Promise<string>;
}

export { device } from './device';
