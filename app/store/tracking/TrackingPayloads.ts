import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { getMemberParameters } from '#/models/profile/getMemberParameters';
import type { Clid, CorporateRecognition } from '#/models/trips/PNRUIModel';
import type { FlightSearch } from '#/reducers/bookingState';
import type { Incident } from '#/services/incidents';

type Text = string | null;

interface PromotionShown {
  key: number | string;
  title?: Text;
  type?: Text;
}

interface OfferShown {
  id?: string | number;
  key?: number;
  title?: Text;
  body?: Text;
  discount?: string | number | null;
  /** What it offers: "DAZavi", "Hertz", "ZIV" or "Zonda Kit". */
  type?: Text;
  creative?: Text;
}

interface SavedTraveler {
  successfulAction: string;
  gender?: Text;
  hasEmergencyContact: boolean;
  hasPassport: boolean;
}

interface CardBenefit {
  cardName?: Text;
  benefit?: Text;
  screenName: string;
}

interface Subscription {
  /** True if the user turns the notifications on, false if off. */
  actionType: boolean;
  origin?: string;
  destination?: string;
}

interface SeatAlert {
  alertType: string;
  route: string;
  flightType?: string;
  flow: string;
}

interface CorporateSeats {
  pnr: { pnrCode?: string; clid?: Clid | null };
  seats: readonly { seatChoice?: object | null }[];
  route: string;
}

/**
 * A bag that a press has added to the cart. If one press adds several bags, each is tracked
 * separately.
 */
interface SelectedBag {
  clicked: boolean;
  ecommerce: {
    click: {
      actionField?: { list: string };
      products: readonly [
        {
          id?: string;
          name?: string;
          variant?: string;
          price?: number;
          currencyCode?: string;
          position?: number;
          [field: string]: unknown;
        },
      ];
    };
  };
}

interface Checkout {
  url_value: string;
  flight_type?: string;
  origin: string;
  destination: string;
  service_class: string;
  travelersCode?: string;
  travelDates: string;
  storefront: string;
  formOfPayment?: string;
  isSavedCC?: string;
  flow: string;
  pnrCode: string;
}

interface ScannedVisa {
  event: string;
  eventAction: string;
  eventCategory: string;
  eventLabel: string;
}

type VisaReport = ScannedVisa | { payload?: VisaReport };

interface FareOffer {
  route: string;
  flightType?: string;
  region?: string;
  revenueUPSELLModal?: number;
  revenueUPSELLOriginal?: number;
  revenueUpsellModal?: number;
  revenueUpsellOriginal?: number;
  originalClassTypeUPSELL?: string;
  newClassTypeUPSELL?: string;
  currencyCode?: Text;
  id?: string;
  name?: string;
  creative?: string;
  position?: string;
}

interface ContentFailure {
  errorCode: string;
  errorMsg: string;
  errorActionable?: string;
  [field: string]: unknown;
}

export interface TrackingPayloads {
  // Screens, navigation and app start
  /** How long the screen was visible. Missing when the screen opens. */
  SCREEN_VIEWS: { screenName: string; time?: string };
  TOUCH_FOOTER_NAV: string;
  TOUCH_MENU_OPTION: { section: string; item: string };
  START_TOUR: void;
  SKIP_TOUR: void;
  APP_START_USER_DATA: {
    rivididazoID: string;
    userType: string;
    PNR: string;
    windowType: string;
    countrySelected: string;
    languageSelected: string;
  };
  MODAL_IMPRESSION: string;
  MODAL_TOUCH_BUTTON: string;

  // Errors and engagement attributes
  ERROR_API: { incident?: Incident };
  ERROR_CMS: { incident: Incident } | ContentFailure;
  LOGIN_ERROR: { msg?: string };
  UPDATE_ENGAGEMENT_SEGMENTS: void;
  UPDATE_ENGAGEMENT_USER_PROFILE: void;

