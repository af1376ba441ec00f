import type { DeviceFacts } from '.';
import { getInstallationId } from './installationId';

export const device: DeviceFacts = {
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
