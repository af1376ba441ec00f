/** A thing worth telling the analytics services. No reducer handles it; the analytics map reads it. */
export interface TrackingAction<Payload = unknown> {
  type: string;
  payload?: Payload;
}

const track =
  (type: string) =>
  <Payload>(payload?: Payload): TrackingAction<Payload> =>
    payload === undefined ? { type } : { type, payload };

export const TrackingActions = {
  // Screens, navigation and app start
  trackEventScreenViews: track('SCREEN_VIEWS'),
  trackEventTouchFooterNav: track('TOUCH_FOOTER_NAV'),
  trackEventTouchMenuOption: track('TOUCH_MENU_OPTION'),
  trackEventStartTour: track('START_TOUR'),
  trackEventSkipTour: track('SKIP_TOUR'),
  trackEventAppStartUserData: track('APP_START_USER_DATA'),
  trackEventModalImpression: track('MODAL_IMPRESSION'),
  trackEventModalTouchButton: track('MODAL_TOUCH_BUTTON'),

  // Errors and engagement attributes
  trackEventAPIError: track('ERROR_API'),
  trackEventCMSError: track('ERROR_CMS'),
  trackEventLoginError: track('LOGIN_ERROR'),
  trackEventUpdateEngagementSegments: track('UPDATE_ENGAGEMENT_SEGMENTS'),
  trackEventUpdateEngagementUserProfile: track('UPDATE_ENGAGEMENT_USER_PROFILE'),

  // Sign-in, profile and settings
  trackEventLogin: track('LOGIN'),
  trackEventStep: track('STEP'),
  trackEventRegisterProfile: track('REGISTER_PROFILE'),
  trackEventLQConnectionFailed: track('LQ_CONNECTION_FAILED'),
  trackEventProfilePassenger: track('PAX'),
  trackEventProfileAddCard: track('ADD_CARD'),
  trackEventBookingProfileInfo: track('PROFILE_INFO'),
  trackEventVisaRedeem: track('REDEEM'),
  trackEventVisaRedeemImpression: track('REDEEM_IMPRESSION'),
  trackEventHomeVisa: track('HOME_VISA'),
  trackEventVisaScanCard: track('SCAN_CARD'),
  trackEventSettingsEnterOption: track('SETTINGS_ENTER_OPTION'),
  trackEventSettingsLqTierEvent: track('LQ_TIER_EVENT'),
  trackEventEventCallPhoneNumber: track('LQ_CALL_PHONE_NUMBER'),
  trackEventNotificationsOptionUpdate: track('NOTIFICATIONS_OPTION_UPDATE'),
  trackEventEditPassengerInfo: track('EDIT_PASSENGER_INFO'),
  trackEventSeeLoyaltyBenefits: track('SEE_LOYALTY_BENEFITS'),
  trackEventAddedCorporateNumber: track('ADDED_CORPORATE_NUMBER'),
  trackImpressionBannerReinstalar: track('IMPRESSION_BANNER_REINSTALAR'),
  trackEventFAQImpression: track('FAQ_IMPRESSION'),
  trackEventFAQSelect: track('FAQ_SELECT'),

  // Home, promotions and banners
  trackEventViewPromotion: track('VIEW_PROMOTION'),
  trackEventAddPromotionImpression: track('ADD_PROMOTION_IMPRESSION'),
  trackEventAddPromotionImpressionCR: track('ADD_PROMOTION_IMPRESSION_CR'),
  trackEventInteractionStudio: track('SELECT_PROMOTION'),
  trackEventTyC: track('T_Y_C'),
  trackEventProductImpressionGenericAncillary: track('PRODUCT_IMPRESSION_GENERIC_ANCILLARY'),
  trackEventProductClickGenericAncillary: track('PRODUCT_CLICK_GENERIC_ANCILLARY'),
  trackEventProductImpressionSeatCarAncillary: track('PRODUCT_IMPRESSION_SEATCAR_ANCILLARY'),
  trackEventProductClickSeatCarAncillary: track('PRODUCT_CLICK_SEATCAR_ANCILLARY'),
  trackEventProfileTrips: track('PROFILE_TRIPS'),
  trackEventTSAImpression: track('TSA_IMPRESSION'),
  trackEventTSALearnMoreClick: track('TSA_LEARN_MORE_CLICK'),

  // My trips, trip detail and waiting lists
  trackEventTouchEventAddTrip: track('TOUCH_EVENT_ADD_TRIP'),
  trackEventTouchEventFaq: track('TOUCH_EVENT_FAQ'),
  trackEventTouchEventCheckin: track('TOUCH_EVENT_CHECKIN'),
  trackEventTouchEventUpgrade: track('TOUCH_EVENT_UPGRADE'),
  trackEventTouchEventManage: track('TOUCH_EVENT_MANAGE'),
  trackEventTouchEventDetails: track('TOUCH_EVENT_DETAILS'),
  trackEventTouchEventBaggage: track('TOUCH_EVENT_BAGGAGE'),
  trackEventTouchTripEvent: track('TOUCH_TRIP_EVENT'),
  trackEventTripDetailAction: track('TRIP_DETAIL_ACTION'),
  trackEventModifyReservation: track('MODIFY_RESERVATION'),
  trackEventReservationFound: track('RESERVATION_FOUND'),
  trackEventReservationNotFound: track('RETRIEVE_PNR_FAILED'),
  trackEventPNRSubscription: track('PNR_SUBSCRIPTION'),
  trackEventWLViewListHome: track('WAITING_LIST_VIEW_LIST_HOME'),
  trackEventWLViewListMyTrips: track('WAITING_LIST_VIEW_LIST_MYTRIPS'),
  trackEventWLBoardingPassHome: track('WAITING_LIST_BOARDING_PASS_HOME'),
  trackEventWLBoardingPassMyTrips: track('WAITING_LIST_BOARDING_PASS_MYTRIPS'),
  trackEventWLBoardingPassCheckIn: track('WAITING_LIST_BOARDING_PASS_CHECKIN'),
  trackEventWLUpgrade: track('WAITING_LIST_UPGRADE'),
  trackEventWLStandby: track('WAITING_LIST_STANBY'),
  trackEventWLReservationOpenImpression: track('WAITING_LIST_RESERVATION_OPEN_IMPRESSION'),
  trackEventWLReservationOpenClick: track('WAITING_LIST_RESERVATION_OPEN_CLICK'),
  trackEventWLReservationCloseImpression: track('WAITING_LIST_RESERVATION_CLOSE_IMPRESSION'),
  trackEventWLReservationCloseClick: track('WAITING_LIST_RESERVATION_CLOSE_CLICK'),

  // Check-in and manage booking
  trackEventCheckinStep: track('CHECKIN_STEP'),
  trackEventMYBStep: track('MYB_STEP'),
  trackEventTouchBreadcrumb: track('TOUCH_BREADCRUMB'),
  trackEventViewTermsConditions: track('VIEW_TERMS_CONDITIONS'),
  trackEventAddedPaxInfo: track('ADDED_PAX_INFO'),
  trackEventAddedFrequentFlyer: track('ADDED_FREQUENT_FLYER'),
  trackEventCoorporatePNRLookup: track('CORPORATE_PNR_LOOKUP'),
  trackEventPassportScanning: track('PASSPORT_SCANNING'),
  trackEventPassportScanningError: track('PASSPORT_SCANNING_ERROR'),
  trackEventTimaticImpression: track('TIMATIC_IMPRESSION'),
  trackEventTimaticFilled: track('TIMATIC_FILLED'),
  trackEventInelegibleReasons: track('INELEGIBLE_REASONS'),
  trackEventCovidRestrictionForm: track('COVID_RESTRICTION_FORM'),
  trackEventSetSpecialBaggage: track('SET_SPECIAL_BAGGAGE'),
  trackEventCheckedSameBaggageSelections: track('CHECKED_SAME_BAGGAGE_SELECTIONS'),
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
  trackEventShareItinerary: (payload: Readonly<Record<string, unknown>> = {}) =>
    track('SHARE_ITINERARY')(payload),
  trackEventPurchaseFlight: track('PURCHASE_FLIGHT'),
  trackEventBaggageAllowancePolicy: track('BAGGAGE_ALLOWANCE_POLICY'),
};
