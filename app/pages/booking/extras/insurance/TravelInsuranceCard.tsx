import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  title: string;
  price?: string;
  badge?: { text: string; color: ColorKey };
  isSuggested?: boolean;
  isSelected: boolean;
  color: ColorKey;
  onPress: () => void;
  children: ReactNode;
}

export const TravelInsuranceCard = (props: Props) => {
  const { title, price, badge, isSuggested, isSelected, color, onPress, children } = props;
  return (
    <View style={[styles.card, isSuggested && styles.suggested, { borderColor: colors[color] }]}>
      <Touchable role="radio" aria-checked={isSelected} onPress={onPress} style={styles.header}>
        <VisualChecked
          radio
          checked={isSelected}
          color={color === 'QV_GREEN' ? 'green' : 'blue'}
          width={22}
          height={22}
        />
        <View style={styles.texts}>
          <View style={[flexWithMinTextWidth, styles.title]}>
            <Text variant="title">{title}</Text>
            {price && (
              <Text variant="caption" tone="secondary">
                {price}
              </Text>
            )}
          </View>
          {badge && (
            <View style={[styles.badge, { backgroundColor: colors[badge.color] }]}>
              <Text variant="caption" tone="inverse">
                {badge.text}
              </Text>
            </View>
          )}
        </View>
      </Touchable>
      {isSelected && <View style={styles.body}>{children}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { borderWidth: 1.5, borderRadius: 16, backgroundColor: colors.WHITE },
  suggested: { backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, padding: 12 },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  title: { flexBasis: 'auto' },
  badge: { alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 2, borderRadius: 12 },
  body: { gap: 4, paddingHorizontal: 12, paddingBottom: 12 },
});
