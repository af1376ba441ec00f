import { StyleSheet, View } from 'react-native';

import { PurchaseSignInLink } from '#/components/account/PurchaseSignInLink';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { KorvelBlue } from '#/components/controls/svg-icons';
import { useStepContext } from '#/components/step/StepContext';
import { Text, useTranslations } from '#/components/text';

interface Props {
  /** Leave it out on a page on which the banner covers nothing: it then has no close button. */
  onClose?: () => void;
}

export const SignInForPoints = ({ onClose }: Props) => {
  const t = useTranslations();
  const { trip } = useStepContext();
  return (
    <View style={styles.banner}>
      <KorvelBlue width={50} height={35} />
      <View style={styles.texts}>
        <Text variant="caption">{t('NATIVE_POINTS_BANNER_LOGIN_TITLE')}</Text>
        <PurchaseSignInLink underline pnrCode={trip?.pnr.pnrCode}>
          {t('NATIVE_ALTIVA_POINTS_BANNER_LOGIN_LINK')}
        </PurchaseSignInLink>
      </View>
      {onClose && (
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={14}
          lineHeight={24}
          onPress={onClose}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  banner: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
});
