import { memo } from 'react';
import { useSelector } from 'react-redux';

import type { Leg } from '#/models/booking/Leg';
import type { RootState } from '#/store/asyncActions';
import {
  getBookingDepartingDate,
  getBookingReturningDate,
  getLegs,
  isRoundTripSearched,
} from '#/store/bookingResults';

import { useAirportFee } from './withAirportFee';
import { DateStrip } from './DateStrip';
import { getDateTabs } from './dateTabs';
import type { Buyer } from './fares';

const NO_LEGS: readonly Leg[] = [];

interface Props {
  legIndex: number;
  buyer: Buyer;
  /** The flights of the searched day are there. */
  isKnown: boolean;
}

/** The days to choose from, always in view. */
export const ResultsHeader = memo(({ legIndex, buyer, isKnown }: Props) => {
  const [withFee] = useAirportFee();
  const departing = useSelector(getBookingDepartingDate);
  const returning = useSelector(getBookingReturningDate);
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
  });
  return <DateStrip legIndex={legIndex} tabs={tabs} />;
});
