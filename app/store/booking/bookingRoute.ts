import { createSelector } from 'reselect';

import { getDisplayAirportCode } from '#/models/booking/bridgePasses';
import { type TripType, TripTypes } from '#/models/booking/tripTypes';
import type { RootState } from '#/store/asyncActions';

import { getSearchForm } from './bookingSearch';

interface RouteEndpoint {
  code: string;
  city: string;
}

export interface BookingRoute {
  origin: RouteEndpoint;
  destination: RouteEndpoint;
  isRoundTrip: boolean;
}

export const getBookingRoute = createSelector(
  [
    ({ booking }: RootState) => booking.bookingShoppingCart,
    getSearchForm,
    ({ airport }: RootState) => airport.airportsMapModel,
  ],
  (cart, search, airports): BookingRoute => {
    const createEndpoint = (
      cartCode?: string | null,
      searchAirport?: { code: string } | '',
    ): RouteEndpoint => {
      const code = cartCode || (searchAirport ? searchAirport.code : '');
      return {
        code: getDisplayAirportCode(code, cart, 0),
        city: airports.getAirportCityByCode(code),
      };
    };
    const type: TripType | null | undefined = cart?.getTripType() ?? search.flightType;
    return {
      origin: createEndpoint(cart?.getOriginByLegIndex(0), search.origin),
      destination: createEndpoint(cart?.getDestinationByLegIndex(0), search.destination),
      isRoundTrip: type !== TripTypes.ONE_WAY,
    };
  },
);
