import type { AirportsMapUIModel } from './AirportsMapUIModel';
import type { WallClock } from './dates';
import { isMultiCityTrip, isRoundTrip } from './itinerary';
import type { PNRUIModel } from './PNRUIModel';

/** What the cards of a trip tell at a glance. */
export interface TripSummary {
  departureCity: string;
  arrivalCity: string;
  departureAirport: string;
  arrivalAirport: string;
  isRoundTrip: boolean;
  isMultiCity: boolean;
  /** "jue 24 dic", in the app's language. */
  departureDate: string;
  /** The day of the way back, empty without one. */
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
  const toDay = (time?: WallClock) => time?.locale(language).format('ddd D MMM') ?? '';
  return {
    departureCity: toCity(first?.departureAirportCode),
    arrivalCity: toCity(first?.arrivalAirportCode),
    departureAirport: first?.departureAirportCode ?? '',
    arrivalAirport: first?.arrivalAirportCode ?? '',
    isRoundTrip: isReturning,
    isMultiCity: isMultiCityTrip(legs),
    departureDate: toDay(first?.departureDateTime),
    returnDate: isReturning ? toDay(legs.at(-1)?.departureDateTime) : '',
    travelers: pnr.carts.getNumberOfTravelers() || pnr.getNumberOfPassengers() || 0,
  };
}
