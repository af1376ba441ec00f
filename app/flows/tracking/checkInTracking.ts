import {
  ANALYTICS_TIME_FORMAT,
  getLegAirline,
  getLegDepartureTime,
  getLegRegion,
  getLegRoute,
  getPassengerStatus,
} from '#/analytics/legParameters';
import { toDate } from '#/config/dates';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import type { ReachedStep } from './flowTracking';

interface CheckInStep {
  shoppingCartModel: CartPNR;
  pnrUIModel: { flightItineraryType?: string };
  legUIModel: BookedLegUIModel;
  stepCheckin: ReachedStep;
}

export const getTrackEventCheckInStepParams = ({
  shoppingCartModel,
  pnrUIModel,
  legUIModel,
  stepCheckin,
}: CheckInStep) => {
  const travelers = shoppingCartModel.getAllTravelers().toArray();
  return {
    checkinRoute: getLegRoute(legUIModel),
    typeRoute: legUIModel.legNumber === 1 ? 'Departure' : 'Return',
    typeFlight: pnrUIModel.flightItineraryType || 'NA',
    stepCheckin,
    departureTime: getLegDepartureTime(legUIModel),
    checkinTime: toDate().format(ANALYTICS_TIME_FORMAT),
    passengersNumber: travelers.length,
    passengerStatus: getPassengerStatus(travelers),
    airline: getLegAirline(legUIModel),
    region: getLegRegion(legUIModel),
  };
};

export const getTrackEventBoardingPassDetailParams = ({
  action,
  legUIModel,
}: {
  action: string;
  legUIModel: BookedLegUIModel;
}) => ({ action, airline: getLegAirline(legUIModel), region: getLegRegion(legUIModel) });