  // Sign-in, profile and settings
  LOGIN: {
    actionType: string;
    screenName?: string;
    tierP?: string;
    /** The member's number. */
    rivididazoIDP?: string;
    touchPoint?: string;
    event?: ReturnType<typeof getMemberParameters>;
  };
  STEP: { ffNumber?: string | number | null; tier?: Text };
  REGISTER_PROFILE: void;
  LQ_CONNECTION_FAILED: void;
  PAX: SavedTraveler;
  ADD_CARD: { successfulAction: string; cardName: string };
  PROFILE_INFO: void;
  REDEEM: CardBenefit;
  REDEEM_IMPRESSION: CardBenefit;
  HOME_VISA: { cardName: string; beneficio: string; clickBeneficio: string; screenName: string };
  SCAN_CARD: void;
  SETTINGS_ENTER_OPTION: string;
  LQ_TIER_EVENT: string;
  LQ_CALL_PHONE_NUMBER: string;
  NOTIFICATIONS_OPTION_UPDATE: boolean;
  EDIT_PASSENGER_INFO: void;
  SEE_LOYALTY_BENEFITS: void;
  ADDED_CORPORATE_NUMBER: string | number;
  IMPRESSION_BANNER_REINSTALAR: {
    eventAction: string;
    eventCategory: string;
    eventLabel: string;
    name: string;
  };
  FAQ_IMPRESSION: { screenName: string };
  FAQ_SELECT: { screenName: string; clickAction: string };

  // Home, promotions and banners
  VIEW_PROMOTION: PromotionShown & { clickAction?: Text };
  ADD_PROMOTION_IMPRESSION: PromotionShown;
  ADD_PROMOTION_IMPRESSION_CR: {
    route: string;
    pnr: string;
    emd: string;
    ffCorporateProgram?: Text;
    corporateRecognition?: CorporateRecognition | null;
    position: number | string;
  };
  SELECT_PROMOTION: { id?: unknown; name?: Text; creativeName?: Text; slot: string };
  T_Y_C: void;
  PRODUCT_IMPRESSION_GENERIC_ANCILLARY: OfferShown;
  PRODUCT_CLICK_GENERIC_ANCILLARY: OfferShown;
  PRODUCT_IMPRESSION_SEATCAR_ANCILLARY: OfferShown;
  PRODUCT_CLICK_SEATCAR_ANCILLARY: OfferShown;
  PROFILE_TRIPS: { myTripsType: string; numRes?: number };
  TSA_IMPRESSION: void;
  TSA_LEARN_MORE_CLICK: void;

  // My trips, trip detail and waiting lists. Legs have the form "MEX | CUN".
  TOUCH_EVENT_ADD_TRIP: void;
  TOUCH_EVENT_FAQ: string;
  TOUCH_EVENT_CHECKIN: string;
  TOUCH_EVENT_UPGRADE: string;
  TOUCH_EVENT_MANAGE: string;
  TOUCH_EVENT_DETAILS: string;
  TOUCH_EVENT_BAGGAGE: string;
  TOUCH_TRIP_EVENT: { event: string; segment: string };
  TRIP_DETAIL_ACTION: void;
  MODIFY_RESERVATION: void;
  RESERVATION_FOUND: void;
  RETRIEVE_PNR_FAILED: { reservationType: string };
  PNR_SUBSCRIPTION: Subscription & { pnr: string };
  WAITING_LIST_VIEW_LIST_HOME: void;
  WAITING_LIST_VIEW_LIST_MYTRIPS: void;
  WAITING_LIST_BOARDING_PASS_HOME: void;
  WAITING_LIST_BOARDING_PASS_MYTRIPS: void;
  WAITING_LIST_BOARDING_PASS_CHECKIN: void;
  WAITING_LIST_UPGRADE: void;
  WAITING_LIST_STANBY: void;
  WAITING_LIST_RESERVATION_OPEN_IMPRESSION: void;
  WAITING_LIST_RESERVATION_OPEN_CLICK: 'Go Back' | 'Continue';
  WAITING_LIST_RESERVATION_CLOSE_IMPRESSION: void;
  WAITING_LIST_RESERVATION_CLOSE_CLICK: 'Go Back' | 'Continue' | 'Call';

