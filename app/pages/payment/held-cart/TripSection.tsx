import { useSelector } from 'react-redux';

import { Route } from '#/components/purchase/Route';
import { Text, useTexts } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

import { getPeople, PEOPLE, PERSON_TYPES } from '../shared/people';

/** From where to where, when, and how many. */
export const TripSection = ({ pnr, cart }: { pnr: PNRUIModel; cart: CartPNR }) => {
  const t = useTexts();
  const trip = useSelector((state: RootState) => getTripSummary(state, pnr));
  const people = getPeople(cart);
  const dates = [trip.departureDate, trip.isRoundTrip && trip.returnDate].filter(Boolean);
  const counts = PERSON_TYPES.filter((type) => people[type].length > 0).map((type) =>
    t.count(PEOPLE[type], people[type].length),
  );
  return (
    <>
      <Route from={trip.departureCity} to={trip.arrivalCity} isRoundTrip={trip.isRoundTrip} />
      <Text tone="quiet">{dates.join(' – ')}</Text>
      <Text tone="quiet">{counts.join(', ')}</Text>
    </>
  );
};
