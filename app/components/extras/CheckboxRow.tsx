import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text } from '#/components/text';

interface Props {
  /** A text, or pieces of one. */
  name: ReactNode;
  /** What follows from the choice, or why there is none. */
  note?: string;
  /** What it costs, or that it is paid. */
  detail?: string;
  /** Mixed where it stands for several people, and only some of them have it. */
  isChecked: boolean | 'mixed';
  /** There is nothing to choose: it is paid, included or not on offer. */
  isLocked?: boolean;
  /** The box stands behind the words and the price. */
  hasCheckboxAtEnd?: boolean;
  /** Of the tick. */
  color?: 'blue' | 'green';
  /** Stands between box and name, such as the traveller's initials. */
  badge?: ReactNode;
  /** Stands at the end, with what the detail does not tell. */
  tag?: ReactNode;
  onPress: () => void;
}

/** Something that somebody can have, or not. */
export const CheckboxRow = ({
  name,
  note,
  detail,
  isChecked,
  isLocked = false,
  hasCheckboxAtEnd = false,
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
    style={[styles.row, hasCheckboxAtEnd && styles.turned]}
  >
    <VisualChecked
      checked={isChecked}
      disabled={isLocked}
      square
      color={isLocked ? 'green' : color}
      width={22}
      height={22}
    />
    <View style={styles.content}>
      {badge}
      <View style={flexWithMinTextWidth}>
        <Text tone={isLocked && !isChecked ? 'quiet' : 'ink'}>{name}</Text>
        {note && (
          <Text variant="caption" tone="quiet">
            {note}
          </Text>
        )}
      </View>
      {(detail || tag) && (
        <View style={styles.end}>
          {tag}
          {detail && (
            <Text variant={isLocked ? 'caption' : 'strong'} tone={isLocked ? 'quiet' : 'ink'}>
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
  turned: { flexDirection: 'row-reverse' },
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
  },
  end: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
});
