import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors, metrics } from '#/config/theme';

import { ButtonGeneral } from '../button-general/ButtonGeneral';

interface ButtonFooterProps {
  text: string;
  onButtonPress: () => unknown;
  buttonDisabled?: boolean;
  isLoading?: boolean;
  requireInternet?: boolean;
}

const ButtonFooter = ({
  text,
  onButtonPress,
  buttonDisabled = false,
  isLoading = false,
  requireInternet = false,
}: ButtonFooterProps) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: metrics.padding + bottom }]}>
      <ButtonGeneral
        size="big"
        onPress={onButtonPress}
        disabled={buttonDisabled}
        isLoading={isLoading}
        requireInternet={requireInternet}
      >
        {text}
      </ButtonGeneral>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    backgroundColor: colors.WHITE,
    padding: metrics.padding,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.08)',
  },
});

export default memo(ButtonFooter);
