import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { colors } from '#/config/theme';
import type { Leg } from '#/models/booking/Leg';
import type { RootState } from '#/store/asyncActions';
import {
  getBookingDepartingDate,
  getBookingReturningDate,
  getLegs,
  isRoundTripSearched,
} from '#/store/bookingResults';

import { getWishedFares } from '#/store/bookingSearch';

import { useAirportFee } from './withAirportFee';
import { DateStrip } from './DateStrip';
import { getDateTabs } from './dateTabs';
import type { Buyer } from './fares';
import { FilterButton } from './FilterButton';

const NO_LEGS: readonly Leg[] = [];

interface Props {
  legIndex: number;
  buyer: Buyer;
  /** The flights of the searched day are there. */
  isKnown: boolean;
  onApplyFilters: () => void;
}

/** The days to choose from, always in view. */
export const ResultsHeader = memo(({ legIndex, buyer, isKnown, onApplyFilters }: Props) => {
  const [withFee] = useAirportFee();
  const departing = useSelector(getBookingDepartingDate);
  const returning = useSelector(getBookingReturningDate);
  const wished = useSelector(getWishedFares);
  const isRoundTrip = useSelector(isRoundTripSearched);
  const legs = useSelector((state: RootState) => (isKnown ? getLegs(state, legIndex) : NO_LEGS));
  const alternateDates = useSelector(({ booking }: RootState) =>
    isKnown ? booking.detailedFares?.alternateDates : null,
  );
  const tabs = getDateTabs({
    legIndex,
    departing,
    returning: isRoundTrip ? returning : null,
    legs,
    alternateDates,
    withFee,
    buyer,
    wished,
  });
  return (
    <View style={styles.header}>
      <DateStrip legIndex={legIndex} tabs={tabs} />
      {legs.length > 0 && <FilterButton legIndex={legIndex} onApplyFilters={onApplyFilters} />}
    </View>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', backgroundColor: colors.WHITE },
});
