/*
 * Maps image names to functions that `require` a bundled picture. The bundler finds pictures by
 * the literal path in each `require`, so paths are written out and cannot be put together from a
 * key. Several names may lead to the same file, which lets callers choose by aircraft, fare or
 * platform without knowing where pictures coincide; replacing such a file changes all of its names
 * at once. `satisfies` checks each entry but keeps the exact keys, so a misspelt name fails to
 * compile.
 */
import type { ImageSourcePropType } from 'react-native';

/**
 * Built-in images, rendered by `scripts/draw-pictures.mjs`. A file is loaded when it is first
 * shown.
 */
export const imageSources = {
  // The three 737 variants share one pair of narrow-body pictures. Giving one variant its own
  // picture means changing its path here, not the shared file.
  AIRCRAFT_737_700_COCKPIT: () => require('#/static/image/aircraft/narrow-cockpit.webp'),
  // Each aircraft has both a cockpit and a tail entry, so code that builds either key from the
  // aircraft's code finds a match for those listed.
  AIRCRAFT_737_700_TAIL: () => require('#/static/image/aircraft/narrow-tail.webp'),
  AIRCRAFT_737_800_COCKPIT: () => require('#/static/image/aircraft/narrow-cockpit.webp'),
  AIRCRAFT_737_800_TAIL: () => require('#/static/image/aircraft/narrow-tail.webp'),
  AIRCRAFT_737_900_COCKPIT: () => require('#/static/image/aircraft/narrow-cockpit.webp'),
  AIRCRAFT_737_900_TAIL: () => require('#/static/image/aircraft/narrow-tail.webp'),
  // Five aircraft codes, from 772 to 788_800, share the wide-body pair.
  AIRCRAFT_772_COCKPIT: () => require('#/static/image/aircraft/wide-cockpit.webp'),
  AIRCRAFT_772_TAIL: () => require('#/static/image/aircraft/wide-tail.webp'),
  AIRCRAFT_777_COCKPIT: () => require('#/static/image/aircraft/wide-cockpit.webp'),
  AIRCRAFT_777_TAIL: () => require('#/static/image/aircraft/wide-tail.webp'),
  AIRCRAFT_787_800_COCKPIT: () => require('#/static/image/aircraft/wide-cockpit.webp'),
  AIRCRAFT_787_800_TAIL: () => require('#/static/image/aircraft/wide-tail.webp'),
  AIRCRAFT_787_900_COCKPIT: () => require('#/static/image/aircraft/wide-cockpit.webp'),
  AIRCRAFT_787_900_TAIL: () => require('#/static/image/aircraft/wide-tail.webp'),
  // Stands beside `AIRCRAFT_787_800_COCKPIT` with the same picture, so either code leads to the
  // same result.
  AIRCRAFT_788_800_COCKPIT: () => require('#/static/image/aircraft/wide-cockpit.webp'),
  AIRCRAFT_788_800_TAIL: () => require('#/static/image/aircraft/wide-tail.webp'),
  // The three E-series codes share the regional pair, which completes the three pairs that serve
  // all aircraft here.
  AIRCRAFT_E70_COCKPIT: () => require('#/static/image/aircraft/regional-cockpit.webp'),
  AIRCRAFT_E70_TAIL: () => require('#/static/image/aircraft/regional-tail.webp'),
  AIRCRAFT_E75_COCKPIT: () => require('#/static/image/aircraft/regional-cockpit.webp'),
  AIRCRAFT_E75_TAIL: () => require('#/static/image/aircraft/regional-tail.webp'),
  AIRCRAFT_E90_COCKPIT: () => require('#/static/image/aircraft/regional-cockpit.webp'),
  AIRCRAFT_E90_TAIL: () => require('#/static/image/aircraft/regional-tail.webp'),
  ALERT_YELLOW: () => require('#/static/image/marks/alert-yellow.webp'),
  // The plain icon and the one `WITH_COLOR` are separate files, so a change of shape has to be
  // made in both.
  ALTIVA_CROWN_FARE_ICON: () => require('#/static/image/fares/altiva-crown-fare-icon.webp'),
  ALTIVA_CROWN_FARE_ICON_WITH_COLOR: () =>
    require('#/static/image/fares/altiva-crown-fare-icon-with-color.webp'),
  // Unlike the crown and the fare icon, the diamond has only a coloured entry.
  ALTIVA_DIAMOND_WITH_COLOR: () => require('#/static/image/fares/altiva-diamond-with-color.webp'),
  ALTIVA_FARE_BANNER_ICON: () => require('#/static/image/fares/altiva-fare-banner-icon.webp'),
  ALTIVA_FARE_ICON: () => require('#/static/image/fares/altiva-fare-icon.webp'),
  ALTIVA_FARE_ICON_WITH_COLOR: () =>
    require('#/static/image/fares/altiva-fare-icon-with-color.webp'),
  // The blocked seat and its icon are two pictures, not one file in two sizes; callers pick by
  // key.
  ALTIVA_LIGHT_BLOCKED_SEAT: () => require('#/static/image/seats/altiva-light-blocked-seat.webp'),
  ALTIVA_LIGHT_BLOCKED_SEAT_ICON: () =>
    require('#/static/image/seats/altiva-light-blocked-seat-icon.webp'),
  ALTIVA_LIGHT_FARE_ICON: () => require('#/static/image/fares/altiva-light-fare-icon.webp'),
  // The mixed upgrade is made of two entries, a background kept under `scenes` and a seat kept
  // under `seats`. The folder follows the kind of picture, not the feature that uses it.
  ALTIVA_LIGHT_MIXED_UPGRADE_BG: () =>
    require('#/static/image/scenes/altiva-light-mixed-upgrade-bg.webp'),
  ALTIVA_LIGHT_MIXED_UPGRADE_SEAT: () =>
    require('#/static/image/seats/altiva-light-mixed-upgrade-seat.webp'),
  // The plain upgrade has the same two parts as the mixed one, in files of their own, and a
  // confirmation picture besides.
  ALTIVA_LIGHT_UPGRADE_BG: () => require('#/static/image/scenes/altiva-light-upgrade-bg.webp'),
  ALTIVA_LIGHT_UPGRADE_CONFIRMATION: () =>
    require('#/static/image/scenes/altiva-light-upgrade-confirmation.webp'),
  ALTIVA_LIGHT_UPGRADE_SEAT: () => require('#/static/image/seats/altiva-light-upgrade-seat.webp'),
  // This fare icon comes in three files: plain, coloured, and coloured with the diamond. The next
  // two entries are the other variants.
  ALTIVA_ONE_FARE_ICON: () => require('#/static/image/fares/altiva-one-fare-icon.webp'),
  ALTIVA_ONE_FARE_ICON_WITH_COLOR: () =>
    require('#/static/image/fares/altiva-one-fare-icon-with-color.webp'),
  ALTIVA_ONE_FARE_ICON_WITH_DIAMOND_COLOR: () =>
    require('#/static/image/fares/altiva-one-fare-icon-with-diamond-color.webp'),
  // Here the two 787 variants have a file each, while their cockpit and tail pictures are shared.
  // A seat picture can therefore be replaced for one variant alone.
  ALTIVA_SEAT_AIRCRAFT_787_800: () =>
    require('#/static/image/seats/altiva-seat-aircraft-787-800.webp'),
  ALTIVA_SEAT_AIRCRAFT_787_900: () =>
    require('#/static/image/seats/altiva-seat-aircraft-787-900.webp'),
  // `WITHE` is spelt this way in the key, and `withe` in the file name. The path must match the
  // name on disk, so renaming means changing the file, this path and the users of the key
  // together.
  ALTIVA_WITHE_COLOR: () => require('#/static/image/fares/altiva-withe-color.webp'),
  // The three ancillary banners each have a file of their own; nothing here falls back from one to
  // another.
  ANCILLARY_BANNER_QV_PLUS: () => require('#/static/image/scenes/ancillary-banner-qv-plus.webp'),
  ANCILLARY_BANNER_ZIV: () => require('#/static/image/scenes/ancillary-banner-ziv.webp'),
  ANCILLARY_BANNER_ZONDA_KIT: () =>
    require('#/static/image/scenes/ancillary-banner-zonda-kit.webp'),
  // The scanner examples are chosen by platform through the key. For the visa there is an entry
  // for Android and one for iOS; for the passport the table has the Android one only, so a key
  // built from the platform name does not exist for each pair.
  ANDROID_PASSPORT_SCANNER_EXAMPLE: () =>
    require('#/static/image/marks/android-passport-scanner-example.webp'),
  ANDROID_VISA_SCANNER_EXAMPLE: () =>
    require('#/static/image/marks/android-visa-scanner-example.webp'),
  BASIC_FARE_ICON: () => require('#/static/image/fares/basic-fare-icon.webp'),
  BENEFIT_BAG: () => require('#/static/image/scenes/benefit-bag.webp'),
  BENEFIT_LOUNGE: () => require('#/static/image/scenes/benefit-lounge.webp'),
  BENEFIT_POINTS: () => require('#/static/image/scenes/benefit-points.webp'),
  BOOKING_ANCILLARY_EXTRA_BAG: () =>
    require('#/static/image/scenes/booking-ancillary-extra-bag.webp'),
  // The background and its header are separate files, so they have to be replaced as a pair to
  // stay matched.
  BOOKING_BG: () => require('#/static/image/scenes/booking-bg.webp'),
  BOOKING_BG_HEADER: () => require('#/static/image/scenes/booking-bg-header.webp'),
  BOOKING_FARELOCK_SHOPPING: () => require('#/static/image/marks/booking-farelock-shopping.webp'),
  // The insurance icons are fixed pictures, one file to a key, unlike the glyphs of the icon font,
  // which take their colour from the text style.
  BOOKING_INSURANCE_AIRPLANE_ICON: () =>
    require('#/static/image/marks/booking-insurance-airplane-icon.webp'),
  BOOKING_INSURANCE_AMBULANCE_ICON: () =>
    require('#/static/image/marks/booking-insurance-ambulance-icon.webp'),
  BOOKING_INSURANCE_BAGGAGE_ICON: () =>
    require('#/static/image/marks/booking-insurance-baggage-icon.webp'),
  BOOKING_INSURANCE_CHECKBOX_MINUS: () =>
    require('#/static/image/marks/booking-insurance-checkbox-minus.webp'),
  BOOKING_INSURANCE_HOTEL_ICON: () =>
    require('#/static/image/marks/booking-insurance-hotel-icon.webp'),
  // Header and logo of the international insurance lie in different folders, `scenes` and `marks`,
  // though they belong together by name.
  BOOKING_INTERNATIONAL_INSURANCE_HEADER: () =>
    require('#/static/image/scenes/booking-international-insurance-header.webp'),
  BOOKING_INTERNATIONAL_INSURANCE_LOGO: () =>
    require('#/static/image/marks/booking-international-insurance-logo.webp'),
  BOOKING_PASSENGERS_HEADER: () => require('#/static/image/scenes/booking-passengers-header.webp'),
  BOOKING_PAYMENT_HEADER: () => require('#/static/image/scenes/booking-payment-header.webp'),
  BOOKING_SEATS_MODAL_BG: () => require('#/static/image/scenes/booking-seats-modal-bg.webp'),
  BOOKING_TRAVEL_INSURANCE_SHIELD: () =>
    require('#/static/image/marks/booking-travel-insurance-shield.webp'),
  CARDS_WARNING: () => require('#/static/image/marks/cards-warning.webp'),
  CHECK_OK: () => require('#/static/image/marks/check-ok.webp'),
  CLASSIC_FARE_ICON: () => require('#/static/image/fares/classic-fare-icon.webp'),
  CLOCK_TIME: () => require('#/static/image/marks/clock-time.webp'),
  CLOUD_UPDATE_TOKEN: () => require('#/static/image/marks/cloud-update-token.webp'),
  CLUB_ALTIVA_LOGO_ICON: () => require('#/static/image/marks/club-altiva-logo-icon.webp'),
  // The `COMPARE` entries have no files of their own. Each one borrows a `fare-details` picture
  // that a `FARE_DETAILS` entry below uses too, so replacing the picture changes both places.
  COMPARE_ALTIVA_FARE_BG: () => require('#/static/image/scenes/fare-details-altiva.webp'),
  // Borrows the picture of `FARE_DETAILS_CONFORT`; the names differ, the file is the same.
  COMPARE_ALTIVA_LIGHT_FARE_BG: () => require('#/static/image/scenes/fare-details-confort.webp'),
  COMPARE_BASIC_FARE_BG: () => require('#/static/image/scenes/fare-details-basic.webp'),
  COMPARE_CLASSIC_FARE_BG: () => require('#/static/image/scenes/fare-details-classic.webp'),
  // Borrows the picture of `FARE_DETAILS_QV_PLUS`. To part the two, give this entry a new file and
  // leave the old one in place.
  COMPARE_DAZAVI_FARE_BG: () => require('#/static/image/scenes/fare-details-qv-plus.webp'),
  CROSS: () => require('#/static/image/marks/cross.webp'),
  DOCUMENT_VERIFIED: () => require('#/static/image/marks/document-verified.webp'),
  ERROR_PASSPORT_NOTIFICATION: () =>
    require('#/static/image/marks/error-passport-notification.webp'),
  // Of the six `FARE_DETAILS` pictures, five are shared with a `COMPARE` entry above.
  FARE_DETAILS_ALTIVA: () => require('#/static/image/scenes/fare-details-altiva.webp'),
  FARE_DETAILS_BASIC: () => require('#/static/image/scenes/fare-details-basic.webp'),
  FARE_DETAILS_CLASSIC: () => require('#/static/image/scenes/fare-details-classic.webp'),
  FARE_DETAILS_CONFORT: () => require('#/static/image/scenes/fare-details-confort.webp'),
  // The one fare picture here without a `COMPARE` name, so it can be replaced without touching
  // another entry.
  FARE_DETAILS_FLEXIBLE: () => require('#/static/image/scenes/fare-details-flexible.webp'),
  FARE_DETAILS_QV_PLUS: () => require('#/static/image/scenes/fare-details-qv-plus.webp'),
  // The function takes no argument, so the language is chosen by the key: this entry, or the one
  // ending in `_ES`. A further language needs an entry and a file of its own.
  GOOGLE_WALLET_BUTTON: () => require('#/static/image/marks/google-wallet-button.webp'),
  GOOGLE_WALLET_BUTTON_ES: () => require('#/static/image/marks/google-wallet-button-es.webp'),
  HOME_FOR_YOU: () => require('#/static/image/marks/home-for-you.webp'),
  HOME_UPDATE_TOKEN: () => require('#/static/image/marks/home-update-token.webp'),
  ICON_FARE_LOCK_MONEY: () => require('#/static/image/marks/icon-fare-lock-money.webp'),
  ICON_FARE_LOCK_PADLOCK: () => require('#/static/image/marks/icon-fare-lock-padlock.webp'),
  INFO_MODAL_HEADER: () => require('#/static/image/scenes/info-modal-header.webp'),
  // The counterpart of `ANDROID_VISA_SCANNER_EXAMPLE`; the two files are independent.
  IOS_VISA_SCANNER_EXAMPLE: () => require('#/static/image/marks/ios-visa-scanner-example.webp'),
  LOADING: () => require('#/static/image/scenes/loading.webp'),
  // The fourteen cards are numbered without a gap from 01 to 14. The number always has two digits,
  // so a key built from a counter must be padded: card 3 is `LOYALTY_CARD_03`, and
  // `LOYALTY_CARD_3` gives undefined.
  LOYALTY_CARD_01: () => require('#/static/image/cards/loyalty-card-01.webp'),
  LOYALTY_CARD_02: () => require('#/static/image/cards/loyalty-card-02.webp'),
  LOYALTY_CARD_03: () => require('#/static/image/cards/loyalty-card-03.webp'),
  LOYALTY_CARD_04: () => require('#/static/image/cards/loyalty-card-04.webp'),
  LOYALTY_CARD_05: () => require('#/static/image/cards/loyalty-card-05.webp'),
  LOYALTY_CARD_06: () => require('#/static/image/cards/loyalty-card-06.webp'),
  LOYALTY_CARD_07: () => require('#/static/image/cards/loyalty-card-07.webp'),
  LOYALTY_CARD_08: () => require('#/static/image/cards/loyalty-card-08.webp'),
  LOYALTY_CARD_09: () => require('#/static/image/cards/loyalty-card-09.webp'),
  LOYALTY_CARD_10: () => require('#/static/image/cards/loyalty-card-10.webp'),
  LOYALTY_CARD_11: () => require('#/static/image/cards/loyalty-card-11.webp'),
  LOYALTY_CARD_12: () => require('#/static/image/cards/loyalty-card-12.webp'),
  LOYALTY_CARD_13: () => require('#/static/image/cards/loyalty-card-13.webp'),
  LOYALTY_CARD_14: () => require('#/static/image/cards/loyalty-card-14.webp'),
  // These six keys are spelt `ANCILLIARY`, while the banners above are spelt `ANCILLARY`. A search
  // for one spelling misses the other.
  MODAL_ANCILLIARY_CHECKALL: () => require('#/static/image/marks/modal-ancilliary-checkall.webp'),
  MODAL_ANCILLIARY_CHECKBOX: () => require('#/static/image/marks/modal-ancilliary-checkbox.webp'),
  // Each state of the box is a picture of its own. Switching states means choosing another key,
  // not tinting or overlaying the same file.
  MODAL_ANCILLIARY_CHECKBOXCHECKED: () =>
    require('#/static/image/marks/modal-ancilliary-checkboxchecked.webp'),
  MODAL_ANCILLIARY_CHECKED: () => require('#/static/image/marks/modal-ancilliary-checked.webp'),
  MODAL_ANCILLIARY_NO_CHECKED: () =>
    require('#/static/image/marks/modal-ancilliary-no-checked.webp'),
  // Only the unchecked state has a disabled picture in this table; there is none for a checked and
  // disabled box.
  MODAL_ANCILLIARY_NO_CHECKED_DISABLED: () =>
    require('#/static/image/marks/modal-ancilliary-no-checked-disabled.webp'),
  // The logo has several files, by place of use rather than by size, so a new logo has to be put
  // into each of them.
  NORVANE_LOGO_BOARDING_PASS: () => require('#/static/image/marks/norvane-logo-boarding-pass.webp'),
  NORVANE_LOGO_FORCE_UPDATE: () => require('#/static/image/marks/norvane-logo-force-update.webp'),
  NORVANE_LOGO_ICON: () => require('#/static/image/marks/norvane-logo-icon.webp'),
  NORVANE_LOGO_SKY_CLEARED: () => require('#/static/image/marks/norvane-logo-sky-cleared.webp'),
  NORVANE_REWARDS_BLUE_LOGO: () => require('#/static/image/marks/norvane-rewards-blue-logo.webp'),
  NORVANE_REWARDS_WHITE: () => require('#/static/image/marks/norvane-rewards-white.webp'),
  NO_IMAGE: () => require('#/static/image/scenes/no-image.webp'),
  NO_OPERATED_BY_QV: () => require('#/static/image/scenes/no-operated-by-qv.webp'),
  PASSPORT_SCANNER_ICON: () => require('#/static/image/marks/passport-scanner-icon.webp'),
  // Four of the `PAYMENT_CARD` entries show a `payment-method` picture, the same file as the
  // `PAYMENT_METHOD` entry with the same ending. Callers can use either prefix for those four.
  PAYMENT_CARD_AMEX: () => require('#/static/image/cards/payment-method-amex.webp'),
  PAYMENT_CARD_CARNET: () => require('#/static/image/cards/payment-method-carnet.webp'),
  // This one has a file of its own and no `PAYMENT_METHOD` partner.
  PAYMENT_CARD_CREDIT_CARD: () => require('#/static/image/cards/payment-card-credit-card.webp'),
  PAYMENT_CARD_MASTER: () => require('#/static/image/cards/payment-method-master.webp'),
  // Shares its picture with `PAYMENT_CARD_UATP`, the next entry, so the two cards look alike on
  // screen.
  PAYMENT_CARD_MCO: () => require('#/static/image/cards/payment-card-uatp.webp'),
  PAYMENT_CARD_UATP: () => require('#/static/image/cards/payment-card-uatp.webp'),
  PAYMENT_CARD_VISA: () => require('#/static/image/cards/payment-method-visa.webp'),
  PAYMENT_METHOD_AMEX: () => require('#/static/image/cards/payment-method-amex.webp'),
  // `PAYMENT_METHOD_CARDS` and `PAYMENT_METHOD_EMPTY` have no `PAYMENT_CARD` partner, so swapping
  // the prefix of a key does not work for them.
  PAYMENT_METHOD_CARDS: () => require('#/static/image/cards/payment-method-cards.webp'),
  PAYMENT_METHOD_CARNET: () => require('#/static/image/cards/payment-method-carnet.webp'),
  PAYMENT_METHOD_EMPTY: () => require('#/static/image/cards/payment-method-empty.webp'),
  PAYMENT_METHOD_MASTER: () => require('#/static/image/cards/payment-method-master.webp'),
  PAYMENT_METHOD_VISA: () => require('#/static/image/cards/payment-method-visa.webp'),
  // The co-brand keys consist of a fixed prefix, a card family and a level. The levels differ by
  // family: this one has base, gold and platinum. `PLATINUM` is the only level found in all three
  // families, so a key put together from its parts needs a check before it is called.
  PROFILE_COBRAND_CARD_AMEX_BASE: () =>
    require('#/static/image/cards/profile-cobrand-card-amex-base.webp'),
  PROFILE_COBRAND_CARD_AMEX_GOLD: () =>
    require('#/static/image/cards/profile-cobrand-card-amex-gold.webp'),
  PROFILE_COBRAND_CARD_AMEX_PLATINUM: () =>
    require('#/static/image/cards/profile-cobrand-card-amex-platinum.webp'),
  // This family has four levels: classic, duverazi, gold and platinum.
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_CLASSIC: () =>
    require('#/static/image/cards/profile-cobrand-card-club-altiva-classic.webp'),
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_DUVERAZI: () =>
    require('#/static/image/cards/profile-cobrand-card-club-altiva-duverazi.webp'),
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_GOLD: () =>
    require('#/static/image/cards/profile-cobrand-card-club-altiva-gold.webp'),
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_PLATINUM: () =>
    require('#/static/image/cards/profile-cobrand-card-club-altiva-platinum.webp'),
  // This family has classic, infinite and platinum, but no gold.
  PROFILE_COBRAND_CARD_SANTANDER_CLASSIC: () =>
    require('#/static/image/cards/profile-cobrand-card-santander-classic.webp'),
  PROFILE_COBRAND_CARD_SANTANDER_INFINITE: () =>
    require('#/static/image/cards/profile-cobrand-card-santander-infinite.webp'),
  PROFILE_COBRAND_CARD_SANTANDER_PLATINUM: () =>
    require('#/static/image/cards/profile-cobrand-card-santander-platinum.webp'),
  QV_ICON_CUBAN_WARNING_MODAL: () =>
    require('#/static/image/marks/qv-icon-cuban-warning-modal.webp'),
  QV_PLUS_FARE_ICON: () => require('#/static/image/fares/qv-plus-fare-icon.webp'),
  // `REDENTION` is spelt alike in the three keys and their files. The plain picture and its two
  // variants are separate files.
  REDENTION_BENEFIT: () => require('#/static/image/marks/redention-benefit.webp'),
  REDENTION_BENEFIT_QV: () => require('#/static/image/marks/redention-benefit-qv.webp'),
  REDENTION_BENEFIT_SANTANDER: () =>
    require('#/static/image/marks/redention-benefit-santander.webp'),
  RIGHT_ARROW: () => require('#/static/image/marks/right-arrow.webp'),
  // A second arrow with its own file, not an alias of `RIGHT_ARROW`.
  RIGHT_ARROW2: () => require('#/static/image/marks/right-arrow2.webp'),
  SALON_ALTIVA_BANNER_THUMBNAIL: () =>
    require('#/static/image/scenes/salon-altiva-banner-thumbnail.webp'),
  // Seat kinds are told apart by whole pictures, one file to a kind, so a new kind needs both a
  // file and an entry.
  SEAT: () => require('#/static/image/seats/seat.webp'),
  SEAT_COACH: () => require('#/static/image/seats/seat-coach.webp'),
  SEAT_EXIT_ROW: () => require('#/static/image/seats/seat-exit-row.webp'),
  SEAT_FIRST_CLASS: () => require('#/static/image/seats/seat-first-class.webp'),
  SEAT_PREFERRED: () => require('#/static/image/seats/seat-preferred.webp'),
  // The two prompts differ by case, without a seat and with a cost, and the caller has to choose
  // between them.
  SEAT_PROMPT_WITHOUT_SEAT: () => require('#/static/image/seats/seat-prompt-without-seat.webp'),
  SEAT_PROMPT_WITH_COST: () => require('#/static/image/seats/seat-prompt-with-cost.webp'),
  SEAT_QV_PLUS: () => require('#/static/image/seats/seat-qv-plus.webp'),
  // The path says `verifed` where the key says `VERIFIED`. It has to match the file's name on
  // disk, so the two can only be changed together.
  SUCCESS_VERIFED_EMAIL: () => require('#/static/image/marks/success-verifed-email.webp'),
  SVI_HEADER: () => require('#/static/image/scenes/svi-header.webp'),
  TERMINAL_INFO_ICON: () => require('#/static/image/marks/terminal-info-icon.webp'),
  // The three terms pictures, for closing, agreeing and warning, are independent files.
  TERMS_AND_CONDITIONS_CLOSE: () => require('#/static/image/marks/terms-and-conditions-close.webp'),
  TERMS_AND_CONDITIONS_OK: () => require('#/static/image/marks/terms-and-conditions-ok.webp'),
  TERMS_AND_CONDITIONS_WARNING: () =>
    require('#/static/image/marks/terms-and-conditions-warning.webp'),
  TIMATIC_PASSPORT_HELP: () => require('#/static/image/marks/timatic-passport-help.webp'),
  TIMATIC_VISA_CAMERA_SCAN: () => require('#/static/image/marks/timatic-visa-camera-scan.webp'),
  TIMATIC_VISA_HELP_PASSPORT_RED: () =>
    require('#/static/image/marks/timatic-visa-help-passport-red.webp'),
  TIMATIC_VISA_HELP_READY_LANE: () =>
    require('#/static/image/marks/timatic-visa-help-ready-lane.webp'),
  TIP_HELP: () => require('#/static/image/marks/tip-help.webp'),
  TUA_AIR_TRAFFIC_CONTROL: () => require('#/static/image/scenes/tua-air-traffic-control.webp'),
  UATP_LOGO_LARGE: () => require('#/static/image/cards/uatp-logo-large.webp'),
  // The numbers jump from 03 to 06. A key built from a counter finds nothing for 04 and 05, so
  // walk through the existing keys instead of counting.
  UPGRADE_01: () => require('#/static/image/scenes/upgrade-01.webp'),
  UPGRADE_02: () => require('#/static/image/scenes/upgrade-02.webp'),
  UPGRADE_03: () => require('#/static/image/scenes/upgrade-03.webp'),
  UPGRADE_06: () => require('#/static/image/scenes/upgrade-06.webp'),
  USA_FLAG_WITH_CHECK: () => require('#/static/image/marks/usa-flag-with-check.webp'),
  USA_WARNING: () => require('#/static/image/marks/usa-warning.webp'),
  // The scanner icon has one picture for the animation and another for success, so the change
  // between them is a change of key.
  VISA_SCANNER_ICON_FRONT_ANIMATION: () =>
    require('#/static/image/marks/visa-scanner-icon-front-animation.webp'),
  VISA_SCANNER_ICON_SUCCESS: () => require('#/static/image/marks/visa-scanner-icon-success.webp'),
  WAITING_LIST: () => require('#/static/image/scenes/waiting-list.webp'),
  WELCOME_BAGGAGE: () => require('#/static/image/marks/welcome-baggage.webp'),
  WARNING_EMAIL: () => require('#/static/image/marks/warning-email.webp'),
  // `FAILD` is part of both key and file name; as with other odd spellings here, they are renamed
  // together or not at all.
  WARNING_EMAIL_FAILD: () => require('#/static/image/marks/warning-email-faild.webp'),
  WARNING_ICON_BLUE_CUBA: () => require('#/static/image/marks/warning-icon-blue-cuba.webp'),
  WARNING_MODAL_HEADER: () => require('#/static/image/scenes/warning-modal-header.webp'),
  // The plain, Android and iPhone X names all lead to one file. Code may go on choosing by device,
  // and a special picture for one of them only needs a new path in its entry.
  WELCOME_LOGIN_BG: () => require('#/static/image/scenes/welcome-login-bg.webp'),
  WELCOME_LOGIN_BG_ANDROID: () => require('#/static/image/scenes/welcome-login-bg.webp'),
  WELCOME_LOGIN_BG_IPHONE_X: () => require('#/static/image/scenes/welcome-login-bg.webp'),
  // The night picture repeats the pattern: three names, one file. Day and night are chosen by key
  // as well, so each daytime name has a night partner.
  WELCOME_LOGIN_BG_NIGHT: () => require('#/static/image/scenes/welcome-login-bg-night.webp'),
  WELCOME_LOGIN_BG_NIGHT_ANDROID: () =>
    require('#/static/image/scenes/welcome-login-bg-night.webp'),
  WELCOME_LOGIN_BG_NIGHT_IPHONE_X: () =>
    require('#/static/image/scenes/welcome-login-bg-night.webp'),
  // Written as one word here and as `WHEEL_CHAIR` in the next two entries. They are three
  // different files, so the spelling decides which picture appears.
  WHEELCHAIR_GRAY: () => require('#/static/image/marks/wheelchair-gray.webp'),
  WHEEL_CHAIR: () => require('#/static/image/marks/wheel-chair.webp'),
  WHEEL_CHAIR_WITH_CHECK: () => require('#/static/image/marks/wheel-chair-with-check.webp'),
  ZERO_TRIPS: () => require('#/static/image/scenes/zero-trips.webp'),
  ZIV_BUTTON: () => require('#/static/image/marks/ziv-button.webp'),
  ZIV_LOGO: () => require('#/static/image/marks/ziv-logo.webp'),
  ZIV_MAN: () => require('#/static/image/marks/ziv-man.webp'),
  // The only key in lower case. Keys are case-sensitive, so an upper-cased name does not find it.
  gradient_altiva_light: () => require('#/static/image/scenes/gradient-altiva-light.webp'),
} satisfies Record<string, () => ImageSourcePropType>;
