import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PurchaseSignInLink } from '#/components/account/PurchaseSignInLink';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { KorvelBlue } from '#/components/controls/svg-icons';
import { useStepContext } from '#/components/step/StepContext';
import { Text, useTranslations } from '#/components/text';

interface Props {
  /** Hides the close button, for a page on which the banner covers nothing. */
  isPermanent?: boolean;
}

export const SignInForPoints = ({ isPermanent = false }: Props) => {
  const t = useTranslations();
  const { trip } = useStepContext();
  const [isOpen, setIsOpen] = useState(true);
  if (!isOpen) return null;
  return (
    <View style={styles.banner}>
      <KorvelBlue width={50} height={35} />
      <View style={styles.texts}>
        <Text variant="caption">{t('NATIVE_POINTS_BANNER_LOGIN_TITLE')}</Text>
        <PurchaseSignInLink underline pnrCode={trip?.pnr.pnrCode}>
          {t('NATIVE_ALTIVA_POINTS_BANNER_LOGIN_LINK')}
        </PurchaseSignInLink>
      </View>
      {!isPermanent && (
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={14}
          lineHeight={24}
          onPress={() => setIsOpen(false)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  banner: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
});
