import type { AirportsMapUIModel } from './AirportsMapUIModel';
import { formatDay } from './flightTimes';
import { isMultiCityTrip, isRoundTrip } from './itinerary';
import type { PNRUIModel } from './PNRUIModel';

export interface TripSummary {
  departureCity: string;
  arrivalCity: string;
  departureAirport: string;
  arrivalAirport: string;
  isRoundTrip: boolean;
  isMultiCity: boolean;
  /**
   * The planned day, such as "jue 24 dic", in the language of the app. The expected one would
   * mislead travelers when a flight is delayed past midnight, because the card shows no time.
   */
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
    departureDate: formatDay(first?.departureDateTime, language),
    returnDate: isReturning ? formatDay(legs.at(-1)?.departureDateTime, language) : '',
    travelers: pnr.getNumberOfPassengers() || pnr.passengerNumbers || 0,
  };
}
