/*
 * Turns the rows of a cabin section into seat buttons and placeholder cells. The caller decides
 * what a seat looks like and how it is read out, through `getSeatState` and `getSeatLabel`; the
 * code here only picks the matching part for each cell. Both components are memoized, and
 * `SectionRows` narrows the pressed and focusable codes to the row that contains them, so a press
 * re-renders few rows.
 */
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
  /**
   * Look of lie-flat seats: all the same, or with the wall of their shell on alternating sides.
   * Undefined for other seats.
   */
  bedLayout?: 'uniform' | 'alternating';
  /**
   * Called for each seat while its row renders, so it has to be quick. Pass a stable function, or
   * the memoized rows render every time.
   */
  getSeatState: (seat: SeatUIModel, sectionCode: string) => SeatState;
  /**
   * Gets the state that `getSeatState` has just returned. Not called for occupied seats.
   */
  getSeatLabel: (seat: SeatUIModel, state: SeatState) => string;
  pressed?: string | null;
  /**
   * Code of the seat that is marked as the Tab stop.
   */
  tabStop?: string | null;
  onPress: SeatButtonProps['onPress'];
}

/** `index` is the seat's position in its row, from the left and without aisles. */
const getShell = (
  bedLayout: SectionRowsProps['bedLayout'],
  index: number,
): SeatButtonProps['shell'] => {
  if (bedLayout === 'uniform') return 'none';
  // Even positions get the left wall and odd ones the right: four seats in a row give left, right,
  // left, right. Without a `bedLayout` the result is undefined.
  return bedLayout && (index % 2 === 0 ? 'left' : 'right');
};

const SectionRow = memo(({ row, cells, ...props }: SectionRowsProps & CabinRow) => {
  const { section, bedLayout, getSeatState, getSeatLabel, pressed, tabStop, onPress } = props;
  const color = colors[getSectionColor(section.code)];

  const renderCell = (cell: PlaceInRow, index: number) => {
    // The index is part of the key because aisles and gaps have no code of their own.
    const key = `${row.code}${index}`;
    if (cell === 'aisle' || cell === 'gap') {
      return <SeatmapCell key={key} section={section} kind={cell} />;
    }
    if (cell === 'blocked') {
      const size = { width: section.seatWidth, height: section.seatWidth };
      return <Image key={key} source={images.ALTIVA_LIGHT_BLOCKED_SEAT_ICON} style={size} />;
    }
    const state = getSeatState(cell, section.code);
    // Only aisles are left out of the count. A gap or a blocked place still counts, so the seats
    // after it keep their side: in seat, aisle, gap, seat, the last one has index 2 and gets the
    // left wall.
    const shell = getShell(
      bedLayout,
      cells.slice(0, index).filter((otherCell) => otherCell !== 'aisle').length,
    );
    // An occupied seat becomes a plain cell with its letter, without a press handler or a label.
    if (state.look === 'occupied') {
      const letter = cell.getSeatLetter();
      return <SeatmapCell key={key} kind="occupied" text={letter} {...{ section, shell }} />;
    }
    // Initials replace the seat letter when the state has them, and the state's color replaces the
    // section's.
    return (
      <SeatButton
        key={key}
        section={section}
        code={cell.code}
        text={state.initials ?? cell.getSeatLetter()}
        label={getSeatLabel(cell, state)}
        look={state.look}
        color={state.color ? colors[state.color] : color}
        isPressed={cell.code === pressed}
        isLocked={state.isLocked ?? false}
        isTabStop={cell.code === tabStop}
        shell={shell}
        onPress={onPress}
      />
    );
  };

  return (
    <SeatRow section={section} number={String(row.code)}>
      {cells.map(renderCell)}
    </SeatRow>
  );
});

export const SectionRows = memo(({ pressed, tabStop, ...props }: SectionRowsProps) => {
  const { section } = props;
  return (
    <SeatRows section={section} rows={section.rows.length}>
      {section.rows.map(({ row, cells }) => {
        // Returns the code only for the row that has this seat, otherwise undefined. When the
        // pressed seat changes from 12A to 14C, only rows 12 and 14 get different props, and
        // `memo` skips the others.
        const getCodeInRow = (code?: string | null) =>
          cells.some((cell) => typeof cell !== 'string' && cell.code === code) ? code : undefined;
        return (
          <SectionRow
            key={row.code}
            {...{ row, cells, ...props }}
            pressed={getCodeInRow(pressed)}
            tabStop={getCodeInRow(tabStop)}
          />
        );
      })}
    </SeatRows>
  );
});
