import type { TrackingPayloads, TrackingType } from './TrackingPayloads';

interface TrackingAction<Type extends TrackingType = TrackingType> {
  type: Type;
  payload?: TrackingPayloads[Type];
}

const track =
  <Type extends TrackingType>(type: Type) =>
  (payload: TrackingPayloads[Type]): TrackingAction<Type> =>
    payload === undefined ? { type } : { type, payload };

/**
 * For events without data. It ignores its arguments, so a button can call it directly with the
 * press event.
 */
const trackWithoutPayload =
  <Type extends TrackingType>(type: Type) =>
  (): TrackingAction<Type> => ({ type });

export const TrackingActions = {
  // Screens, navigation and app start
  trackEventScreenViews: track('SCREEN_VIEWS'),
  trackEventTouchFooterNav: track('TOUCH_FOOTER_NAV'),
  trackEventTouchMenuOption: track('TOUCH_MENU_OPTION'),
  trackEventStartTour: trackWithoutPayload('START_TOUR'),
  trackEventSkipTour: trackWithoutPayload('SKIP_TOUR'),
  trackEventAppStartUserData: track('APP_START_USER_DATA'),
  trackEventModalImpression: track('MODAL_IMPRESSION'),
  trackEventModalTouchButton: track('MODAL_TOUCH_BUTTON'),

  // Errors and engagement attributes
  trackEventAPIError: track('ERROR_API'),
  trackEventCMSError: track('ERROR_CMS'),
  trackEventLoginError: track('LOGIN_ERROR'),
  trackEventUpdateEngagementSegments: trackWithoutPayload('UPDATE_ENGAGEMENT_SEGMENTS'),
  trackEventUpdateEngagementUserProfile: trackWithoutPayload('UPDATE_ENGAGEMENT_USER_PROFILE'),

  // Sign-in, profile and settings
  trackEventLogin: track('LOGIN'),
  trackEventStep: track('STEP'),
  trackEventRegisterProfile: trackWithoutPayload('REGISTER_PROFILE'),
  trackEventLQConnectionFailed: trackWithoutPayload('LQ_CONNECTION_FAILED'),
  trackEventProfilePassenger: track('PAX'),
  trackEventProfileAddCard: track('ADD_CARD'),
  trackEventBookingProfileInfo: trackWithoutPayload('PROFILE_INFO'),
  trackEventVisaRedeem: track('REDEEM'),
  trackEventVisaRedeemImpression: track('REDEEM_IMPRESSION'),
  trackEventHomeVisa: track('HOME_VISA'),
  trackEventVisaScanCard: trackWithoutPayload('SCAN_CARD'),
  trackEventSettingsEnterOption: track('SETTINGS_ENTER_OPTION'),
  trackEventSettingsLqTierEvent: track('LQ_TIER_EVENT'),
  trackEventEventCallPhoneNumber: track('LQ_CALL_PHONE_NUMBER'),
  trackEventNotificationsOptionUpdate: track('NOTIFICATIONS_OPTION_UPDATE'),
  trackEventEditPassengerInfo: trackWithoutPayload('EDIT_PASSENGER_INFO'),
  trackEventSeeLoyaltyBenefits: trackWithoutPayload('SEE_LOYALTY_BENEFITS'),
  trackEventAddedCorporateNumber: track('ADDED_CORPORATE_NUMBER'),
  trackImpressionBannerReinstalar: track('IMPRESSION_BANNER_REINSTALAR'),
  trackEventFAQImpression: track('FAQ_IMPRESSION'),
  trackEventFAQSelect: track('FAQ_SELECT'),

  // Home, promotions and banners
  trackEventViewPromotion: track('VIEW_PROMOTION'),
  trackEventAddPromotionImpression: track('ADD_PROMOTION_IMPRESSION'),
  trackEventAddPromotionImpressionCR: track('ADD_PROMOTION_IMPRESSION_CR'),
  trackEventInteractionStudio: track('SELECT_PROMOTION'),
  trackEventTyC: trackWithoutPayload('T_Y_C'),
  trackEventProductImpressionGenericAncillary: track('PRODUCT_IMPRESSION_GENERIC_ANCILLARY'),
  trackEventProductClickGenericAncillary: track('PRODUCT_CLICK_GENERIC_ANCILLARY'),
  trackEventProductImpressionSeatCarAncillary: track('PRODUCT_IMPRESSION_SEATCAR_ANCILLARY'),
  trackEventProductClickSeatCarAncillary: track('PRODUCT_CLICK_SEATCAR_ANCILLARY'),
  trackEventProfileTrips: track('PROFILE_TRIPS'),
  trackEventTSAImpression: trackWithoutPayload('TSA_IMPRESSION'),
  trackEventTSALearnMoreClick: trackWithoutPayload('TSA_LEARN_MORE_CLICK'),

  // My trips, trip detail and waiting lists
  trackEventTouchEventAddTrip: trackWithoutPayload('TOUCH_EVENT_ADD_TRIP'),
  trackEventTouchEventFaq: track('TOUCH_EVENT_FAQ'),
  trackEventTouchEventCheckin: track('TOUCH_EVENT_CHECKIN'),
  trackEventTouchEventUpgrade: track('TOUCH_EVENT_UPGRADE'),
  trackEventTouchEventManage: track('TOUCH_EVENT_MANAGE'),
  trackEventTouchEventDetails: track('TOUCH_EVENT_DETAILS'),
  trackEventTouchEventBaggage: track('TOUCH_EVENT_BAGGAGE'),
  trackEventTouchTripEvent: track('TOUCH_TRIP_EVENT'),
  trackEventTripDetailAction: trackWithoutPayload('TRIP_DETAIL_ACTION'),
  trackEventModifyReservation: trackWithoutPayload('MODIFY_RESERVATION'),
  trackEventReservationFound: trackWithoutPayload('RESERVATION_FOUND'),
  trackEventReservationNotFound: track('RETRIEVE_PNR_FAILED'),
  trackEventPNRSubscription: track('PNR_SUBSCRIPTION'),
  trackEventWLViewListHome: trackWithoutPayload('WAITING_LIST_VIEW_LIST_HOME'),
  trackEventWLViewListMyTrips: trackWithoutPayload('WAITING_LIST_VIEW_LIST_MYTRIPS'),
  trackEventWLBoardingPassHome: trackWithoutPayload('WAITING_LIST_BOARDING_PASS_HOME'),
  trackEventWLBoardingPassMyTrips: trackWithoutPayload('WAITING_LIST_BOARDING_PASS_MYTRIPS'),
  trackEventWLBoardingPassCheckIn: trackWithoutPayload('WAITING_LIST_BOARDING_PASS_CHECKIN'),
  trackEventWLUpgrade: trackWithoutPayload('WAITING_LIST_UPGRADE'),
  trackEventWLStandby: trackWithoutPayload('WAITING_LIST_STANBY'),
  trackEventWLReservationOpenImpression: trackWithoutPayload(
    'WAITING_LIST_RESERVATION_OPEN_IMPRESSION',
  ),
  trackEventWLReservationOpenClick: track('WAITING_LIST_RESERVATION_OPEN_CLICK'),
  trackEventWLReservationCloseImpression: trackWithoutPayload(
    'WAITING_LIST_RESERVATION_CLOSE_IMPRESSION',
  ),
  trackEventWLReservationCloseClick: track('WAITING_LIST_RESERVATION_CLOSE_CLICK'),

  // Check-in and manage booking
  trackEventCheckinStep: track('CHECKIN_STEP'),
  trackEventMYBStep: track('MYB_STEP'),
  trackEventTouchBreadcrumb: track('TOUCH_BREADCRUMB'),
  trackEventViewTermsConditions: trackWithoutPayload('VIEW_TERMS_CONDITIONS'),
  trackEventAddedPaxInfo: trackWithoutPayload('ADDED_PAX_INFO'),
  trackEventAddedFrequentFlyer: track('ADDED_FREQUENT_FLYER'),
  trackEventCoorporatePNRLookup: track('CORPORATE_PNR_LOOKUP'),
  trackEventPassportScanning: track('PASSPORT_SCANNING'),
  trackEventPassportScanningError: track('PASSPORT_SCANNING_ERROR'),
  trackEventTimaticImpression: track('TIMATIC_IMPRESSION'),
  trackEventTimaticFilled: track('TIMATIC_FILLED'),
  trackEventInelegibleReasons: track('INELEGIBLE_REASONS'),
  trackEventCovidRestrictionForm: track('COVID_RESTRICTION_FORM'),
  trackEventSetSpecialBaggage: trackWithoutPayload('SET_SPECIAL_BAGGAGE'),
  trackEventCheckedSameBaggageSelections: trackWithoutPayload('CHECKED_SAME_BAGGAGE_SELECTIONS'),
  trackEventBaggageSelected: track('BAGGAGE_SELECTED'),
  trackEventTierBenefitBagLQ: track('TIER_BENEFIT_BAG_LQ'),
  trackEventTierBenefitBagCard: track('TIER_BENEFIT_BAG_CARD'),
  trackEventTierBenefitSeat: track('TIER_BENEFIT_SEAT'),
  trackEventMYBSelectedCorporateSeat: track('CORPORATE_PRIORITY'),
  trackEventBFSeatSelectionAlertImpression: track('BRANDED_FARES_SEAT_SELECTION_ALERT_IMPRESSION'),
  trackEventBFSeatSelectionAlertSelection: track('BRANDED_FARES_SEAT_SELECTION_ALERT_SELECTION'),
  trackEventUpgradeBenefits: track('UPGRADE_BENEFITS'),
  trackEventAddAncillaryItem: track('ANCILLARY_ADD'),
  trackEventRemoveAncillaryItem: track('REMOVE_ANCILLARY_ITEM'),
  trackEventCheckoutProcess: track('CHECKOUT_PROCESS'),
  trackEventCheckinTimatic: track('CHECKIN_TIMATIC'),
  trackEventBoardingPassDetail: track('BOARDING_PASS_DETAIL'),
  trackEventBoardingPassHomeView: track('BOARDING_PASS_HOME_VIEW'),
  trackEventAppleWallet: track('APPLE_WALLET'),
  trackEventVisaScanning: track('VISA_SCANNING'),
  trackEventVisaScanningError: track('VISA_SCANNING_ERROR'),

  // Flight status
  trackEventFlightStatus: track('FLIGHT_STATUS'),
  trackEventFlightStatusSubscription: track('FLIGHT_STATUS_SUBSCRIPTION'),

  // Booking
  trackEventSearchedRoute: track('SEARCHED_ROUTE'),
  trackEventExploreFares: track('EXPLORE_FARES'),
  trackEventQuickFilter: track('QUICK_FILTER'),
  trackEventUpsellShow: track('UPSELL_SHOW'),
  trackEventUpsellSelect: track('UPSELL_SELECT'),
  trackEventUpsellHide: track('UPSELL_HIDE'),
  trackEventShareItinerary: (payload: TrackingPayloads['SHARE_ITINERARY'] = {}) =>
    track('SHARE_ITINERARY')(payload),
  trackEventPurchaseFlight: track('PURCHASE_FLIGHT'),
  trackEventBaggageAllowancePolicy: trackWithoutPayload('BAGGAGE_ALLOWANCE_POLICY'),
};
