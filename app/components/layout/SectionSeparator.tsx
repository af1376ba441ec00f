/*
 * Draws a hairline, or a row with its content between two lines that share the remaining width
 * equally.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  color?: ColorKey;
  name?: string;
  children?: ReactNode;
}

export const SectionSeparator = ({ color = 'GREY_LIGHT', name, children }: Props) => {
  const backgroundColor = colors[color];
  // `name` appears only together with children; without them, the plain hairline is drawn.
  if (Children.count(children) === 0) return <View style={[styles.line, { backgroundColor }]} />;
  // The same element can be used twice, since it only describes a view: React creates a separate
  // one for each place.
  const lineSegment = <View style={[styles.side, { backgroundColor }]} />;
  return (
    <View style={styles.row}>
      {lineSegment}
      {name && (
        <Text color={backgroundColor} variant="strong">
          {name}
        </Text>
      )}
      {children}
      {lineSegment}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { alignSelf: 'stretch', height: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 10 },
  side: { flex: 1, height: 1 },
});
