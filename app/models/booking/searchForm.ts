import type { FareFamily } from './fareTypes';
import type { PassengerCounts } from './passengerTypes';
import type { TripType } from './tripTypes';

export interface SearchedAirport {
  code: string;
  city?: string;
  country?: string;
}

export interface SearchedPassengers extends PassengerCounts {
  promoCode?: string | null;
}

export interface PreferredFareFamily {
  code: FareFamily;
  name: string;
}

/**
 * Values that the user has entered. A cleared field is an empty string, and dates look like
 * "2026-05-01".
 */
export interface SearchForm {
  flightType?: TripType;
  origin?: SearchedAirport | '';
  destination?: SearchedAirport | '';
  departing?: string;
  returning?: string;
  passengers?: SearchedPassengers;
  fareFamily?: PreferredFareFamily | null;
  promocode?: string;
  /**
   * True if the rules of the United States apply: the travelers have to declare why they travel to
   * Cuba.
   */
  isUSAPax?: boolean;
}

declare module '#/models/forms/FormFields' {
  interface FormFields {
    bookAFlight: keyof SearchForm | 'passengers.promoCode';
  }
}
