import type { AmenitiesModel } from '#/models/booking/amenities';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import type { BookingFormsOfPayment } from '#/models/booking/bookingFormsOfPayment';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import type { ChosenLegFare } from '#/models/booking/FareChoiceUIModel';
import type { FareFamily } from '#/models/booking/fareTypes';
import type { SearchedAirport, SearchedPassengers } from '#/models/booking/searchForm';
import type { FareSelection } from '#/models/booking/selectFare';
import type { SelectedSeat } from '#/models/booking/selectedSeats';
import type { LegSortOrder } from '#/models/booking/sortLegs';
import type { TravelerAncillaryFields } from '#/models/booking/TravelerAncillaryUIModel';
import type { SavedCard } from '#/models/profile/savedCards';
import type { Incident } from '#/services/incidents';

import type { BookingExtraTexts } from './bookingAncillaries';

export interface FlightSearch {
  origin: SearchedAirport;
  destination: SearchedAirport;
  passengers: SearchedPassengers;
  departing: string;
  returning?: string | null;
  flightType: string;
  fareFamily?: { code?: string } | null;
  [field: string]: unknown;
}

export const getSearchKey = (search: FlightSearch): string => {
  const { origin, destination, departing, returning, flightType } = search;
  const { ADULT, CHILD, INFANT } = search.passengers;
  const travelers = [ADULT, CHILD, INFANT];
  return [origin.code, destination.code, departing, returning, flightType, ...travelers].join();
};

export interface FlightFilters {
  sortBy?: 'recommended' | LegSortOrder | '';
  nonStop?: 'nonStop' | '';
  /** Only flights that the airline operates itself. */
  QVLeg?: 'QVLeg' | '';
  fareFamily?: FareFamily;
}

/** What a leg had before the traveler selected a seat that comes with a better fare. */
export interface FareBeforeSeat {
  legCode: string;
  fare: ChosenLegFare;
  upgradedTo: string;
  /** The seats and ancillaries that the better fare has removed. */
  removed?: {
    seats: readonly SelectedSeat[];
    /** The keys are the `indexId` of each traveler. */
    ancillaries: Readonly<Record<string, readonly TravelerAncillaryFields[]>>;
  };
}

export interface BookingState {
  bookingShoppingCart: BookingShoppingCartUIModel | null;
  /**
   * When the server last confirmed the cart, in milliseconds. The cart expires some time after. If
   * the user has left the cart and keeps its travelers, this is when they left it. Null if there is
   * neither, or if another tab has paid for the cart.
   */
  shoppingCartLastUpdate: number | null;
  /** The cart that was open when the app was closed. `place` is the number of its step. */
  earlierCart?: {
    cartId: string;
    lastUpdate: number;
    place?: number;
    isFareLocked?: boolean;
    /** The outbound flight, if the user was still selecting flights: the server may not have it yet. */
    outbound?: FareSelection;
  };
  /** The expired cart, until a new one contains its selection. */
  expiredCart?: BookingShoppingCartUIModel;
  faresBeforeSeats?: readonly FareBeforeSeat[];
  detailedFares: DetailedFaresUIModel | null;
  latestSearchNumber?: number;
  legToSelect: number;
  filters?: Record<number, FlightFilters | undefined>;
  originAirport: SearchedAirport | null;
  destinationAirport: SearchedAirport | null;
  newDepartingDate: string | null;
  newReturningDate: string | null;
  recentSearches: FlightSearch[];
  ancillaries: AncillaryOfferCollectionUIModel | null;
  cmsAncillaries?: BookingExtraTexts;
  /** Number of open screens of each booking step. */
  flowController: Record<number, number | undefined>;
  currentBookingFlowIndex?: number;
  /**
   * The travelers by slot; an empty slot has no entry. Changes of the member's profile apply to
   * them, except to values that were entered for this booking only. The next save, at the latest
   * the one before the payment, copies them to the cart.
   */
  selectedPassengers?: BookingTravelerSimplifiedModel[];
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
  /** True once the user has accepted or declined the insurance. */
  enableInsuranceAncillarySelect: boolean;
  hasAcceptedTUACharge: boolean;
  paymentMethods?: BookingFormsOfPayment;
  loadingConfirmation?: boolean;
  errorOnService?: boolean;
  error?: Incident | null;
  /** Keys are the flight codes of a leg, joined by dots. */
  amenitiesByCode?: Record<string, readonly AmenitiesModel[] | undefined>;
  fareRules?: string;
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
