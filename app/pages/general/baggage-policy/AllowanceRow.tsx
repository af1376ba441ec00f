import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  title: string;
  columns: readonly string[];
  values: readonly string[];
}

export const AllowanceRow = ({ title, columns, values }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.row}>
      <ExpandableBox
        title={title}
        expanded={isOpen}
        onToggle={() => {
          animateNextLayout();
          setIsOpen(!isOpen);
        }}
      >
        <View style={styles.cells}>
          {columns.map((column, index) => (
            <View key={index} style={[styles.cell, index === 1 && styles.middle]}>
              <Text variant="caption" center>
                {column}
              </Text>
              <Text tone="secondary" center>
                {values[index]}
              </Text>
            </View>
          ))}
        </View>
      </ExpandableBox>
    </View>
  );
};

const line = { borderColor: colors.GREY_LIGHT };

const styles = StyleSheet.create({
  row: { ...line, paddingVertical: 4, borderBottomWidth: StyleSheet.hairlineWidth },
  cells: { flexDirection: 'row', paddingBottom: 16 },
  cell: { flex: 1, gap: 4, paddingHorizontal: 4 },
  middle: {
    ...line,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderRightWidth: StyleSheet.hairlineWidth,
  },
});
