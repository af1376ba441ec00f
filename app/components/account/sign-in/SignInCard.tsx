import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import Link from '#/components/controls/link/Link';
import { Text, useTranslations } from '#/components/text';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { clearLogInError } from '#/store/profile/profileActions';

import LoginForm, { isEmailUnverified } from './LoginForm';
import { SignInErrorOverlay } from './SignInErrorOverlay';
import type { SignInValues } from './submitSignIn';
import { VerifyEmailNotice } from './VerifyEmailNotice';

export interface SignInCardProps {
  onSignIn: (values: SignInValues) => Promise<unknown>;
  /** Email address or member number. A new one replaces what is in the form. */
  account: string;
  onForgotPassword: (account: string) => void;
  onBecomeMember: () => void;
  onSkip?: () => void;
}

export const SignInCard = ({
  account,
  onSignIn,
  onForgotPassword,
  onBecomeMember,
  onSkip,
}: SignInCardProps) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isUnverified = useSelector(({ profile }: RootState) => isEmailUnverified(profile.error));

  const becomeMember = () => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.VISTA_REGISTRO }));
    onBecomeMember();
  };

  return (
    <View style={styles.cards}>
      <Card style={softShadow}>
        <Text variant="heading" level={2}>
          {t('NATIVE_WELCOMELOGIN_TITLE')}
        </Text>
        <Text tone="secondary" style={styles.subtitle}>
          {t('NATIVE_WELCOMELOGIN_SUBTITLE_QV_REWARDS')}
        </Text>
        <LoginForm key={account} initialAccount={account} {...{ onForgotPassword, onSignIn }} />
      </Card>
      <Card style={[softShadow, styles.invitation]}>
        <Text center>{t('NATIVE_WELCOMELOGIN_NOT_MEMBER_QV_REWARDS')}</Text>
        <Link underline onPress={becomeMember}>
          {t('NATIVE_REGISTER_BECOME_MEMBER')}
        </Link>
      </Card>
      {onSkip && (
        <Link underline onPress={onSkip} containerStyles={styles.skip}>
          {t('NATIVE_WELCOMELOGIN_CONTINUE')}
        </Link>
      )}
      {isUnverified && <VerifyEmailNotice onClose={() => dispatch(clearLogInError())} />}
      <SignInErrorOverlay />
    </View>
  );
};

const styles = StyleSheet.create({
  cards: { gap: 12 },
  subtitle: { marginTop: 4, marginBottom: 20 },
  invitation: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'center',
    columnGap: 8,
    rowGap: 4,
  },
  skip: { alignSelf: 'center' },
});