  // Check-in and manage booking
  CHECKIN_STEP: {
    checkinRoute: string;
    typeRoute: string;
    typeFlight: string;
    stepCheckin: string;
    departureTime?: string;
    checkinTime: string;
    passengersNumber: number;
    passengerStatus: string;
    airline?: string;
    region: string;
    checkinType?: string;
  };
  MYB_STEP: {
    mybRoute: string;
    PNR?: string;
    typeFlight?: string;
    stepMYB: string;
    daysToCheckin: number;
  };
  TOUCH_BREADCRUMB: string;
  VIEW_TERMS_CONDITIONS: void;
  ADDED_PAX_INFO: void;
  ADDED_FREQUENT_FLYER: string;
  CORPORATE_PNR_LOOKUP: { PNR: string; corporateRecognitionData?: { companyNumber?: Text } | null };
  PASSPORT_SCANNING:
    | {
        passengerIndex?: number;
        legIndex?: number;
        scanPassportClicked?: boolean;
        scannedPassportWasConfirmed?: boolean;
      }
    | false
    | void;
  PASSPORT_SCANNING_ERROR: { passengerIndex?: number; legIndex?: number } | false | void;
  TIMATIC_IMPRESSION: { origin: string; destination: string; pnrCode: string; airline?: string };
  TIMATIC_FILLED: {
    document: string;
    origin: string;
    destination: string;
    timaticStatus?: Text;
    pnrCode: string;
    airline?: string;
  };
  INELEGIBLE_REASONS: { inelegibleReasons: string; passengers: string; route: string };
  COVID_RESTRICTION_FORM: {
    clickType: 'Continuar' | 'Cancelar';
    PNR: string;
    route: string;
    passengers: number;
    passengersSelected: number;
    ticketNumber: string;
  };
  SET_SPECIAL_BAGGAGE: void;
  CHECKED_SAME_BAGGAGE_SELECTIONS: void;
  BAGGAGE_SELECTED: SelectedBag;
  TIER_BENEFIT_BAG_LQ: { tierLvl?: Text; channel?: string };
  TIER_BENEFIT_BAG_CARD: { tierCard?: Text; channel?: string };
  TIER_BENEFIT_SEAT: { tierProd: string; tierLvl?: Text; channel: string };
  CORPORATE_PRIORITY: CorporateSeats;
  BRANDED_FARES_SEAT_SELECTION_ALERT_IMPRESSION: SeatAlert;
  BRANDED_FARES_SEAT_SELECTION_ALERT_SELECTION: SeatAlert & { alertClick: string };
  UPGRADE_BENEFITS: string;
  ANCILLARY_ADD: AncillaryUIModel;
  REMOVE_ANCILLARY_ITEM: AncillaryUIModel;
  CHECKOUT_PROCESS: Checkout;
  CHECKIN_TIMATIC: {
    checkinType: string;
    passengersNumber: number;
    passengersNumberFail: number;
    checkinRoute: string;
    PNR: string;
  };
  BOARDING_PASS_DETAIL: { action: string; airline?: string; region: string };
  BOARDING_PASS_HOME_VIEW: {
    anticipation: string;
    route: string;
    pnr: string;
    autoCheckin: string;
    autoCheckinBoardingPass: string;
    boardingPassGeneration: string;
    numPax: string;
    ticketNumber: string;
    region: string;
    platform: string;
    environment: string;
    flightType: string;
  };
  APPLE_WALLET: object | void;
  VISA_SCANNING: VisaReport;
  VISA_SCANNING_ERROR: VisaReport;

  // Flight status
  FLIGHT_STATUS: { searchBy: string; dateSearched: string };
  FLIGHT_STATUS_SUBSCRIPTION: Subscription;

  // Booking
  SEARCHED_ROUTE: FlightSearch;
  EXPLORE_FARES: {
    clickAction: string;
    origin?: { code?: string } | null;
    destination?: { code?: string } | null;
    flightType?: string;
  };
  QUICK_FILTER: {
    searchFamily: string;
    filterFamily: string;
    legToSelect: number;
    isScale: boolean;
    /** Only flights that the airline itself operates. */
    isOperated: boolean | string;
  };
  UPSELL_SHOW: FareOffer;
  UPSELL_SELECT: FareOffer;
  UPSELL_HIDE: FareOffer;
  SHARE_ITINERARY: { pnr?: string; screenName?: string; status?: string };
  PURCHASE_FLIGHT: BookingPurchase;
  BAGGAGE_ALLOWANCE_POLICY: void;
}

export type TrackingType = keyof TrackingPayloads;
