import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SignInOverPurchase } from '#/components/account/SignInOverPurchase';
import { ButtonIcon } from '#/components/controls/button-icon';
import { KorvelBlue } from '#/components/controls/svg-icons';
import { useFrame } from '#/components/step/StepContext';
import { Text, useTexts } from '#/components/text';

interface Props {
  /** It has a place of its own on the page, so nobody needs to put it away. */
  stays?: boolean;
}

/** Invites guests to sign in: members can pay with points. */
export const SignInForPoints = ({ stays = false }: Props) => {
  const t = useTexts();
  const { trip } = useFrame();
  const [isOpen, setOpen] = useState(true);
  if (!isOpen) return null;
  return (
    <View style={styles.banner}>
      <KorvelBlue width={50} height={35} />
      <View style={styles.texts}>
        <Text variant="caption">{t('NATIVE_POINTS_BANNER_LOGIN_TITLE')}</Text>
        <SignInOverPurchase underline pnrCode={trip?.pnr.pnrCode}>
          {t('NATIVE_ALTIVA_POINTS_BANNER_LOGIN_LINK')}
        </SignInOverPurchase>
      </View>
      {!stays && (
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={14}
          lineHeight={24}
          onPress={() => setOpen(false)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  banner: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
});
