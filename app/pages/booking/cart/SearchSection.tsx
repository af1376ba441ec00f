import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import { formatDateSmall } from '#/config/dates';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getBookingRoute } from '#/store/bookingRoute';
import { getLanguage } from '#/store/sessionSelectors';

import { Route } from '#/components/purchase/Route';

export const SearchSection = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const { origin, destination, isRoundTrip } = useSelector(getBookingRoute);
  const dates = cart
    .getAllSegments()
    .map(([first]) => formatDateSmall(first?.departureDateTime ?? undefined, language));
  const { A = 0, C = 0, I = 0 } = cart.getTravelersNumberByCodeFromTravelersCode();
  const passengerCounts = [
    A > 0 && t.plural('NATIVE_NUMBER_OF_ADULTS', A),
    C > 0 && t.plural('NATIVE_NUMBER_OF_CHILDREN', C),
    I > 0 && t.plural('NATIVE_NUMBER_OF_INFANTS', I),
  ];
  return (
    <>
      <Route
        from={origin.city || origin.code}
        to={destination.city || destination.code}
        isRoundTrip={isRoundTrip}
      />
      {dates.length > 0 && <Text tone="secondary">{dates.join(' – ')}</Text>}
      <Text tone="secondary">{passengerCounts.filter(Boolean).join(', ')}</Text>
    </>
  );
};
