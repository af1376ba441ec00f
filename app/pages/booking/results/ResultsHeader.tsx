import { useSelector } from 'react-redux';

import { TripTypes } from '#/models/booking/tripTypes';
import type { RootState } from '#/store/asyncActions';
import { getBookingDepartingDate, getBookingReturningDate, getLegs } from '#/store/bookingResults';
import { getSearchForm } from '#/store/bookingSearch';

import { DateStrip } from './DateStrip';
import { getDateTabs } from './dateTabs';

interface Props {
  legIndex: number;
  seats: number;
  withFee: boolean;
  /** The flights of the searched day are there. */
  isKnown: boolean;
}

/** The days to choose from, always in view. */
export const ResultsHeader = ({ legIndex, seats, withFee, isKnown }: Props) => {
  const departing = useSelector(getBookingDepartingDate);
  const returning = useSelector(getBookingReturningDate);
  const isRoundTrip = useSelector(
    (state: RootState) => getSearchForm(state).flightType === TripTypes.ROUND_TRIP,
  );
  const legs = useSelector((state: RootState) => getLegs(state, legIndex));
  const alternateDates = useSelector(
    ({ booking }: RootState) => booking.detailedFares?.alternateDates,
  );
  const tabs = getDateTabs({
    legIndex,
    departing,
    returning: isRoundTrip ? returning : null,
    legs: isKnown ? legs : [],
    alternateDates: isKnown ? alternateDates : null,
    withFee,
    seats,
  });
  return <DateStrip legIndex={legIndex} tabs={tabs} />;
};
