import type { FareFamily } from './fareTypes';
import type { TripType } from './tripTypes';

export interface SearchedAirport {
  code: string;
  city?: string;
  country?: string;
}

export interface SearchedPassengers {
  ADULT: number;
  CHILD: number;
  INFANT: number;
  promoCode?: string | null;
}

/** The family that somebody would like to fly in, with its name as it was chosen. */
export interface PreferredFareFamily {
  code: FareFamily;
  name: string;
}

/** What is filled in of a search. A field that was emptied is the empty text; dates are "2026-05-01". */
export interface SearchForm {
  flightType?: TripType;
  origin?: SearchedAirport | '';
  destination?: SearchedAirport | '';
  departing?: string;
  returning?: string;
  passengers?: SearchedPassengers;
  fareFamily?: PreferredFareFamily | null;
  promocode?: string;
  /** The travellers come under the rules of the United States, which ask why somebody flies to Cuba. */
  isUSAPax?: boolean;
}

declare module '#/models/forms/FormFields' {
  interface FormFields {
    bookAFlight: keyof SearchForm | 'passengers.promoCode';
  }
}
