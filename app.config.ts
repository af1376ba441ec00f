import type { ExpoConfig } from 'expo/config';

import spanish from './app/static/permissions/es.json';

const INK = '#0C1F3F';
const icons = './app/static/app-icon';
const { CFBundleDisplayName: name, ...reasons } = spanish.ios;

/** From this `npx expo prebuild` makes the projects of both phones. */
const config: ExpoConfig = {
  name,
  slug: 'norvane',
  scheme: 'norvane',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: `${icons}/icon.png`,
  locales: { es: './app/static/permissions/es.json', en: './app/static/permissions/en.json' },
  ios: {
    bundleIdentifier: 'example.norvane.app',
    supportsTablet: false,
    infoPlist: {
      ...reasons,
      CFBundleAllowMixedLocalizations: true,
      CFBundleDevelopmentRegion: 'es',
      ITSAppUsesNonExemptEncryption: false,
    },
  },
  android: {
    package: 'example.norvane.app',
    blockedPermissions: ['RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW', 'WRITE_SETTINGS'].map(
      (permission) => `android.permission.${permission}`,
    ),
    adaptiveIcon: { foregroundImage: `${icons}/android-foreground.png`, backgroundColor: INK },
  },
  web: { bundler: 'metro', output: 'single', favicon: `${icons}/favicon.png` },
  plugins: [
    ['expo-splash-screen', { image: `${icons}/splash.png`, imageWidth: 140, backgroundColor: INK }],
    [
      'expo-camera',
      { cameraPermission: reasons.NSCameraUsageDescription, microphonePermission: false },
    ],
    ['expo-location', { locationWhenInUsePermission: reasons.NSLocationWhenInUseUsageDescription }],
    ['expo-notifications', { icon: `${icons}/android-notification.png`, color: '#0B6BBF' }],
    [
      'expo-tracking-transparency',
      { userTrackingPermission: reasons.NSUserTrackingUsageDescription },
    ],
    'expo-font',
    // Spanish and English run from left to right, also on a phone that speaks Arabic.
    ['expo-localization', { supportsRTL: false }],
    'expo-secure-store',
    'expo-video',
  ],
};

export default config;
