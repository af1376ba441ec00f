import type { AirportsMapUIModel } from './AirportsMapUIModel';
import { formatDepartureDay } from './flightTimes';
import { isMultiCityTrip, isRoundTrip } from './itinerary';
import type { PNRUIModel } from './PNRUIModel';

export interface TripSummary {
  departureCity: string;
  arrivalCity: string;
  departureAirport: string;
  arrivalAirport: string;
  isRoundTrip: boolean;
  isMultiCity: boolean;
  /** Such as "jue 24 dic", in the language of the app. */
  departureDate: string;
  returnDate: string;
  travelers: number;
}

export function summarizeTrip(
  pnr: PNRUIModel,
  airports: AirportsMapUIModel,
  language: string,
): TripSummary {
  const legs = pnr.getAllLegs();
  const [first] = legs;
  const isReturning = isRoundTrip(legs);
  const toCity = (code = '') => airports.getAirportCityByCode(code) || code;
  return {
    departureCity: toCity(first?.departureAirportCode),
    arrivalCity: toCity(first?.arrivalAirportCode),
    departureAirport: first?.departureAirportCode ?? '',
    arrivalAirport: first?.arrivalAirportCode ?? '',
    isRoundTrip: isReturning,
    isMultiCity: isMultiCityTrip(legs),
    departureDate: formatDepartureDay(first, language),
    returnDate: isReturning ? formatDepartureDay(legs.at(-1), language) : '',
    travelers: pnr.getNumberOfPassengers() || pnr.passengerNumbers || 0,
  };
}
