import { StyleSheet, Text, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { mainStyles } from '#/components/form/signIn.styles';
import { Icon } from '#/components/controls/icon';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

/** Tells a member whose e-mail address is not verified yet how to sign in all the same. */
export const VerifyEmailNotice = ({ onClose }: { onClose: () => void }) => (
  <View aria-live="polite" style={[mainStyles.notice, styles.notice]}>
    <Icon name="WARNING" color="QV_RED" size={28} lineHeight={32} />
    <Text style={styles.text}>
      <Text style={styles.warning}>
        {TranslateManager.get('NATIVE_WELCOMELOGIN_EMAIL_NOT_VERIFIED')}
      </Text>{' '}
      {TranslateManager.get('NATIVE_WELCOMELOGIN_SIGNIN_CLUB_ALTIVA_NUMBER')}
    </Text>
    <ButtonIcon
      icon="CLOSE"
      color="QV_BRAND_BLUE"
      fontSize={16}
      lineHeight={16}
      onPress={onClose}
    />
  </View>
);

const styles = StyleSheet.create({
  notice: { borderRadius: metrics.borderRadius },
  text: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXSmall,
    lineHeight: metrics.getScaledRoundedValue(19),
  },
  warning: { color: colors.QV_RED, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
});
