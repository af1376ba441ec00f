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
  pressed?: PositionedSeat;
  tabStop?: PositionedSeat;
}

/**
 * Passes the selection to the sections, so that the aircraft around them does not re-render with
 * each press.
 */
export const SeatSelectionContext = createContext<SeatSelectionContextValue | null>(null);

interface Props extends Pick<SectionRowsProps, 'onPress'> {
  section: CabinSection;
  index: number;
  premiumCabin: PremiumCabin;
  note?: ReactNode;
  bedLayout: SectionRowsProps['bedLayout'];
  onShowMore?: (code: string) => void;
  onLayout: (index: number, top: number) => void;
}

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
  const { getSeatState, getSeatLabel, getSectionPrice, pressed, tabStop } =
    use(SeatSelectionContext)!;
  const { code } = section;
  const getCodeInSection = (position?: PositionedSeat) =>
    position?.section === index ? position.seat.code : undefined;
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
          pressed={getCodeInSection(pressed)}
          tabStop={getCodeInSection(tabStop)}
        />
      </View>
    </>
  );
};
