import type { AmenitiesModel } from '#/models/booking/amenities';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import type { BookingFormsOfPayment } from '#/models/booking/bookingFormsOfPayment';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import type { ChosenLegFare } from '#/models/booking/FareChoiceUIModel';
import type { FareFamily } from '#/models/booking/fareTypes';
import type { LegSortOrder } from '#/models/booking/sortLegs';
import type { SavedCard } from '#/models/profile/savedCards';
import type { Incident } from '#/services/incidents';

import type { BookingExtraTexts } from './bookingAncillaries';

interface Airport {
  code: string;
  city?: string;
  country?: string;
}

/** The values of the search form. */
export interface FlightSearch {
  origin: Airport;
  destination: Airport;
  passengers: { ADULT: number; CHILD: number; INFANT: number; promoCode?: string | null };
  departing: string;
  returning?: string | null;
  flightType: string;
  fareFamily?: { code?: string } | null;
  [field: string]: unknown;
}

/** What two searches for the same trip have in common. */
export const getSearchKey = (search: FlightSearch): string => {
  const { origin, destination, departing, returning, flightType } = search;
  const { ADULT, CHILD, INFANT } = search.passengers;
  const travelers = [ADULT, CHILD, INFANT];
  return [origin.code, destination.code, departing, returning, flightType, ...travelers].join();
};

export interface FlightFilters {
  /** Nothing where no order is chosen: the best ones then come first too. */
  sortBy?: 'recommended' | LegSortOrder | '';
  /** Direct flights only. */
  nonStop?: 'nonStop' | '';
  /** Only what the airline flies itself. */
  QVLeg?: 'QVLeg' | '';
  /** Only flights with a fare of this family. */
  fareFamily?: FareFamily;
}

/** The fare that a leg had before a seat in front has brought a better one. */
export interface FareBeforeSeat {
  legCode: string;
  fare: ChosenLegFare;
  /** The type of the better one. */
  upgradedTo: string;
}

export interface BookingState {
  bookingShoppingCart: BookingShoppingCartUIModel | null;
  /**
   * When the airline has answered last for the cart, in milliseconds: from then on it keeps the price for a while. Without
   * a cart, when somebody has left one and goes on with its people. Nothing where there is neither.
   */
  shoppingCartLastUpdate: number | null;
  /** The cart from before the app was closed, and the step that was open then. */
  earlierCart?: { cartId: string; lastUpdate: number; place?: number };
  /** What was chosen in a cart that has expired, until the new one has it. */
  expiredCart?: BookingShoppingCartUIModel;
  /** Whoever gives such a seat back has these fares again. */
  faresBeforeSeats?: readonly FareBeforeSeat[];
  detailedFares: DetailedFaresUIModel | null;
  /** The number of the search that has brought them. The answer to an earlier one comes too late. */
  latestSearchNumber?: number;
  /** The leg whose flights are being chosen, from 0. */
  legToSelect: number;
  filters?: Record<number, FlightFilters | undefined>;
  originAirport: Airport | null;
  destinationAirport: Airport | null;
  newDepartingDate: string | null;
  newReturningDate: string | null;
  /** The latest first, each trip once. */
  recentSearches: FlightSearch[];
  ancillaries: AncillaryOfferCollectionUIModel | null;
  cmsAncillaries?: BookingExtraTexts;
  /** How many screens of each booking step are open. */
  flowController: Record<number, number | undefined>;
  currentBookingFlowIndex?: number;
  /**
   * Who flies, by slot; an empty slot has no entry. They follow the member's profile in all that was not typed for this
   * booking alone, and the cart has them as they are here from its next save on, at the latest that before the payment.
   */
  selectedPassengers?: BookingTravelerSimplifiedModel[];
  /** Cards typed or corrected for this booking, as far as they are drawn: without numbers and codes. */
  bookingCachedCards?: readonly SavedCard[];
  MSIdetails?: { total?: number; numberOfMonths?: number; tax?: number };
  cashFeeCharge?: { cashFeeCharge?: number; cashFeeChargeTax?: number };
  upsell: {
    previousFamilyFare: string;
    nextFamilyFare: string;
    revenueUpsell: number;
    revenueWithoutUpsell: number;
  } | null;
  flexibility: { hasFlexibility: boolean; diff: number } | null;
  isSavedCard?: boolean;
  profileActionFail?: { action: unknown; showError: boolean };
  /** The travellers have answered the offer of an insurance, one way or the other. */
  enableInsuranceAncillarySelect: boolean;
  hasAcceptedTUACharge: boolean;
  paymentMethods?: BookingFormsOfPayment;
  loadingConfirmation?: boolean;
  errorOnService?: boolean;
  error?: Incident | null;
  /** By the flight codes of a leg, joined by dots. */
  amenitiesByCode?: Record<string, readonly AmenitiesModel[] | undefined>;
  fareRules?: string;
  /** The card to add to the profile once it has paid. */
  cardToSave?: SavedCard;
}

export const initialBookingState: BookingState = {
  bookingShoppingCart: null,
  shoppingCartLastUpdate: null,
  detailedFares: null,
  legToSelect: 0,
  originAirport: null,
  destinationAirport: null,
  newDepartingDate: null,
  newReturningDate: null,
  recentSearches: [],
  ancillaries: null,
  flowController: {},
  upsell: null,
  flexibility: null,
  enableInsuranceAncillarySelect: false,
  hasAcceptedTUACharge: false,
};
