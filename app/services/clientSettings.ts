/**
 * Credentials of this app for the airline's servers. The defaults work only with the local airline.
 * A release build gets its own from environment variables. A browser build must not contain any:
 * there, a proxy adds them.
 */
export const clientSettings = {
  appIdentifier: process.env.EXPO_PUBLIC_APP_IDENTIFIER ?? 'bm9ydmFuZS1sb2NhbA==',
  nimbraRealm: process.env.EXPO_PUBLIC_NIMBRA_REALM ?? 'http://norvane.local/api',

  grant: {
    default: process.env.EXPO_PUBLIC_GRANT_DEFAULT ?? 'ZGVmYXVsdDpsb2NhbA==',
    manage: process.env.EXPO_PUBLIC_GRANT_MANAGE ?? 'bWFuYWdlOmxvY2Fs',
    checkin: process.env.EXPO_PUBLIC_GRANT_CHECKIN ?? 'Y2hlY2tpbjpsb2NhbA==',
    airports: process.env.EXPO_PUBLIC_GRANT_AIRPORTS ?? 'YWlycG9ydHM6bG9jYWw=',
  },

  clientKeys: {
    lightLookup: process.env.EXPO_PUBLIC_KEY_LIGHT_LOOKUP ?? 'localLightLookupKey0000000000000',
    airportsRegion: process.env.EXPO_PUBLIC_KEY_AIRPORTS ?? 'localAirportsRegionKey0000000000',
    bagNotification: process.env.EXPO_PUBLIC_KEY_BAGS ?? 'localBagNotificationKey000000000',
  },

  personalization: {
    production: process.env.EXPO_PUBLIC_EVENTS_PRODUCTION ?? 'ZXZlbnRzOmxvY2Fs',
    test: process.env.EXPO_PUBLIC_EVENTS_TEST ?? 'ZXZlbnRzOmxvY2Fs',
    development: process.env.EXPO_PUBLIC_EVENTS_DEVELOPMENT ?? 'ZXZlbnRzOmxvY2Fs',
  },

  /** The push token that an iOS simulator reports: 64 hexadecimal digits. */
  simulatorDeviceToken: process.env.EXPO_PUBLIC_SIMULATOR_TOKEN ?? '0'.repeat(64),

  /**
   * URL to which installations are reported, with the "src=", "type=" and "cat=" parts of the ad
   * activity.
   */
  adConversionUrl: process.env.EXPO_PUBLIC_AD_CONVERSION_ADDRESS ?? '',
};
