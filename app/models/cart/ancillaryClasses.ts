/** Classes that the API gives to the offers of a cart. */
export const ANCILLARY_OFFER_CLASSES = {
  ANCILLARY: 'AncillaryOffer',
  BAGGAGE_ANCILLARY: 'BaggageAncillaryOffer',
  SEAT_ANCILLARY: 'SeatUpgradeAncillaryOffer',
} as const;

/** Classes that the API gives to a traveler's ancillaries. */
export const TRAVELER_ANCILLARY_CLASSES = {
  TRAVELER_ANCILLARY: 'TravelerAncillary',
  PAID_TRAVELER_ANCILLARY: 'PaidTravelerAncillary',
  TICKETED_TRAVELER_ANCILLARY: 'TicketedTravelerAncillary',
  CABIN_UPGRADE_ANCILLARY: 'CabinUpgradeAncillary',
  UPGRADE_ANCILLARY: 'UpgradeAncillary',
} as const;
