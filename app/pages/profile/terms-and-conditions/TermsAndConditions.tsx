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
import { signOutLocally } from '#/store/signOut';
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

  /** Nobody stays signed in who has not agreed to the terms. They have not asked to leave, so their trips stay. */
  const leaveSignedOut = async (tab: number) => {
    dispatch(signOutLocally('inUse'));
    await showMainRoot(tab);
  };

  const agree = async () => {
    const outcome = await dispatch(giveConsents());
    if (outcome === 'accepted') {
      // After a sign-in this page stands alone, and else over what the member was doing.
      if (Navigation.canCloseScreen(componentId)) await Navigation.closeScreen(componentId);
      else await showMainRoot(TabIndex.HOME);
    }
    if (outcome === 'refused') await leaveSignedOut(TabIndex.HOME);
    if (outcome === 'unreachable') void showNoInternetMessage();
    if (outcome === 'failed') setHasFailed(true);
  };
  return {
    agree,
    close: () => leaveSignedOut(TabIndex.PROFILE),
    failure: hasFailed
      ? {
          title: t('NATIVE_LOGIN_ERROR_TITLE'),
          text: t('NATIVE_LOGIN_ERROR_MESSAGE'),
        }
      : undefined,
    dismissError: () => setHasFailed(false),
  };
};

/** Asks a member to agree to new terms and to the privacy notice, before anything else. */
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

  // The page has a head of its own, whatever its opener asks for.
  const { componentId } = props;
  useLayoutEffect(
    () => Navigation.mergeOptions(componentId, { topBar: { visible: false } }),
    [componentId],
  );

  const [isBusy, end] = useAsyncCallback((ending: () => Promise<void>) => ending());
  const endBy = (ending: () => Promise<void>) => async () => {
    if (!isBusy) await end(ending);
  };

  usePreventDismiss('due');
  // Back from a start's question is the cross; alone on the screen the page lets Back leave the app.
  useBackPress(() => {
    if (!Navigation.canCloseScreen(componentId)) return false;
    void endBy(close)();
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
          onPress={endBy(close)}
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
          onPress={endBy(agree)}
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
