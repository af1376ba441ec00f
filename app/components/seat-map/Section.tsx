import { createContext, type ReactNode, use } from 'react';
import { View } from 'react-native';

import type { FrontCabin } from '#/models/trips/frontCabin';

import type { CabinSection } from './cabin';
import { Rows, type RowsProps } from './Rows';
import type { PlacedSeat } from './seatPlaces';
import { SectionHeading } from './SectionHeading';

interface Choosing extends Pick<RowsProps, 'stateOf' | 'labelOf'> {
  priceOf?: (sectionCode: string) => string | undefined;
  /** The seat that the open panel is about. */
  pressed?: PlacedSeat;
  /** Where the Tab key enters. */
  entry?: PlacedSeat;
}

/** Reaches the seats past the aircraft, which stays as it is while they are chosen. */
export const ChoosingContext = createContext<Choosing | null>(null);

interface Props extends Pick<RowsProps, 'onPress'> {
  section: CabinSection;
  /** Its place in the cabin. */
  index: number;
  front: FrontCabin;
  /** What is special about the cabin in front, unless it floats over the map. */
  note?: ReactNode;
  /** Of the seats in front. */
  beds: RowsProps['beds'];
  onShowMore?: (code: string) => void;
  onLayout: (index: number, top: number) => void;
}

/** A part of the cabin, with its name above its seats. */
export const Section = ({
  section,
  index,
  front,
  note,
  beds,
  onPress,
  onShowMore,
  onLayout,
}: Props) => {
  const { stateOf, labelOf, priceOf, pressed, entry } = use(ChoosingContext)!;
  const { code } = section;
  const ifHere = (place?: PlacedSeat) => (place?.section === index ? place.seat.code : undefined);
  return (
    <>
      <SectionHeading {...{ code, cabin: front, price: priceOf?.(code), onShowMore }} />
      {code === 'FIRST_CLASS' && note}
      <View onLayout={({ nativeEvent }) => onLayout(index, nativeEvent.layout.y)}>
        <Rows
          {...{ section, stateOf, labelOf, onPress }}
          beds={code === 'FIRST_CLASS' && front === 'ALTIVA_ONE' ? beds : undefined}
          pressed={ifHere(pressed)}
          entry={ifHere(entry)}
        />
      </View>
    </>
  );
};
