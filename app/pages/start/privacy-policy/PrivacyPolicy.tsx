import { useDeferredValue, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Markdown, { type MarkdownNode } from '#/components/content/markdown/Markdown';
import { AgreementCheckbox } from '#/components/form/AgreementCheckbox';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import { warmUpParser } from '#/platform/markdown';
import { getLegalPage } from '#/services/website/legalPage';
import { openPrivacyPolicy } from '#/store/appActions';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { type AcceptPrivacyPolicyProps, useAcceptPrivacyPolicy } from './useAcceptPrivacyPolicy';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PRIVACY_POLICY: {
      /**
       * True if the selection of the market has opened this screen, over the onboarding if there is
       * one.
       */
      isModal?: boolean;
      /** True if this screen was opened from the tabs. */
      tabBasedAppStarted?: boolean;
      onComplete?: (page?: string) => void;
      setPrivacyPolicyModal?: () => void;
    };
  }
}

interface Props extends AcceptPrivacyPolicyProps {
  storefront: string;
}

const promptForUpdate = (): AppThunk => (_dispatch, getState) => {
  const { kx, updateVersionsApp } = getState();
  void NavigationService.showModal({
    screen: ScreenNames.FORCE_UPDATE,
    topBarVisible: false,
    passProps: {
      newVersion: kx.user.newVersionApp,
      required: kx.user.isRequired,
      updateVersionsApp,
    },
  });
};

// This module is loaded before the user opens the page, so the parser is ready by then.
warmUpParser();

const getFirstParagraphs = (notice: string): string =>
  notice.split('\n\n').slice(0, 8).join('\n\n');

const Heading = ({ depth = 1, children }: MarkdownNode) => (
  <Text
    variant={depth === 1 ? 'heading' : 'title'}
    level={depth === 1 ? 2 : 3}
    style={styles.heading}
  >
    {children}
  </Text>
);

const PrivacyPolicy = (props: Props) => {
  const { dispatch, storefront } = props;
  const t = useTranslations();
  const market = useConfig();
  const insets = useSafeAreaInsets();
  const [hasPrivacy, setHasPrivacy] = useState(false);
  const [hasTerms, setHasTerms] = useState(false);
  const accept = useAcceptPrivacyPolicy(props);
  const notice = t(
    storefront === 'us'
      ? 'NATIVE_PRIVACY_POLICY_DESCRIPTION_USA'
      : 'NATIVE_PRIVACY_POLICY_DESCRIPTION_MEX_EUR',
  );
  const visibleNotice = useDeferredValue(notice, getFirstParagraphs(notice));
  useTrackScreenView('privacyPolicy');

  useEffect(() => {
    dispatch(openPrivacyPolicy(true));
    return () => void dispatch(openPrivacyPolicy(false));
  }, [dispatch]);

  const hasUpdate = useSelector(({ kx }: RootState) => kx.user.showModal);
  useEffect(() => {
    if (hasUpdate) dispatch(promptForUpdate());
  }, [dispatch, hasUpdate]);

  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <View style={styles.header}>
        <Text level={2} variant="heading">
          {t('NATIVE_PRIVACY_POLICY_TITLE')}
        </Text>
      </View>
      <ScrollView contentContainerStyle={styles.notice}>
        <Markdown {...noticeMarkdownOptions}>{visibleNotice}</Markdown>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: 16 + insets.bottom }]}>
        <AgreementCheckbox
          text={t('NATIVE_PRIVACY_POLICY_ACCEPT_TITLE')}
          isAccepted={hasPrivacy}
          onPress={() => setHasPrivacy(!hasPrivacy)}
        />
        <AgreementCheckbox
          text={t('NATIVE_TERMS_AND_CONDITIONS_ACCEPT_TITLE', { uri: getLegalPage(market) })}
          isAccepted={hasTerms}
          onPress={() => setHasTerms(!hasTerms)}
        />
        <ButtonGeneral
          size="big"
          disabled={!hasPrivacy || !hasTerms}
          onPress={accept}
          style={styles.button}
        >
          {t('NATIVE_BUTTON_ACCEPT')}
        </ButtonGeneral>
      </View>
    </View>
  );
};

PrivacyPolicy.options = {
  topBar: { visible: false },
  statusBar: { backgroundColor: colors.TRANSPARENT, drawBehind: true, style: 'dark' },
} as const;

export default PrivacyPolicy;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    minHeight: metrics.scale(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  notice: { paddingVertical: 20, paddingHorizontal: 16 },
  heading: { paddingTop: 10 },
  text: { color: colors.GREY },
  footer: {
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
  button: { marginTop: 8 },
});

const noticeMarkdownOptions = {
  styles: { paragraph: styles.text, listItem: styles.text },
  rules: { heading: Heading },
};
