import { useSelector } from 'react-redux';

import { Route } from '#/components/purchase/Route';
import { Text, useTranslations } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

import { getTravelerNamesByType, PEOPLE, PASSENGER_TYPES } from '../shared/travelers';

export const TripSection = ({ pnr, cart }: { pnr: PNRUIModel; cart: CartPNR }) => {
  const t = useTranslations();
  const trip = useSelector((state: RootState) => getTripSummary(state, pnr));
  const namesByType = getTravelerNamesByType(cart);
  const dates = [trip.departureDate, trip.isRoundTrip && trip.returnDate].filter(Boolean);
  const counts = PASSENGER_TYPES.filter((type) => namesByType[type].length > 0).map((type) =>
    t.plural(PEOPLE[type], namesByType[type].length),
  );
  return (
    <>
      <Route from={trip.departureCity} to={trip.arrivalCity} isRoundTrip={trip.isRoundTrip} />
      <Text tone="secondary">{dates.join(' – ')}</Text>
      <Text tone="secondary">{counts.join(', ')}</Text>
    </>
  );
};
