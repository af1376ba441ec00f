import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  color?: ColorKey;
  /** Stands before the children, in the colour of the line. */
  name?: string;
  /** Interrupts the line. */
  children?: ReactNode;
}

/** A thin line between two sections. */
export const SectionSeparator = ({ color = 'GREY_LIGHT', name, children }: Props) => {
  const backgroundColor = colors[color];
  if (Children.count(children) === 0) return <View style={[styles.line, { backgroundColor }]} />;
  const side = <View style={[styles.side, { backgroundColor }]} />;
  return (
    <View style={styles.row}>
      {side}
      {name && (
        <Text color={backgroundColor} variant="strong">
          {name}
        </Text>
      )}
      {children}
      {side}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { alignSelf: 'stretch', height: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 10 },
  side: { flex: 1, height: 1 },
});
