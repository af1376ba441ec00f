import type { DeviceInfo } from '.';
import { getInstallationId } from './installationId';

export const device: DeviceInfo = {
  osName: 'web',
  appVersion: process.env.EXPO_PUBLIC_APP_VERSION ?? '1.0.0',
  buildNumber: '1',
  packageId: '',
  model: 'Browser',
  get locale() {
    return navigator.language || 'es-MX';
  },
  isEmulator: false,
  getUniqueId: getInstallationId,
};
