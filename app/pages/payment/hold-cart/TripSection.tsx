import { useSelector } from 'react-redux';

import { getPassengersDescription } from '#/components/purchase/getPassengersDescription';
import { Route } from '#/components/purchase/Route';
import { Text } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

import { getTravelerNamesByType } from '../shared/travelers';

export const TripSection = ({ pnr, cart }: { pnr: PNRUIModel; cart: CartPNR }) => {
  const trip = useSelector((state: RootState) => getTripSummary(state, pnr));
  const { ADULT, CHILD, INFANT } = getTravelerNamesByType(cart);
  const dates = [trip.departureDate, trip.isRoundTrip && trip.returnDate].filter(Boolean);
  return (
    <>
      <Route from={trip.departureCity} to={trip.arrivalCity} isRoundTrip={trip.isRoundTrip} />
      <Text tone="secondary">{dates.join(' – ')}</Text>
      <Text tone="secondary">
        {getPassengersDescription({
          ADULT: ADULT.length,
          CHILD: CHILD.length,
          INFANT: INFANT.length,
        })}
      </Text>
    </>
  );
};
