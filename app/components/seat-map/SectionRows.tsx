import { memo } from 'react';
import { Image } from 'react-native';

import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { SeatUIModel } from '#/models/cart/seatmaps';

import { getSectionColor } from './aircraft';
import type { CabinRow, CabinSection, CabinCell as PlaceInRow } from './cabin';
import type { SeatButtonProps } from './seatLooks';
import { SeatmapCell, SeatButton, SeatRow, SeatRows } from './seatParts';
import type { SeatState } from './seatRules';

export interface SectionRowsProps {
  section: CabinSection;
  /** The aircraft's seats that become beds: all alike, or looking to both sides in turn. */
  bedLayout?: 'alike' | 'inTurn';
  getSeatState: (seat: SeatUIModel, sectionCode: string) => SeatState;
  getSeatLabel: (seat: SeatUIModel, state: SeatState) => string;
  pressed?: string | null;
  entry?: string | null;
  onPress: SeatButtonProps['onPress'];
}

/** `index` counts the seats of the row from the left, not its aisles. */
const getShell = (beds: SectionRowsProps['bedLayout'], index: number): SeatButtonProps['shell'] => {
  if (beds === 'alike') return 'none';
  return beds && (index % 2 === 0 ? 'left' : 'right');
};

const SectionRow = memo(({ row, cells, ...props }: SectionRowsProps & CabinRow) => {
  const { section, bedLayout, getSeatState, getSeatLabel, pressed, entry, onPress } = props;
  const color = colors[getSectionColor(section.code)];

  const draw = (place: PlaceInRow, index: number) => {
    const key = `${row.code}${index}`;
    if (place === 'aisle' || place === 'gap') {
      return <SeatmapCell key={key} section={section} kind={place} />;
    }
    if (place === 'blocked') {
      const size = { width: section.seatWidth, height: section.seatWidth };
      return <Image key={key} source={images.ALTIVA_LIGHT_BLOCKED_SEAT_ICON} style={size} />;
    }
    const state = getSeatState(place, section.code);
    const shell = getShell(
      bedLayout,
      cells.slice(0, index).filter((one) => one !== 'aisle').length,
    );
    if (state.look === 'taken') {
      const letter = place.getSeatLetter();
      return <SeatmapCell key={key} kind="taken" text={letter} {...{ section, shell }} />;
    }
    return (
      <SeatButton
        key={key}
        section={section}
        code={place.code}
        text={state.initials ?? place.getSeatLetter()}
        label={getSeatLabel(place, state)}
        look={state.look}
        color={state.color ? colors[state.color] : color}
        isPressed={place.code === pressed}
        isLocked={state.isLocked ?? false}
        isTabStop={place.code === entry}
        shell={shell}
        onPress={onPress}
      />
    );
  };

  return (
    <SeatRow section={section} number={String(row.code)}>
      {cells.map(draw)}
    </SeatRow>
  );
});

/** The rows of a section. Of a pressed seat its row alone is rendered again, and of that only what changes. */
export const SectionRows = memo(({ pressed, entry, ...props }: SectionRowsProps) => {
  const { section } = props;
  return (
    <SeatRows section={section} rows={section.rows.length}>
      {section.rows.map(({ row, cells }) => {
        const ifHere = (code?: string | null) =>
          cells.some((place) => typeof place !== 'string' && place.code === code)
            ? code
            : undefined;
        return (
          <SectionRow
            key={row.code}
            {...{ row, cells, ...props }}
            pressed={ifHere(pressed)}
            entry={ifHere(entry)}
          />
        );
      })}
    </SeatRows>
  );
});
