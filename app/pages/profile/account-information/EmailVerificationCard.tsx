import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import Card from '#/components/layout/card/Card';
import { LiveRegion, Strong, Text, TextLink, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { AppDispatch } from '#/store/asyncActions';

import { sendVerificationEmail } from './sendVerificationEmail';

export const EmailVerificationCard = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [state, setState] = useState<'unsent' | 'sent' | 'failed'>('unsent');
  const [isSending, send] = useAsyncCallback(async () =>
    setState((await dispatch(sendVerificationEmail())) ? 'sent' : 'failed'),
  );

  if (state === 'sent' && !isSending) {
    const lead = t('NATIVE_WELCOMELOGIN_EMAIL_CONFRIMATION');
    return (
      <Card padding={16} color={colors.GREY_BACKGROUND} style={styles.box}>
        <Image accessible={false} source={images.SUCCESS_VERIFED_EMAIL} style={styles.image} />
        <LiveRegion message={lead}>
          <Text>
            <Strong tone="link">{lead}</Strong> {t('NATIVE_WELCOMELOGIN_EXPIRA_EMAIL')}{' '}
            <TextLink onPress={send}>{t('NATIVE_WELCOMELOGIN_SEND_AGAIN')}</TextLink>.{' '}
            {t('NATIVE_WELCOMELOGIN_LOG_IN_AGAIN')}
          </Text>
        </LiveRegion>
      </Card>
    );
  }
  const hasFailed = state === 'failed';
  const lead = t(
    hasFailed ? 'NATIVE_WELCOMELOGIN_UNSENT_EMAIL' : 'NATIVE_WELCOMELOGIN_EMAIL_NOT_VERIFIED',
  );
  return (
    <Card padding={16} color={colors.GREY_BACKGROUND} style={styles.box}>
      <Image
        accessible={false}
        source={hasFailed ? images.WARNING_EMAIL_FAILD : images.WARNING_EMAIL}
        style={styles.image}
      />
      <LiveRegion message={hasFailed ? lead : ''}>
        <Text>
          <Strong tone={hasFailed ? 'error' : 'link'}>{lead}</Strong>{' '}
          {t(
            hasFailed
              ? 'NATIVE_WELCOMELOGIN_TRY_AGAIN_LATER'
              : 'NATIVE_WELCOMELOGIN_ACTIVATE_EMAIL',
          )}
        </Text>
      </LiveRegion>
      <ButtonGeneral
        requireInternet
        type={hasFailed ? 'outline' : 'solid'}
        color="QV_LIGHT_BLUE"
        isLoading={isSending}
        disabled={isSending}
        onPress={send}
      >
        {t(hasFailed ? 'NATIVE_WELCOMELOGIN_TRY_AGAIN' : 'NATIVE_WELCOMELOGIN_VERIFY')}
      </ButtonGeneral>
    </Card>
  );
};

const styles = StyleSheet.create({
  box: { gap: 12 },
  image: { width: 52, height: 52 },
});
