import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import type { ColorKey, GlyphName } from '#/config/theme';

interface Props {
  icon: GlyphName;
  color?: ColorKey;
  text: string;
  more?: string;
}

export const Benefit = ({ icon, color = 'FARE_ALTIVA_BLUE', text, more }: Props) => (
  <View style={styles.benefit}>
    <View style={styles.icon}>
      <Icon name={icon} color={color} size={ICON_SIZES[icon] ?? 24} lineHeight={24} />
    </View>
    <View style={styles.texts}>
      <Text variant="strong">{text}</Text>
      {more && <Text tone="secondary">{more}</Text>}
    </View>
  </View>
);

/** These icons fill more of their box than the others, so they are smaller. */
const ICON_SIZES: Partial<Record<GlyphName, number>> = { CHECK_FAT: 14, CROWN: 16 };

const styles = StyleSheet.create({
  benefit: { flexDirection: 'row', gap: 12 },
  icon: { alignItems: 'center', width: 28 },
  texts: { flex: 1 },
});
