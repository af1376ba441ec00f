import type { ScreenTable } from './ScreenTable';

export const checkInScreens = {
  MY_TRIPS_CHECK_IN_PASSENGER_DETAILS: () => import('#/pages/check-in/passengers/Passengers'),
  MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS: () =>
    import('#/pages/check-in/destination-requirements/DestinationRequirements'),
  MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM: () =>
    import('#/pages/check-in/usa-entry/UsaEntry'),
  MY_TRIPS_CHECK_IN_ATTESTATION: () => import('#/pages/check-in/attestation/Attestation'),
  MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_SELECTION: () =>
    import('#/pages/check-in/attestation/SignatorySelection'),
  MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION: () =>
    import('#/pages/check-in/attestation/SignatoryDeclaration'),
  MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION: () =>
    import('#/pages/check-in/attestation/PassengerDeclarationSelection'),
  MY_TRIPS_CHECK_IN_ATTESTATION_PRIVACY_DECLARATION_DETAIL: () =>
    import('#/pages/check-in/attestation/PrivacyDetail'),
  MY_TRIPS_CHECK_IN_ATTESTATION_SUBMIT_OVERLAY: () =>
    import('#/pages/check-in/attestation/SubmitSheet'),
  MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS: () =>
    import('#/pages/check-in/hazardous-materials/HazardousMaterials'),
  MY_TRIPS_CHECK_IN_PASSENGER_INFO: () => import('#/pages/check-in/passenger-info/PassengerInfo'),
  MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_EXPORT: () =>
    import('#/pages/check-in/attestation/DeclarationCodes'),
  MY_TRIPS_CHECK_IN_PASSENGER_INFO_PASSPORT_SCANNER_DETAILS: () =>
    import('#/pages/check-in/scanner-introduction/PassportScannerDetails'),
  MY_TRIPS_CHECK_IN_PASSENGER_INFO_VISA_SCANNER_DETAILS: () =>
    import('#/pages/check-in/scanner-introduction/VisaScannerDetails'),
  MY_TRIPS_CHECK_IN_TIMATIC_INFO: () => import('#/pages/check-in/travel-documents/Stay'),
  MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO: () => import('#/pages/check-in/travel-documents/Visa'),
  MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM: () =>
    import('#/pages/check-in/travel-documents/PartnerVisa'),
  MY_TRIPS_CHECK_IN_TIMATIC_VISA_HELP: () => import('#/pages/check-in/travel-documents/VisaHelp'),
  MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP: () =>
    import('#/pages/check-in/travel-documents/PassportHelp'),
  MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY: () =>
    import('#/pages/check-in/partner-summary/PartnerSummary'),
  SPECIAL_SERVICES: () => import('#/pages/check-in/special-services/SpecialServices'),
  FREQUENT_FLYER_NUMBER: () => import('#/pages/check-in/frequent-flyer/FrequentFlyerNumber'),
  INFORMATION_SCREEN_CHECKIN: () => import('#/pages/check-in/cuba-statement/CubaStatement'),
  MY_TRIPS_CHECK_IN_SEAT_SELECTION: () => import('#/pages/check-in/seats/CheckInSeats'),
  MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: () => import('#/pages/check-in/bags/Bags'),
  MY_TRIPS_UPGRADE: () => import('#/pages/check-in/upgrade/UpgradeOffer'),
  UPGRADE_CONFIRMATION: () => import('#/pages/check-in/upgrade/UpgradeSelection'),
  UPGRADE_PAYMENT_CONFIRMATION: () => import('#/pages/check-in/upgrade/UpgradePaymentConfirmation'),
  COVERAGE_INFORMATION: () => import('#/pages/check-in/shared/insurance/CoverageInformation'),
  INTERNATIONAL_INSURANCE: () => import('#/pages/check-in/shared/insurance/InternationalInsurance'),
  MODAL_COVERAGE: () => import('#/pages/check-in/shared/insurance/ModalCoverage'),
  MODAL_COVERAGE_CHECKIN: () => import('#/pages/check-in/shared/insurance/ModalCoverage'),
  MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS: () => import('#/pages/check-in/extras/Extras'),
  MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER: () =>
    import('#/pages/check-in/upgrade/ManageBookingUpgradeOffer'),
  MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION: () =>
    import('#/pages/check-in/upgrade/ManageBookingUpgradeSelection'),
  MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_PAYMENT: () =>
    import('#/pages/check-in/upgrade/ManageBookingUpgradePayment'),
  MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART: () => import('#/pages/check-in/upgrade/UpgradeCart'),
} satisfies ScreenTable;
