import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

export const ButtonAppleWallet = ({ onPress }: { onPress: () => unknown }) => {
  const t = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Icon name="WALLET" color="WHITE" size={28} lineHeight={32} />
      <View style={styles.texts}>
        <Text variant="caption" tone="inverse">
          {t('NATIVE_BOARDING_PASS_ADD_TO_APPLE_WALLET')}
        </Text>
        <Text variant="strong" tone="inverse">
          Apple Wallet
        </Text>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: colors.GREY,
    backgroundColor: colors.BLACK,
  },
  texts: { flexShrink: 1 },
});
