import { Platform } from 'react-native';

import { AppConfig, isProduction, VariableNames } from '#/config/appConfig';
import { CyberSourceSDK } from '#/config/CyberSourceSDK';
import { startupDelays } from '#/config/startupDelays';
import { Medallia } from '#/config/Medallia';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { SalesforceDMP } from '#/config/SalesforceDMP';
import { externalServices } from '#/platform/external-services';
import { withTimeout } from '#/platform/withTimeout';

export const getSdkKey = (): string =>
  (isProduction()
    ? process.env.EXPO_PUBLIC_EXPERIMENTS_KEY
    : process.env.EXPO_PUBLIC_EXPERIMENTS_TEST_KEY) ?? '';

type KeyAndSignature = [key: string | undefined, signature: string | undefined];

const SURVEYS: Partial<Record<typeof Platform.OS, Record<'public' | 'test', KeyAndSignature>>> = {
  ios: {
    public: [process.env.EXPO_PUBLIC_RATING_IOS_KEY, process.env.EXPO_PUBLIC_RATING_IOS_SIGNATURE],
    test: [
      process.env.EXPO_PUBLIC_RATING_IOS_TEST_KEY,
      process.env.EXPO_PUBLIC_RATING_IOS_TEST_SIGNATURE,
    ],
  },
  android: {
    public: [
      process.env.EXPO_PUBLIC_RATING_ANDROID_KEY,
      process.env.EXPO_PUBLIC_RATING_ANDROID_SIGNATURE,
    ],
    test: [
      process.env.EXPO_PUBLIC_RATING_ANDROID_TEST_KEY,
      process.env.EXPO_PUBLIC_RATING_ANDROID_TEST_SIGNATURE,
    ],
  },
};

const getSurveyKeys = (): [key: string, signature: string] => {
  const [key = '', signature = ''] =
    SURVEYS[Platform.OS]?.[isProduction() ? 'public' : 'test'] ?? [];
  return [key, signature];
};

const configureFingerprinting = async () => {
  const organization = isProduction()
    ? VariableNames.CYBERSOURCE_ORG_ID_PROD
    : VariableNames.CYBERSOURCE_ORG_ID_TEST;
  await CyberSourceSDK.configure(
    AppConfig.getVariable(organization),
    AppConfig.getVariable(VariableNames.CYBERSOURCE_SERVER_URL),
  );
};

export const initExternalServices = async (): Promise<void> => {
  externalServices.experiments.createClient(getSdkKey());
  externalServices.analytics.setCollectionEnabled(true);
  externalServices.botManager.configure();
  configureFingerprinting().catch(() => undefined);
  SalesforceDMP.setupTracker(AppConfig.getVariable(VariableNames.SALESFORCE_DMP)).catch(
    (error: unknown) => recordNonFatalError('SalesforceDMP setupTracker', error),
  );
  const registration = externalServices.ratingSurvey.register(...getSurveyKeys());
  Medallia.initialize();
  await withTimeout(registration, startupDelays.surveyRegistration).catch(() => undefined);
};
