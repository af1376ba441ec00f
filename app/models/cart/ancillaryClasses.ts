/**
 * Names the class strings that tell offer and ancillary records apart; as const keeps the literal
 * types, so comparisons are checked at compile time.
 */
export const ANCILLARY_OFFER_CLASSES = {
  ANCILLARY: 'AncillaryOffer',
  BAGGAGE_ANCILLARY: 'BaggageAncillaryOffer',
  SEAT_ANCILLARY: 'SeatUpgradeAncillaryOffer',
} as const;

export const TRAVELER_ANCILLARY_CLASSES = {
  TRAVELER_ANCILLARY: 'TravelerAncillary',
  PAID_TRAVELER_ANCILLARY: 'PaidTravelerAncillary',
  TICKETED_TRAVELER_ANCILLARY: 'TicketedTravelerAncillary',
  CABIN_UPGRADE_ANCILLARY: 'CabinUpgradeAncillary',
  UPGRADE_ANCILLARY: 'UpgradeAncillary',
} as const;
