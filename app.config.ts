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
// Among them are reasons for what nobody asks: Apple wants one for all that the packages could ask.
const {
  CFBundleDisplayName: name,
  NSUserTrackingUsageDescription: trackingReason,
  ...reasons
} = spanish.ios;

/** A store takes no number twice: this one is higher each minute. */
const buildNumber = Math.floor((Date.now() - Date.UTC(2026, 0, 1)) / 60_000);

const blockedPermissions = [
  'RECORD_AUDIO',
  'SYSTEM_ALERT_WINDOW',
  'WRITE_SETTINGS',
  // The app keeps pictures among the phone's photos, and looks at none of them.
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
].map((permission) => `android.permission.${permission}`);
/** The service that alone asks for the phone's advertising ID. Both stores want to know of each app that could. */
const hasAdvertising = Boolean(process.env.EXPO_PUBLIC_AD_CONVERSION_ADDRESS);
if (!hasAdvertising) blockedPermissions.push('com.google.android.gms.permission.AD_ID');

/** What the phones say in a language. Nothing is said of tracking where there is none. */
const getSystemTexts = ({
  ios: { NSUserTrackingUsageDescription, ...ios },
  android,
}: typeof spanish) => ({
  ios: { ...ios, ...(hasAdvertising && { NSUserTrackingUsageDescription }) },
  android,
});

/** The airline's site. Links to what the app has too open in a release. */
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
      // The time stands on ink while the app starts.
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
      // Later each screen chooses its colour; Apple's current tools heed no other way.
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
      // Who has all icons in one colour: Android takes the shape alone.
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
    // Spanish and English run from left to right, also on a phone that speaks Arabic.
    ['expo-localization', { supportsRTL: false }],
    // Apple's own recogniser reads documents: Google's does not build for the simulators of current Macs.
    ['expo-mlkit-ocr', { iosEngine: 'auto' }],
    // Apple's current tools build only apps that show themselves in scenes.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-secure-store',
    'expo-video',
  ],
};

/**
 * Sizes are read as the app starts. So its window keeps its size and stays upright, also on tablets and on phones that
 * unfold, where Android leaves that to an app only if it asks.
 */
const withFixedWindow: ConfigPlugin = (given) =>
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
const withAccentColor: ConfigPlugin = (given) =>
  withAndroidStyles(given, (changed) => {
    AndroidConfig.Styles.assignStylesValue(changed.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: SKY,
    });
    return changed;
  });

/** Each text that Android reads in a traveller's language needs one for all other languages. */
const withDefaultStrings: ConfigPlugin = (given) =>
  withStringsXml(given, (changed) => {
    for (const [name, text] of Object.entries(spanish.android)) {
      AndroidConfig.Strings.setStringItem([{ $: { name }, _: text }], changed.modResults);
    }
    return changed;
  });

/**
 * Once Android has ended the app, it opens it again with the link that it was opened with, days ago perhaps. Only a new
 * link is followed.
 */
const withLinksOpenedOnce: ConfigPlugin = (given) =>
  withMainActivity(given, (changed) => {
    const { modResults } = changed;
    const begin = 'super.onCreate(null)';
    const forget = 'if (savedInstanceState != null) intent?.data = null';
    const takeNew = `
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;
    modResults.contents = modResults.contents
      .replace(begin, `${forget}\n    ${begin}`)
      .replace('import android.os.Bundle', 'import android.content.Intent\n$&')
      .replace(/(class MainActivity.*\{\n)/, `$1${takeNew}`);
    return changed;
  });

export default [withFixedWindow, withAccentColor, withDefaultStrings, withLinksOpenedOnce].reduce(
  (made, change) => change(made),
  config,
);
