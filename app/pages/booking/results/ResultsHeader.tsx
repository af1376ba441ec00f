import { memo } from 'react';
import { useSelector } from 'react-redux';

import type { Leg } from '#/models/booking/Leg';
import type { RootState } from '#/store/asyncActions';
import {
  getBookingDepartingDate,
  getBookingReturningDate,
  getFlightOptions,
  isRoundTripSearched,
} from '#/store/booking/bookingResults';

import { useAirportFee } from './AirportFeeProvider';
import { DateStrip } from './DateStrip';
import { getDateTabs } from './dateTabs';
import type { FareCriteria } from './fares';

const NO_LEGS: readonly Leg[] = [];

interface Props {
  legIndex: number;
  fareCriteria: FareCriteria;
  isLoaded: boolean;
}

export const ResultsHeader = memo(({ legIndex, fareCriteria, isLoaded }: Props) => {
  const [withFee] = useAirportFee();
  const departing = useSelector(getBookingDepartingDate);
  const returning = useSelector(getBookingReturningDate);
  const isRoundTrip = useSelector(isRoundTripSearched);
  const legs = useSelector((state: RootState) =>
    isLoaded ? getFlightOptions(state, legIndex) : NO_LEGS,
  );
  const alternateDates = useSelector(({ booking }: RootState) =>
    isLoaded ? booking.detailedFares?.alternateDates : null,
  );
  const tabs = getDateTabs({
    legIndex,
    departing,
    returning: isRoundTrip ? returning : null,
    legs,
    alternateDates,
    withFee,
    fareCriteria,
  });
  return <DateStrip legIndex={legIndex} tabs={tabs} />;
});
