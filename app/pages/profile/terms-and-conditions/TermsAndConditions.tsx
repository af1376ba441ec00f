import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { RewardsLogo } from '#/components/account/RewardsLogo';
import { TryAgainOverlay } from '#/components/account/sign-in/TryAgainOverlay';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { AgreementCheckbox } from '#/components/form/AgreementCheckbox';
import { TextCombineStrong } from '#/components/layout/TextCombineStrong';
import { Text, useTranslations } from '#/components/text';
import { showMainRoot } from '#/config/showMainRoot';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { TabIndex } from '#/config/tabs';
import { colors, fonts, metrics } from '#/config/theme';
import { Navigation, useBackPress, usePreventDismiss } from '#/platform/navigation';
import { getLegalPage } from '#/services/website/legalPage';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { signOutLocally } from '#/store/profile/signOut';
import { useConfig } from '#/store/storeHooks';

import { giveConsents } from './giveConsents';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    TERMS_AND_CONTITIONS: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
}

const useConsentActions = ({ componentId, dispatch }: Props) => {
  const t = useTranslations();
  const [hasFailed, setHasFailed] = useState(false);

  /**
   * A member who has not agreed to the terms cannot stay signed in. Their trips stay on the device,
   * because they did not ask to sign out.
   */
  const signOutAndReset = async (tab: number) => {
    dispatch(signOutLocally('expiredInUse'));
    await showMainRoot(tab);
  };

  const agree = async () => {
    const result = await dispatch(giveConsents());
    if (result === 'accepted') {
      // After a sign-in, this page is the only screen. At other times, it covers the screen that
      // the member was using.
      if (Navigation.canCloseScreen(componentId)) await Navigation.closeScreen(componentId);
      else await showMainRoot(TabIndex.HOME);
    }
    if (result === 'refused') await signOutAndReset(TabIndex.HOME);
    if (result === 'unreachable') void showNoInternetMessage();
    if (result === 'failed') setHasFailed(true);
  };
  return {
    agree,
    close: () => signOutAndReset(TabIndex.PROFILE),
    failure: hasFailed
      ? {
          title: t('NATIVE_LOGIN_ERROR_TITLE'),
          text: t('NATIVE_LOGIN_ERROR_MESSAGE'),
        }
      : undefined,
    dismissError: () => setHasFailed(false),
  };
};

const TermsAndConditions = (props: Props) => {
  const t = useTranslations();
  const insets = useSafeAreaInsets();
  const firstName = useSelector(
    ({ profile }: RootState) => profile.profileData.userProfile?.passengerData.firstName ?? '',
  );
  const [hasTerms, setHasTerms] = useState(false);
  const [hasPrivacy, setHasPrivacy] = useState(false);
  const link = getLegalPage(useConfig());
  const { agree, close, failure, dismissError } = useConsentActions(props);

  const { componentId } = props;
  useLayoutEffect(
    () => Navigation.mergeOptions(componentId, { topBar: { visible: false } }),
    [componentId],
  );

  const [isBusy, run] = useAsyncCallback((action: () => Promise<void>) => action());
  const runOnce = (action: () => Promise<void>) => async () => {
    if (!isBusy) await run(action);
  };

  usePreventDismiss('response-required');
  // Back works like the close button. If the page is the only screen, Back leaves the app.
  useBackPress(() => {
    if (!Navigation.canCloseScreen(componentId)) return false;
    void runOnce(close)();
    return true;
  });

  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <View style={styles.header}>
        <Text level={2} variant="title" style={styles.title}>
          {t('NATIVE_PROFILE_UPDATE_TYC_TITLE')}
        </Text>
        <ButtonIcon
          icon="CROSS"
          color="BLACK"
          fontSize={20}
          lineHeight={20}
          onPress={runOnce(close)}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <RewardsLogo />
        <TextCombineStrong
          keyCopy={t('NATIVE_PROFILE_UPDATE_TYC_SUBTITLE', {
            varOneText: firstName,
          })}
          styleTextSubTitle={styles.subtitle}
        />
        <TextCombineStrong keyCopy={t('NATIVE_PROFILE_UPDATE_TYC_TEXT')} />
        <View>
          <AgreementCheckbox
            text={t('NATIVE_PROFILE_UPDATE_TYC_OPTION', { link })}
            isAccepted={hasTerms}
            onPress={() => setHasTerms(!hasTerms)}
          />
          <AgreementCheckbox
            text={t('NATIVE_PROFILE_UPDATE_ADP_OPTION', { link })}
            isAccepted={hasPrivacy}
            onPress={() => setHasPrivacy(!hasPrivacy)}
          />
        </View>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: 16 + insets.bottom }]}>
        <ButtonGeneral
          size="big"
          disabled={!hasTerms || !hasPrivacy}
          isLoading={isBusy}
          requireInternet
          onPress={runOnce(agree)}
        >
          {t('NATIVE_PROFILE_UPDATE_TYC_ACCEPT')}
        </ButtonGeneral>
      </View>
      <TryAgainOverlay failure={failure} onClose={dismissError} />
    </View>
  );
};

TermsAndConditions.navigatorStyle = {
  navBarHidden: true,
  statusBarColor: colors.TRANSPARENT,
  statusBarStyle: 'dark',
} as const;

export default TermsAndConditions;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  title: { flex: 1 },
  content: { padding: 16, gap: 16 },
  subtitle: {
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontXLarge,
    lineHeight: metrics.getScaledRoundedValue(32),
  },
  footer: { paddingHorizontal: 16, paddingTop: 12 },
});
