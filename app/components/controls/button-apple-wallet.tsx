import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';

/** Adds a pass to the wallet of an iPhone. It looks as the phone's owners know it. */
export const ButtonAppleWallet = ({ onPress }: { onPress: () => unknown }) => {
  const t = useTexts();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Text variant="strong" tone="light" center>
        {`${t('NATIVE_BOARDING_PASS_ADD_TO_APPLE_WALLET')} Apple Wallet`}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: colors.GREY,
    backgroundColor: colors.BLACK,
  },
});
