import type { ReactNode } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { RewardsLogo } from '#/components/account/RewardsLogo';
import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { colors } from '#/config/theme';
import { formatLongDate } from '#/models/forms/dateText';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { useVisibleEffect } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshProfile } from '#/store/profile/renewSession';
import { getMember } from '#/store/sessionSelectors';

import { signOutAndResetTabs } from './signOutAndResetTabs';
import { openMemberSite } from './openMemberSite';
import { EmailVerificationCard } from './EmailVerificationCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_MY_PROFILE_INFORMATION: NoProps;
  }
}

const MASKED_PASSWORD = '********';

interface FieldProps {
  label: string;
  value: string;
  badge?: ReactNode;
  note?: string;
}

const Field = ({ label, value, badge, note }: FieldProps) => (
  <View style={styles.field}>
    <View style={styles.label}>
      <Text variant="caption" tone="secondary">
        {label}
      </Text>
      {badge}
    </View>
    <Text variant="lead">{value}</Text>
    {note !== undefined && (
      <Text variant="caption" tone="secondary">
        {note}
      </Text>
    )}
  </View>
);

const VerifiedBadge = () => (
  <View style={styles.verified}>
    <Icon name="CHECK_FULL" color="QV_GREEN" size={13} lineHeight={17} />
    <Text variant="caption" tone="success">
      {useTranslations()('NATIVE_WELCOMELOGIN_VERIFIED')}
    </Text>
  </View>
);

const AccountFields = ({ member }: { member: UserProfileUIModel }) => {
  const t = useTranslations();
  const { passengerData, emailVerified } = member;
  const { email, dateOfBirth } = passengerData;
  return (
    <>
      <Field label={t('TRANSACT_APP_NAME')} value={passengerData.getFullName()} />
      <Field
        label={t('INIT_APP_EMAIL')}
        value={email}
        badge={emailVerified && <VerifiedBadge />}
        note={emailVerified ? t('NATIVE_WELCOMELOGIN_LOGIN_EMAIL') : undefined}
      />
      {!emailVerified && <EmailVerificationCard />}
      <Field
        label={t('TRANSACT_USER_PROFILE_SIGNUP_BIRTH_DATE')}
        value={formatLongDate(dateOfBirth)}
      />
      <Field label={t('INIT_APP_PASSWORD')} value={MASKED_PASSWORD} />
    </>
  );
};

interface Props extends PropsOf<'MY_PROFILE_MY_PROFILE_INFORMATION'> {
  dispatch: AppDispatch;
}

const MyProfileInformation = ({ componentId, dispatch }: Props) => {
  const t = useTranslations();
  const member = useSelector(getMember);
  useTrackScreenView('My Profile Information - Visa');
  // The member may have changed these data on the airline's site, or verified the email address,
  // while the app was in the background.
  useVisibleEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void dispatch(refreshProfile());
    });
    return () => subscription.remove();
  });
  const closeAndSignOut = async () => {
    await NavigationService.pop(componentId);
    await dispatch(signOutAndResetTabs());
  };
  return (
    <Page
      background="white"
      header={
        <View style={styles.header}>
          <RewardsLogo />
        </View>
      }
      footer={
        <PageFooter>
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_BRAND_BLUE"
            requireInternet
            onPress={closeAndSignOut}
          >
            {t('NATIVE_MY_PROFILE_SIGN_OUT')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      {member && <AccountFields member={member} />}
      <View style={styles.site}>
        <Text tone="secondary" center>
          {t('NATIVE_APP_QV_REWARDS_PROFILE_INFO_VISIT')}
        </Text>
        <ButtonFlat
          isFullWidth={false}
          textColor="QV_BRAND_BLUE"
          borderColor="QV_BRAND_BLUE"
          rightIcon="EXTERNAL"
          iconSize={15}
          style={styles.centered}
          styleQVR={styles.siteLink}
          onPress={() => (isConnected() ? dispatch(openMemberSite()) : showNoInternetMessage())}
        >
          {t('NATIVE_PROFILEINFO_BUTTON')}
        </ButtonFlat>
      </View>
    </Page>
  );
};

MyProfileInformation.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_PROFILEINFO' });

export default MyProfileInformation;

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  field: { gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  verified: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  site: { alignItems: 'center', gap: 8, marginTop: 16 },
  centered: { alignSelf: 'center' },
  siteLink: {
    flexDirection: 'row',
    alignItems: 'baseline',
    borderBottomWidth: 2 * StyleSheet.hairlineWidth,
  },
});
