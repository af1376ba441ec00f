import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

import type { DeviceInfo } from '.';
import { getInstallationId } from './installationId';

export const device: DeviceInfo = {
  osName: Platform.OS,
  appVersion: Application.nativeApplicationVersion ?? '1.0.0',
  buildNumber: Application.nativeBuildVersion ?? '1',
  packageId: Application.applicationId ?? '',
  model: Device.modelName ?? '',
  get locale() {
    return getLocales()[0]?.languageTag ?? 'es-MX';
  },
  isEmulator: !Device.isDevice,
  getUniqueId: getInstallationId,
};
