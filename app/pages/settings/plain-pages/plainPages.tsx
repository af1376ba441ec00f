import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_FF_BENEFITS: NoProps;
    SUBMENU_CONTACT_INFORMATION: NoProps;
    SUBMENU_FEEDBACK: NoProps;
    SUBMENU_LEGAL: NoProps;
    SUBMENU_PRIVACY_POLICY: NoProps;
    SUBMENU_TERMS_CONDITIONS: NoProps;
    SUBMENU_TUTORIAL: NoProps;
  }
}

const createPlainPage = (titleKey: TranslationKey, ...lines: string[]) => {
  const PlainPage = () => (
    <Page background="white">
      {lines.map((line) => (
        <Text key={line} variant="lead">
          {line}
        </Text>
      ))}
    </Page>
  );
  PlainPage.navigatorOptions = {
    get title() {
      return TranslateManager.get(titleKey);
    },
  };
  return PlainPage;
};

/* Placeholder pages with a title, but without real content. Nothing in the app opens them. */
export const Feedback = createPlainPage('NATIVE_PAGETITLE_SUBMENU_LEGAL', 'Feedback');
export const Legal = createPlainPage('NATIVE_PAGETITLE_SUBMENU_LEGAL', 'Legal');
export const PrivacyPolicy = createPlainPage(
  'NATIVE_PAGETITLE_SUBMENU_PRIVACY_POLICY',
  'PrivacyPolicy',
);
export const TermsConditions = createPlainPage(
  'NATIVE_PAGETITLE_SUBMENU_TERMS_CONDITIONS',
  'Lorum ipsum',
);
export const Tutorial = createPlainPage('NATIVE_PAGETITLE_SUBMENU_TUTORIAL', 'Tutorial');
export const ContactInformation = createPlainPage(
  'NATIVE_PAGETITLE_SUBMENU_CONTACT',
  'ContactInformation',
  'US',
  'Mexico',
  'Argentina',
);
export const FfBenefits = createPlainPage(
  'NATIVE_PAGETITLE_SETTINGS_PASSENGER_DETAILS_FF_BENEFITS',
  'FF TIER',
  'FF Number',
  'FF Benefits',
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore.',
);
