import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { boxOf, type PlaceProps, type SeatButtonProps, textOf } from './seatLooks';

export const SeatButton = memo((props: SeatButtonProps) => {
  const { code, text, label, look, isLocked, isPressed, onPress } = props;
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      aria-disabled={isLocked || look === 'barred'}
      aria-selected={isPressed}
      disabled={isLocked || look === 'barred'}
      hitSlop={2}
      onPress={(event) => onPress(code, event)}
      style={[styles.seat, boxOf(props)]}
    >
      <Text allowFontScaling={false} style={textOf(props)}>
        {text}
      </Text>
    </Pressable>
  );
});

/** What stands in a row beside the seats that can be pressed. */
export const Place = memo(({ text, box, type }: PlaceProps) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.seat, box]}>
    {text && (
      <Text allowFontScaling={false} style={type}>
        {text}
      </Text>
    )}
  </View>
));

const styles = StyleSheet.create({ seat: { alignItems: 'center', justifyContent: 'center' } });
