import type { ScreenTable } from './ScreenTable';

export const bookingScreens = {
  BOOKING_BOOKING_CART: () => import('#/pages/booking/cart/BookingCart'),
  BOOKING_CONFIRMATION: () => import('#/pages/booking/confirmation/BookingConfirmation'),
  BOOKING_FILTER: () => import('#/pages/booking/filters/BookingFilter'),
  BOOKING_FLIGHT_SEARCH_RESULT: () => import('#/pages/booking/results/Results'),
  BOOK_A_FLIGHT_RESULTS: () => import('#/pages/booking/results/Results'),
  BOOKING_FLIGHT_SEARCH_RESULT_TUA_DESCRIPTION_MODAL: () =>
    import('#/pages/booking/results/AirportFeeInfo'),
  BOOKING_FLEXIBILITY_UPSELL_MODAL: () => import('#/pages/booking/results/FlexibilityOffer'),
  BOOKING_ACCEPT_FARE_RESTRICTIONS: () =>
    import('#/pages/booking/fare-families/AcceptFareRestrictions'),
  BOOKING_BOOK_A_FLIGHT: () => import('#/pages/booking/search/BookAFlight'),
  BOOKING_BOOK_A_FLIGHT_CALENDAR: () => import('#/pages/booking/calendar/Calendar'),
  BOOKING_BOOK_A_FLIGHT_RESULTS: () => import('#/pages/booking/web-results/WebResults'),
  BOOKING_EXPLORE_FARES: () => import('#/pages/booking/fare-families/explore/ExploreFares'),
  BOOKING_FARES_MODAL: () => import('#/pages/booking/fare-families/FareFamilyPicker'),
  BOOKING_FARES_TERMS: () => import('#/pages/booking/fare-families/FareTerms'),
  BOOKING_HELP_REDRESS: () => import('#/pages/booking/redress-help'),
  PASSENGERS_PICKER_MODAL: () => import('#/pages/booking/travelers-count/TravelersCount'),
  BOOKING_COMPARE_FARES: () => import('#/pages/booking/fare-families/compare/CompareFares'),
  BOOKING_FLIGHT_LEG_DETAIL: () => import('#/pages/booking/leg-detail/FlightLegDetail'),
  BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA: () =>
    import('#/pages/booking/leg-detail/CabinComparison'),
  AIRPORTS_MODAL: () => import('#/pages/booking/airports-modal/AirportsModal'),
  INFORMATION_SCREEN: () => import('#/pages/booking/cuba-statement/PermittedTravel'),
  BOOKING_PAYMENT: () => import('#/pages/booking/payment/BookingPayment'),
  BOOKING_PAYMENT_CARD: () => import('#/pages/booking/payment/card/CardEntry'),
  BOOKING_PAYMENT_FARE_RULES: () => import('#/pages/booking/payment/fare-rules/FareRules'),
  BOOKING_PAYMENT_FINANCING_BANK_PICKER_MODAL: () =>
    import('#/pages/booking/payment/financing/BankPicker'),
  BOOKING_PAYMENT_FINANCING_PAYMENT_PICKER_MODAL: () =>
    import('#/pages/booking/payment/financing/PlanPicker'),
  BOOKING_PASSENGER_SELECTION: () => import('#/pages/booking/passengers/Passengers'),
  BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER: () =>
    import('#/pages/booking/passenger/AddPassenger'),
  BOOKING_PASSENGER_SELECTION_PASSENGERS_PICKER_MODAL: () =>
    import('#/pages/booking/passenger/PassengersPicker'),
  BOOKING_PASSENGER_SELECTION_TUA_SUMMARY_OVERLAY: () =>
    import('#/pages/booking/passengers/FeeSummary'),
  BOOKING_ANCILLARIES: () => import('#/pages/booking/extras/BookingAncillaries'),
  BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE: () =>
    import('#/pages/booking/extras/insurance/BookingInternationalInsurance'),
  BOOKING_ANCILLARIES_BOOKING_MODAL_BAGGAGE: () =>
    import('#/pages/booking/extras/bags/BaggageModal'),
  BOOKING_ANCILLARIES_INDIVIDUAL_LEGS_ANCILLARY_MODAL: () =>
    import('#/pages/booking/extras/traveler-selection/IndividualLegsAncillaryModal'),
  BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL: () =>
    import('#/pages/booking/extras/traveler-selection/OptionsAncillaryModal'),
  BOOKING_ANCILLARIES_SELECT_PASSENGERS: () =>
    import('#/pages/booking/extras/traveler-selection/SelectPassengers'),
  BOOKING_ANCILLARIES_SPECIAL_BAGGAGE: () =>
    import('#/pages/booking/extras/bags/SpecialBaggageModal'),
  BOOKING_SEAT_SELECTION: () => import('#/pages/booking/seats/BookingSeats'),
} satisfies ScreenTable;
