import { useSelector } from 'react-redux';

import { getPassengersDescription } from '#/components/purchase/getPassengersDescription';
import { Route } from '#/components/purchase/Route';
import { Text } from '#/components/text';
import { formatDateSmall } from '#/config/dates';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { parsePassengerCounts } from '#/models/booking/searchCodes';
import { getBookingRoute } from '#/store/booking/bookingRoute';
import { getLanguage } from '#/store/sessionSelectors';

export const SearchSection = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const language = useSelector(getLanguage);
  const { origin, destination, isRoundTrip } = useSelector(getBookingRoute);
  const dates = cart
    .getAllSegments()
    .map(([first]) => formatDateSmall(first?.departureDateTime ?? undefined, language));
  return (
    <>
      <Route
        from={origin.city || origin.code}
        to={destination.city || destination.code}
        isRoundTrip={isRoundTrip}
      />
      {dates.length > 0 && <Text tone="secondary">{dates.join(' – ')}</Text>}
      <Text tone="secondary">
        {getPassengersDescription(parsePassengerCounts(cart.travelersCode))}
      </Text>
    </>
  );
};
