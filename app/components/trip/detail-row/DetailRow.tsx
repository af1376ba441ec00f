import { StyleSheet } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import type { GlyphName } from '#/config/theme';

interface Props {
  icon: GlyphName;
  children: string;
  onPress: () => unknown;
  /** Leads to a page of the web site. */
  isLink?: boolean;
}

/** Leads to one thing more about a trip. */
export const DetailRow = ({ icon, children, onPress, isLink = false }: Props) => (
  <Touchable accessibilityRole={isLink ? 'link' : 'button'} onPress={onPress} style={styles.row}>
    <Icon name={icon} color="QV_LIGHT_BLUE" size={20} lineHeight={22} />
    <Text variant="strong" style={styles.label}>
      {children}
    </Text>
    <Icon name="CHEVRON_RIGHT" color="GREY" size={12} lineHeight={22} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  label: { flex: 1 },
});
