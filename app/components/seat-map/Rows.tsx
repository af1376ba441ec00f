import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, fonts } from '#/config/theme';
import type { SeatUIModel } from '#/models/cart/seatmaps';

import { sectionColor } from './aircraft';
import { type CabinRow, type CabinSection, GAP, type Place as PlaceInRow } from './cabin';
import { Place, SeatButton } from './SeatButton';
import { boxOf, type SeatButtonProps, textOf } from './seatLooks';
import type { SeatState } from './seatRules';

interface Props {
  section: CabinSection;
  /** The aircraft's seats that become beds: all alike, or looking to both sides in turn. */
  beds?: 'alike' | 'inTurn';
  stateOf: (seat: SeatUIModel, sectionCode: string) => SeatState;
  labelOf: (seat: SeatUIModel, state: SeatState) => string;
  pressed?: string | null;
  entry?: string | null;
  onPress: SeatButtonProps['onPress'];
}

const number = {
  color: colors.GREY,
  fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  fontSize: 11,
} as ReturnType<typeof textOf>;

const shellOf = (beds: Props['beds'], index: number): SeatButtonProps['shell'] => {
  if (beds === 'alike') return 'both';
  return beds && (index % 2 === 0 ? 'left' : 'right');
};

/** The rows of a section. Each seat is drawn again only when it changes. */
export const Rows = memo((props: Props) => {
  const { section, beds, stateOf, labelOf, pressed, entry, onPress } = props;
  const { code, seatWidth: width, seatHeight: height, aisleWidth, pitch } = section;
  const color = sectionColor(code);
  const face = { color, width, height, isPressed: false, isLocked: true, isEntry: false };
  const taken = {
    box: boxOf({ ...face, look: 'taken' }),
    type: textOf({ ...face, look: 'taken' }),
  };
  const gap = { width, height };
  const aisle = { width: aisleWidth - GAP, height };

  const draw = (place: PlaceInRow, index: number, { row }: CabinRow) => {
    if (place === 'aisle') {
      return <Place key={index} text={String(row.code)} box={aisle} type={number} />;
    }
    if (place === 'gap') return <Place key={index} box={gap} />;
    if (place === 'blocked') return <Place key={index} text="–" {...taken} />;
    const state = stateOf(place, code);
    if (state.look === 'taken') return <Place key={index} text="×" {...taken} />;
    return (
      <SeatButton
        key={index}
        code={place.code}
        text={state.initials ?? place.getSeatLetter()}
        label={labelOf(place, state)}
        look={state.look}
        color={state.color ?? color}
        width={width}
        height={height}
        isPressed={place.code === pressed}
        isLocked={state.isLocked ?? false}
        isEntry={place.code === entry}
        shell={shellOf(beds, index)}
        onPress={onPress}
      />
    );
  };

  return section.rows.map((one) => (
    <View key={one.row.code} style={[styles.row, { height: pitch }]}>
      {one.places.map((place, index) => draw(place, index, one))}
    </View>
  ));
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: GAP },
});
