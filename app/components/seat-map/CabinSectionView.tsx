import { createContext, type ReactNode, use } from 'react';
import { View } from 'react-native';

import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

import type { CabinSection } from './cabin';
import { SectionRows, type SectionRowsProps } from './SectionRows';
import type { PositionedSeat } from './seatPositions';
import { SectionHeading } from './SectionHeading';

interface SeatSelectionContextValue extends Pick<
  SectionRowsProps,
  'getSeatState' | 'getSeatLabel'
> {
  getSectionPrice?: (sectionCode: string) => string | undefined;
  /** The seat that the open panel is about. */
  pressed?: PositionedSeat;
  /** Where the Tab key enters. */
  entry?: PositionedSeat;
}

/** Reaches the seats past the aircraft, which stays as it is while they are chosen. */
export const SeatSelectionContext = createContext<SeatSelectionContextValue | null>(null);

interface Props extends Pick<SectionRowsProps, 'onPress'> {
  section: CabinSection;
  /** Its place in the cabin. */
  index: number;
  premiumCabin: PremiumCabin;
  /** What is special about the cabin in front, unless it floats over the map. */
  note?: ReactNode;
  /** Of the seats in front. */
  bedLayout: SectionRowsProps['bedLayout'];
  onShowMore?: (code: string) => void;
  onLayout: (index: number, top: number) => void;
}

/** A part of the cabin, with its name above its seats. */
export const CabinSectionView = ({
  section,
  index,
  premiumCabin,
  note,
  bedLayout,
  onPress,
  onShowMore,
  onLayout,
}: Props) => {
  const { getSeatState, getSeatLabel, getSectionPrice, pressed, entry } =
    use(SeatSelectionContext)!;
  const { code } = section;
  const ifHere = (place?: PositionedSeat) =>
    place?.section === index ? place.seat.code : undefined;
  return (
    <>
      <SectionHeading
        {...{ code, cabin: premiumCabin, price: getSectionPrice?.(code), onShowMore }}
      />
      {code === 'FIRST_CLASS' && note}
      <View onLayout={({ nativeEvent }) => onLayout(index, nativeEvent.layout.y)}>
        <SectionRows
          {...{ section, getSeatState, getSeatLabel, onPress }}
          bedLayout={
            code === 'FIRST_CLASS' && premiumCabin === 'ALTIVA_ONE' ? bedLayout : undefined
          }
          pressed={ifHere(pressed)}
          entry={ifHere(entry)}
        />
      </View>
    </>
  );
};
