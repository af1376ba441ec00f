import { memo } from 'react';
import { Image } from 'react-native';

import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { SeatUIModel } from '#/models/cart/seatmaps';

import { sectionColor } from './aircraft';
import type { CabinRow, CabinSection, Place as PlaceInRow } from './cabin';
import type { SeatButtonProps } from './seatLooks';
import { Place, SeatButton, SeatRow, SeatRows } from './seatParts';
import type { SeatState } from './seatRules';

export interface RowsProps {
  section: CabinSection;
  /** The aircraft's seats that become beds: all alike, or looking to both sides in turn. */
  beds?: 'alike' | 'inTurn';
  stateOf: (seat: SeatUIModel, sectionCode: string) => SeatState;
  labelOf: (seat: SeatUIModel, state: SeatState) => string;
  pressed?: string | null;
  entry?: string | null;
  onPress: SeatButtonProps['onPress'];
}

/** `index` counts the seats of the row from the left, not its aisles. */
const shellOf = (beds: RowsProps['beds'], index: number): SeatButtonProps['shell'] => {
  if (beds === 'alike') return 'none';
  return beds && (index % 2 === 0 ? 'left' : 'right');
};

const Row = memo(({ row, places, ...props }: RowsProps & CabinRow) => {
  const { section, beds, stateOf, labelOf, pressed, entry, onPress } = props;
  const color = colors[sectionColor(section.code)];

  const draw = (place: PlaceInRow, index: number) => {
    const key = `${row.code}${index}`;
    if (place === 'aisle' || place === 'gap') {
      return <Place key={key} section={section} kind={place} />;
    }
    if (place === 'blocked') {
      const size = { width: section.seatWidth, height: section.seatWidth };
      return <Image key={key} source={images.ALTIVA_LIGHT_BLOCKED_SEAT_ICON} style={size} />;
    }
    const state = stateOf(place, section.code);
    const shell = shellOf(beds, places.slice(0, index).filter((one) => one !== 'aisle').length);
    if (state.look === 'taken') {
      const letter = place.getSeatLetter();
      return <Place key={key} kind="taken" text={letter} {...{ section, shell }} />;
    }
    return (
      <SeatButton
        key={key}
        section={section}
        code={place.code}
        text={state.initials ?? place.getSeatLetter()}
        label={labelOf(place, state)}
        look={state.look}
        color={state.color ? colors[state.color] : color}
        isPressed={place.code === pressed}
        isLocked={state.isLocked ?? false}
        isEntry={place.code === entry}
        shell={shell}
        onPress={onPress}
      />
    );
  };

  return (
    <SeatRow section={section} number={String(row.code)}>
      {places.map(draw)}
    </SeatRow>
  );
});

/** The rows of a section. Of a pressed seat its row alone is rendered again, and of that only what changes. */
export const Rows = memo(({ pressed, entry, ...props }: RowsProps) => {
  const { section } = props;
  return (
    <SeatRows section={section} rows={section.rows.length}>
      {section.rows.map(({ row, places }) => {
        const ifHere = (code?: string | null) =>
          places.some((place) => typeof place !== 'string' && place.code === code)
            ? code
            : undefined;
        return (
          <Row
            key={row.code}
            {...{ row, places, ...props }}
            pressed={ifHere(pressed)}
            entry={ifHere(entry)}
          />
        );
      })}
    </SeatRows>
  );
});
