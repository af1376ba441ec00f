import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withMainActivity,
  withAndroidManifest,
  withAndroidStyles,
  withStringsXml,
} from 'expo/config-plugins';

import sitePages from './app/config/sitePages.json';
import english from './app/static/permissions/en.json';
import spanish from './app/static/permissions/es.json';

const INK = '#0C1F3F';
const SKY = '#0B6BBF';
const icons = './app/static/app-icon';
// Apple requires a reason for every permission that one of the packages could request, even if the
// app never does.
const {
  CFBundleDisplayName: name,
  NSUserTrackingUsageDescription: trackingReason,
  ...reasons
} = spanish.ios;

/** App stores reject a build number that was used before. This one rises every minute. */
const buildNumber = Math.floor((Date.now() - Date.UTC(2026, 0, 1)) / 60_000);

const blockedPermissions = [
  'RECORD_AUDIO',
  'SYSTEM_ALERT_WINDOW',
  'WRITE_SETTINGS',
  // The app saves images to the phone's photos, and never reads them.
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
].map((permission) => `android.permission.${permission}`);
/**
 * True if the app has the only service that uses the phone's advertising ID. Both app stores ask
 * whether an app can read it.
 */
const hasAdvertising = Boolean(process.env.EXPO_PUBLIC_AD_CONVERSION_ADDRESS);
if (!hasAdvertising) blockedPermissions.push('com.google.android.gms.permission.AD_ID');

/**
 * Returns the texts that the system shows in one language. Without the advertising service, the app
 * gives no reason for tracking.
 */
const getSystemTexts = ({
  ios: { NSUserTrackingUsageDescription, ...ios },
  android,
}: typeof spanish) => ({
  ios: { ...ios, ...(hasAdvertising && { NSUserTrackingUsageDescription }) },
  android,
});

/**
 * Host of the airline's web site. In a release, links to pages that the app has, too, open the app.
 */
const site = process.env.EXPO_PUBLIC_AIRLINE_URL?.match(/^https:\/\/([^/:]+)/)?.[1];
const { booking, ...otherPages } = sitePages;
const siteLinks = {
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: [{ pathPrefix: booking }, ...Object.values(otherPages).map((path) => ({ path }))].map(
    (page) => ({ scheme: 'https', host: site, ...page }),
  ),
};

/** `npx expo prebuild` creates the native projects from this. */
const config: ExpoConfig = {
  name,
  primaryColor: SKY,
  slug: 'norvane',
  scheme: 'norvane',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: `${icons}/icon.png`,
  locales: { es: getSystemTexts(spanish), en: getSystemTexts(english) },
  ios: {
    bundleIdentifier: 'example.norvane.app',
    buildNumber: String(buildNumber),
    supportsTablet: false,
    associatedDomains: site ? [`applinks:${site}`] : undefined,
    infoPlist: {
      ...reasons,
      CFBundleAllowMixedLocalizations: true,
      CFBundleDevelopmentRegion: 'es',
      ITSAppUsesNonExemptEncryption: false,
      // While the app starts, the status bar is on a dark background.
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
      // Later, each screen sets the color of its status bar. Apple's current tools support only
      // this way.
      UIViewControllerBasedStatusBarAppearance: true,
    },
  },
  android: {
    package: 'example.norvane.app',
    versionCode: buildNumber,
    blockedPermissions,
    intentFilters: site ? [siteLinks] : undefined,
    adaptiveIcon: {
      foregroundImage: `${icons}/android-foreground.png`,
      // Android uses only the shape, for users who show all icons in one color.
      monochromeImage: `${icons}/android-foreground.png`,
      backgroundColor: INK,
    },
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
    ['expo-tracking-transparency', { userTrackingPermission: hasAdvertising && trackingReason }],
    ['expo-font', { fonts: ['./app/static/fonts'] }],
    // Spanish and English are written from left to right, even if the phone's language is Arabic.
    ['expo-localization', { supportsRTL: false }],
    // Apple's own text recognition. Google's does not build for the simulators of current Macs.
    ['expo-mlkit-ocr', { iosEngine: 'auto' }],
    // Apple's current tools build only apps that support scenes.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-secure-store',
    'expo-video',
  ],
};

/**
 * The app reads its sizes only at startup. So its window keeps its size and stays upright. On
 * tablets and foldable phones, Android allows that only with this property.
 */
const withFixedWindow: ConfigPlugin = (expoConfig) =>
  withAndroidManifest(expoConfig, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const property = {
      'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
      'android:value': 'true',
    };
    application.$['android:resizeableActivity'] = 'false';
    Object.assign(application, { property: [{ $: property }] });
    return manifest;
  });

/** Without this, Android's dialogs and the cursor in its text fields are green. */
const withAccentColor: ConfigPlugin = (expoConfig) =>
  withAndroidStyles(expoConfig, (styles) => {
    AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: SKY,
    });
    return styles;
  });

/** Android requires a default for each text that has translations. */
const withDefaultStrings: ConfigPlugin = (expoConfig) =>
  withStringsXml(expoConfig, (strings) => {
    for (const [name, text] of Object.entries(spanish.android)) {
      AndroidConfig.Strings.setStringItem([{ $: { name }, _: text }], strings.modResults);
    }
    return strings;
  });

/**
 * When Android restarts the app after it has ended it, it delivers the last link again, perhaps
 * after days. The app must follow only new links.
 */
const withLinksOpenedOnce: ConfigPlugin = (expoConfig) =>
  withMainActivity(expoConfig, (activity) => {
    const { modResults } = activity;
    const onCreate = 'super.onCreate(null)';
    const clearOldLink = 'if (savedInstanceState != null) intent?.data = null';
    const onNewIntent = `
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;
    modResults.contents = modResults.contents
      .replace(onCreate, `${clearOldLink}\n    ${onCreate}`)
      .replace('import android.os.Bundle', 'import android.content.Intent\n$&')
      .replace(/(class MainActivity.*\{\n)/, `$1${onNewIntent}`);
    return activity;
  });

export default [withFixedWindow, withAccentColor, withDefaultStrings, withLinksOpenedOnce].reduce(
  (result, plugin) => plugin(result),
  config,
);
