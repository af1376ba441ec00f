import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { GAP } from './cabin';
import {
  BACK,
  boxOf,
  fontSizeIn,
  numberFont,
  numberTop,
  type PlaceProps,
  RING,
  type SeatButtonProps,
  seatFont,
  textOf,
} from './seatLooks';

type Section = SeatButtonProps['section'];

const sizeOf = ({ seatWidth, seatHeight }: Section) => ({
  width: seatWidth,
  height: seatHeight,
  borderRadius: Math.round(seatWidth / 4),
});

export const SeatButton = memo((props: SeatButtonProps) => {
  const { section, code, text, label, look, color, shell, isLocked, isPressed, onPress } = props;
  const isDisabled = isLocked || look === 'barred';
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      aria-disabled={isDisabled}
      aria-selected={isPressed}
      disabled={isDisabled}
      hitSlop={{ top: section.pitch - section.seatHeight, left: GAP / 2, right: GAP / 2 }}
      onPress={(event) => onPress(code, event)}
      style={[
        styles.place,
        sizeOf(section),
        boxOf(look, color),
        shell && shell !== 'right' && { borderLeftWidth: BACK },
        shell && shell !== 'left' && { borderRightWidth: BACK },
        isPressed && { boxShadow: RING },
      ]}
    >
      <Text
        allowFontScaling={false}
        style={[seatFont, textOf(look, color), { fontSize: fontSizeIn(section) }]}
      >
        {text}
      </Text>
    </Pressable>
  );
});

export const Place = memo(({ section, kind, text, color = '' }: PlaceProps) => {
  if (kind === 'gap') return <View style={{ width: section.seatWidth }} />;
  const isAisle = kind === 'aisle';
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[
        styles.place,
        sizeOf(section),
        isAisle ? { width: section.aisleWidth - GAP } : boxOf(kind, color),
      ]}
    >
      <Text
        allowFontScaling={false}
        style={!isAisle && [seatFont, textOf(kind, color), { fontSize: fontSizeIn(section) }]}
      >
        {text}
      </Text>
    </View>
  );
});

interface Content {
  section: Section;
  children: ReactNode;
}

export const SeatRow = ({ section, number, children }: Content & { number: string }) => (
  <View style={[styles.row, { height: section.pitch }]}>
    <Text
      aria-hidden
      importantForAccessibility="no"
      allowFontScaling={false}
      style={[numberFont, styles.number, { top: numberTop(section) }]}
    >
      {number}
    </Text>
    {children}
  </View>
);

export const SeatRows = ({ children }: Content & { rows: number }) => children;

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  number: { position: 'absolute', left: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: GAP },
});
