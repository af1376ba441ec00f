import { settings } from './settings';

export const EnvironmentNames = {
  RELEASE: 'release',
  WWW: 'www',
  RC: 'rc',
  UAT: 'uat',
  INT: 'int',
  QA: 'qa',
  BETA: 'beta',
  MEX: 'mex',
  DEVELOPMENT: 'development',
  LAX: 'lax',
  NRT: 'nrt',
  CUN: 'cun',
} as const;
export type EnvironmentName = (typeof EnvironmentNames)[keyof typeof EnvironmentNames];

export const URLNames = {
  BASE_URL: 'base-url',
  API_URL: 'api-url',
  CMS_URL: 'cms-url',
  BENEFITS_CMS_URL: 'benefits-cms-url',
  BENEFITS_CMS_URL_V2: 'benefits-cms-url-v2',
  UPSELL_BENEFITS_URL: 'upsell-benefits-url',
  STOREFRONT_CMS_URL: 'storefront-cms-url',
  MEMBER_SITE_URL: 'member-site-url',
  GEOCODING_URL: 'geocoding-url',
} as const;
export type URLName = (typeof URLNames)[keyof typeof URLNames];

export const VariableNames = {
  API: 'api',
  AVAILABLE_STOREFRONTS: 'available-storefronts',
  SALESFORCE_DMP: 'salesforce-dmp',
  APPLE_ID: 'apple-id',
  ANDROID_ID: 'android-id',
  GEOCODING_KEY: 'geocoding-key',
  SIGN_UP_GA: 'sign-up-ga',
  CYBERSOURCE_ORG_ID_TEST: 'cybersource-org-id-test',
  CYBERSOURCE_ORG_ID_PROD: 'cybersource-org-id-prod',
  CYBERSOURCE_SERVER_URL: 'cybersource-server-url',
  CYBERSOURCE_MERCHANT_ID_URL: 'cybersource-merchant-id',
  ATTESTATION_KEY: 'attestation-key',
} as const;
type VariableName = (typeof VariableNames)[keyof typeof VariableNames];

type AvailableStorefronts = Readonly<Record<string, readonly string[]>>;

export type Variables = Record<Exclude<VariableName, 'available-storefronts'>, string> & {
  'available-storefronts': AvailableStorefronts;
};

export const BaseUrlByEnvironment = {
  WWW: 'https://www.norvane.example',
  RC: 'https://rc.norvane-test.example',
  UAT: 'https://uat.norvane-test.example',
  INT: 'https://int.norvane-test.example',
  QA: 'https://qa.norvane-lab.example',
  BETA: 'https://beta.norvane.example',
  MEX: 'https://mex.norvane-lab.example',
  LAX: 'https://lax.norvane-lab.example',
  NRT: 'https://nrt.norvane-lab.example',
  CUN: 'https://cun.norvane-lab.example',
} as const;

export const AppConfig = {
  getURL: (name: URLName): string => settings.urls[name],
  getVariable: <Name extends VariableName>(name: Name): Variables[Name] => settings.variables[name],
  getEnvironment: (): EnvironmentName => settings.environment,
};

const RECOGNIZED_ENVIRONMENTS = ['WWW', 'RC', 'UAT', 'INT', 'BETA', 'LAX', 'NRT', 'CUN'] as const;

/**
 * Returns the environment whose website the app uses, or QA for an unknown one.
 * `AppConfig.getEnvironment` returns the name of the build instead.
 */
export const getCurrentEnvironment = (): EnvironmentName => {
  const url = AppConfig.getURL(URLNames.BASE_URL);
  return EnvironmentNames[
    RECOGNIZED_ENVIRONMENTS.find((name) => BaseUrlByEnvironment[name] === url) ?? 'QA'
  ];
};

export const isProduction = (): boolean => {
  const environment: string = getCurrentEnvironment();
  return ['www', 'rc', 'beta'].includes(environment);
};

export const STORE_CREATION_FAILED =
  'Sorry, something went terribly wrong, please reinstall your app.';
