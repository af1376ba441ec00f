import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
} from 'expo/config-plugins';

import spanish from './app/static/permissions/es.json';

const INK = '#0C1F3F';
const SKY = '#0B6BBF';
const icons = './app/static/app-icon';
// Among them are reasons for what nobody asks: Apple wants one for all that the packages could ask.
const { CFBundleDisplayName: name, ...reasons } = spanish.ios;

/** From this `npx expo prebuild` makes the projects of both phones. */
const config: ExpoConfig = {
  name,
  primaryColor: SKY,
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
    [
      'expo-location',
      {
        locationWhenInUsePermission: reasons.NSLocationWhenInUseUsageDescription,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    ['expo-notifications', { icon: `${icons}/android-notification.png`, color: SKY }],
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

/**
 * Sizes are read as the app starts. So its window keeps its size and stays upright, also on tablets and on phones that
 * unfold, where Android leaves that to an app only if it asks.
 */
const keepWindow: ConfigPlugin = (given) =>
  withAndroidManifest(given, (changed) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults);
    const asking = {
      'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
      'android:value': 'true',
    };
    application.$['android:resizeableActivity'] = 'false';
    Object.assign(application, { property: [{ $: asking }] });
    return changed;
  });

/** Android's dialogs, and the cursor and marks in its fields, would be green. */
const paintSystem: ConfigPlugin = (given) =>
  withAndroidStyles(given, (changed) => {
    AndroidConfig.Styles.assignStylesValue(changed.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: SKY,
    });
    return changed;
  });

export default paintSystem(keepWindow(config));
