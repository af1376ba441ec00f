/*
 * Draws one pressable line of the settings menu, with the title on the left and an icon on the
 * right. It knows nothing of screens or translations: the caller passes a finished title and a
 * handler.
 */
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, type GlyphName, metrics } from '#/config/theme';

interface Props {
  title: string;
  icon: GlyphName;
  onPress: () => void;
}

export const SettingRow = ({ title, icon, onPress }: Props) => (
  <Touchable background={Touchable.Ripple('GREY_LIGHT_EXTRA')} onPress={onPress} style={styles.row}>
    <Text variant="lead" style={styles.title}>
      {title}
    </Text>
    <View style={styles.icon}>
      <Icon name={icon} color="QV_BRAND_BLUE" size={20} lineHeight={22} />
    </View>
  </Touchable>
);

/**
 * The title takes the width that the 44-point icon column leaves, so icons line up from row to
 * row. The height is a minimum, which lets a title that wraps make its row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: metrics.getScaledRoundedValue(64),
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  title: { flex: 1 },
  icon: { width: 44, alignItems: 'center' },
});
