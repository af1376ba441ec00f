import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { BED, GAP } from './cabin';
import {
  BED_LETTERS,
  bedColors,
  bedShapes,
  boxOf,
  fontSizeIn,
  isOpen,
  linesOf,
  numberFont,
  numberPlace,
  type PlaceProps,
  type SeatButtonProps,
  seatFont,
  type SeatLook,
  type Shell,
  textOf,
} from './seatLooks';

type Section = SeatButtonProps['section'];

interface FaceProps {
  section: Section;
  look: SeatLook;
  color: string;
  shell?: Shell;
  isPressed?: boolean;
  text?: string;
}

const Face = ({ section, look, color, shell, isPressed, text }: FaceProps) => {
  const bed = shell && bedColors(look, isPressed);
  const font = [seatFont, { fontSize: fontSizeIn(section) * (bed ? BED_LETTERS : 1) }];
  return (
    <>
      {bed && (
        <Svg {...BED} fill={bed.fill} stroke={bed.line} strokeWidth={2} style={styles.bed}>
          {bedShapes(shell, look).map((shape) => (
            <Path key={shape} d={shape} />
          ))}
        </Svg>
      )}
      {(!bed || isOpen(look)) && (
        <Text
          allowFontScaling={false}
          style={[font, bed ? { color: bed.text } : textOf(look, color)]}
        >
          {text}
        </Text>
      )}
    </>
  );
};

const frameOf = ({ section, look, color, shell, isPressed }: Omit<FaceProps, 'text'>) => {
  const { seatWidth, seatHeight } = section;
  const { line, pressedLine } = linesOf(section);
  return [
    styles.place,
    { width: seatWidth, height: seatHeight },
    !shell && {
      ...boxOf(look, color),
      borderRadius: seatWidth / 2,
      borderWidth: isPressed ? pressedLine : line,
    },
  ];
};

export const SeatButton = memo((props: SeatButtonProps) => {
  const { section, code, label, look, isLocked, isPressed, onPress } = props;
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
      style={frameOf(props)}
    >
      <Face {...props} />
    </Pressable>
  );
});

export const Place = memo(({ section, kind, text, color = '', shell }: PlaceProps) => {
  if (kind === 'gap') return <View style={{ width: section.seatWidth }} />;
  if (kind === 'aisle') return <View style={{ width: section.aisleWidth - GAP }} />;
  const face = { section, look: kind, text, color, shell };
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={frameOf(face)}>
      <Face {...face} />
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
      style={[numberFont, numberPlace]}
    >
      {number}
    </Text>
    {children}
  </View>
);

export const SeatRows = ({ children }: Content & { rows: number }) => children;

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  bed: { position: 'absolute' },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: GAP },
});
