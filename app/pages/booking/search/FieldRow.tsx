import { StyleSheet, View } from 'react-native';

import IconRound from '#/components/controls/icon-round/IconRound';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, type GlyphName } from '#/config/theme';

interface Props {
  icon?: GlyphName;
  label: string;
  value?: string;
  placeholder: string;
  detail?: string;
  onPress: () => unknown;
}

export const FieldRow = ({ icon, label, value, placeholder, detail, onPress }: Props) => (
  <Touchable
    aria-label={[`${label}: ${value || placeholder}`, detail].filter(Boolean).join(', ')}
    onPress={onPress}
    style={styles.row}
  >
    {icon && <IconRound background="QV_LIGHT_BLUE_ULTRA" icon={icon} iconSize={18} size={36} />}
    <View style={styles.texts}>
      <Text tone="secondary" variant="caption">
        {label}
      </Text>
      <Text tone={value ? 'default' : 'secondary'} variant={value ? 'title' : 'lead'}>
        {value || placeholder}
      </Text>
      {detail && (
        <Text tone="secondary" variant="caption">
          {detail}
        </Text>
      )}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: colors.WHITE,
  },
  texts: { flex: 1 },
});
