import { StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  children: string;
  onClose: () => unknown;
}

export const ScanHint = ({ children, onClose }: Props) => (
  <View style={styles.bubble}>
    <View style={styles.tip} />
    <Icon name="SCAN_CARD" color="QV_BRAND_BLUE" size={20} lineHeight={22} />
    <Text variant="caption" style={styles.text}>
      {children}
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
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 12,
    minHeight: 60,
    maxWidth: '85%',
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors.QV_LIGHT_BLUE,
    backgroundColor: colors.WHITE,
  },
  text: { flexShrink: 1 },
  tip: {
    position: 'absolute',
    right: 16,
    bottom: -9,
    width: 15,
    height: 15,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    borderColor: colors.QV_LIGHT_BLUE,
    backgroundColor: colors.WHITE,
    transform: [{ rotate: '45deg' }],
  },
});
