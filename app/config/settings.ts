/*
 * Gathers the environment name, the service addresses and the app's variables in one object. The
 * name and the variables are computed once, when the module loads, while the addresses are built
 * anew at each read of `urls`. They all begin with the host that getAirlineUrl returns, so a
 * change of host moves every service together.
 */
import type { EnvironmentName, URLName, Variables } from './appConfig';
import { getAirlineUrl } from './getAirlineUrl';

interface Settings {
  environment: EnvironmentName;
  urls: Readonly<Record<URLName, string>>;
  variables: Readonly<Variables>;
}

/**
 * Both conditions must hold: without an airline URL even a build with `__DEV__` off counts as
 * development. A name in EXPO_PUBLIC_ENVIRONMENT takes precedence over this result.
 */
const isRelease = !__DEV__ && Boolean(process.env.EXPO_PUBLIC_AIRLINE_URL);

export const settings: Settings = {
  environment: (process.env.EXPO_PUBLIC_ENVIRONMENT ??
    (isRelease ? 'release' : 'development')) as EnvironmentName,
  /** A getter, because tests start their airline after this module has loaded. */
  get urls() {
    // Asked once per read, so that all addresses of one result share a host. Code that keeps the
    // result also keeps its host.
    const host = getAirlineUrl();
    return {
      'base-url': host,
      'api-url': `${host}/api`,
      'cms-url': `${host}/cms/api/v1`,
      'benefits-cms-url': `${host}/benefits/api/v1`,
      'benefits-cms-url-v2': `${host}/benefits/api/v2`,
      'upsell-benefits-url': `${host}/upsell/api/v1`,
      'storefront-cms-url': `${host}/cms/api/v1`,
      'member-site-url': host,
      'geocoding-url': `${host}/geocoding/api/v1`,
    };
  },
  variables: {
    'available-storefronts': {
      mx: ['es', 'en'],
      us: ['en', 'es'],
      eu: ['en', 'es'],
      gt: ['es', 'en'],
      cr: ['es', 'en'],
      pe: ['es', 'en'],
      ec: ['es', 'en'],
      cl: ['es', 'en'],
      do: ['es', 'en'],
      hn: ['es', 'en'],
      pa: ['es', 'en'],
      ni: ['es', 'en'],
      sv: ['es', 'en'],
    },
    api: '',
    'apple-id': process.env.EXPO_PUBLIC_APPLE_ID ?? '',
    'android-id': process.env.EXPO_PUBLIC_ANDROID_ID ?? '',
    'sign-up-ga': process.env.EXPO_PUBLIC_SIGN_UP_GA ?? '',
    'geocoding-key': process.env.EXPO_PUBLIC_GEOCODING_KEY ?? '',
    'salesforce-dmp': process.env.EXPO_PUBLIC_DMP_ID ?? '',
    'cybersource-org-id-test': process.env.EXPO_PUBLIC_FINGERPRINT_TEST_ORG ?? '',
    'cybersource-org-id-prod': process.env.EXPO_PUBLIC_FINGERPRINT_ORG ?? '',
    'cybersource-server-url': process.env.EXPO_PUBLIC_FINGERPRINT_SERVER ?? '',
    'cybersource-merchant-id': process.env.EXPO_PUBLIC_FINGERPRINT_MERCHANT ?? '',
    'attestation-key':
      process.env.EXPO_PUBLIC_ATTESTATION_KEY ?? '00000000-0000-0000-0000-000000000000',
  },
};
