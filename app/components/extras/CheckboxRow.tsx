import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text } from '#/components/text';

interface Props {
  name: ReactNode;
  note?: string;
  detail?: string;
  isChecked: boolean | 'mixed';
  isLocked?: boolean;
  hasCheckboxAtEnd?: boolean;
  isRound?: boolean;
  color?: 'blue' | 'green';
  badge?: ReactNode;
  tag?: ReactNode;
  onPress: () => void;
}

export const CheckboxRow = ({
  name,
  note,
  detail,
  isChecked,
  isLocked = false,
  hasCheckboxAtEnd = false,
  isRound = false,
  color = 'blue',
  badge,
  tag,
  onPress,
}: Props) => (
  <Touchable
    role="checkbox"
    aria-checked={isChecked}
    disabled={isLocked}
    onPress={onPress}
    style={[styles.row, hasCheckboxAtEnd && styles.reversed]}
  >
    <VisualChecked
      checked={isChecked}
      disabled={isLocked}
      square={!isRound}
      color={isLocked ? 'green' : color}
      width={22}
      height={22}
    />
    <View style={styles.content}>
      {badge}
      <View style={flexWithMinTextWidth}>
        <Text tone={isLocked && !isChecked ? 'secondary' : 'default'}>{name}</Text>
        {note && (
          <Text variant="caption" tone="secondary">
            {note}
          </Text>
        )}
      </View>
      {(detail || tag) && (
        <View style={styles.end}>
          {tag}
          {detail && (
            <Text
              variant={isLocked ? 'caption' : 'strong'}
              tone={isLocked ? 'secondary' : 'default'}
            >
              {detail}
            </Text>
          )}
        </View>
      )}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  reversed: { flexDirection: 'row-reverse' },
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
  },
  end: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
});
