import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { BED_SIZE, SEAT_GAP } from './cabin';
import {
  BED_FONT_SCALE,
  bedColors,
  bedShapes,
  getSeatBoxStyle,
  getSeatFontSize,
  isSelectable,
  getSizeSpec,
  rowNumberFont,
  rowNumberPosition,
  type SeatmapCellProps,
  type SeatButtonProps,
  seatFont,
  type SeatLook,
  type Shell,
  getSeatTextStyle,
} from './seatLooks';

type Section = SeatButtonProps['section'];

interface SeatContentProps {
  section: Section;
  look: SeatLook;
  color: string;
  shell?: Shell;
  isPressed?: boolean;
  text?: string;
}

const SeatContent = ({ section, look, color, shell, isPressed, text }: SeatContentProps) => {
  const bed = shell && bedColors(look, isPressed);
  const font = [seatFont, { fontSize: getSeatFontSize(section) * (bed ? BED_FONT_SCALE : 1) }];
  return (
    <>
      {bed && (
        <Svg {...BED_SIZE} fill={bed.fill} stroke={bed.line} strokeWidth={2} style={styles.bed}>
          {bedShapes(shell, look).map((shape) => (
            <Path key={shape} d={shape} />
          ))}
        </Svg>
      )}
      {(!bed || isSelectable(look)) && (
        <Text
          allowFontScaling={false}
          style={[font, bed ? { color: bed.text } : getSeatTextStyle(look, color)]}
        >
          {text}
        </Text>
      )}
    </>
  );
};

const getFrameStyle = ({
  section,
  look,
  color,
  shell,
  isPressed,
}: Omit<SeatContentProps, 'text'>) => {
  const { seatWidth, seatHeight } = section;
  const { line, pressedLine } = getSizeSpec(section);
  return [
    styles.container,
    { width: seatWidth, height: seatHeight },
    !shell && {
      ...getSeatBoxStyle(look, color),
      borderRadius: seatWidth / 2,
      borderWidth: isPressed ? pressedLine : line,
    },
  ];
};

export const SeatButton = memo((props: SeatButtonProps) => {
  const { section, code, label, look, isLocked, isPressed, onPress } = props;
  const isDisabled = isLocked || look === 'restricted';
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      aria-disabled={isDisabled}
      aria-selected={isPressed}
      disabled={isDisabled}
      hitSlop={{ top: section.pitch - section.seatHeight, left: SEAT_GAP / 2, right: SEAT_GAP / 2 }}
      onPress={(event) => onPress(code, event)}
      style={getFrameStyle(props)}
    >
      <SeatContent {...props} />
    </Pressable>
  );
});

export const SeatmapCell = memo(({ section, kind, text, color = '', shell }: SeatmapCellProps) => {
  if (kind === 'gap') return <View style={{ width: section.seatWidth }} />;
  if (kind === 'aisle') return <View style={{ width: section.aisleWidth - SEAT_GAP }} />;
  const seat = { section, look: kind, text, color, shell };
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={getFrameStyle(seat)}>
      <SeatContent {...seat} />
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
      style={[rowNumberFont, rowNumberPosition]}
    >
      {number}
    </Text>
    {children}
  </View>
);

export const SeatRows = ({ children }: Content & { rows: number }) => children;

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  bed: { position: 'absolute' },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: SEAT_GAP },
});
