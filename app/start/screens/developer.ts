import { Platform } from 'react-native';

import type { ScreenTable } from './ScreenTable';

/**
 * Not part of releases for phones. In browsers they are separate files, which only end-to-end tests
 * load.
 */
export const developerScreens = (
  __DEV__ || Platform.OS === 'web'
    ? {
        PAGE_LIST: () => import('#/pages/developer/page-list/PageList'),
        STORYBOOK: () => import('#/pages/developer/storybook/Storybook'),
        OUTSIDE_CALLS: () =>
          import('#/pages/developer/external-service-calls/ExternalServiceCalls'),
        BOOKING_STEPS: () => import('#/pages/developer/booking-steps/BookingSteps'),
        CARD_IO: () => import('#/pages/developer/payment/CardIo'),
        ANCILLAR_PRI_VIEW: () => import('#/pages/start/force-update/AncillarPRIView'),
        ONBOARDING: () => import('#/pages/developer/start/Onboarding'),
        TIMATIC_CHECK_IN_CONFIRMATION: () =>
          import('#/pages/developer/start/TimaticCheckInConfirmation'),
        REGISTER_SUCCESS: () => import('#/pages/developer/account/RegisterSuccess'),
        BOOKING_TEST: () => import('#/pages/developer/booking/BookingTest'),
        BOOKING_RECEIPT: () => import('#/pages/developer/booking/Receipt'),
        PAYMENT_RECEIPT: () => import('#/pages/developer/booking/PaymentReceipt'),
        UPGRADE_RECEIPT: () => import('#/pages/developer/upgrade/Receipt'),
        EMERGENCY_EXIT_MODAL: () => import('#/pages/developer/seats/EmergencyExitModal'),
        SAMPLE_FARES_TERMS: () => import('#/pages/developer/booking/FaresTerms'),
        FLIGHT_SEARCH_LOADER: () => import('#/pages/developer/booking/FlightSearchLoader'),
      }
    : {}
) satisfies ScreenTable;
