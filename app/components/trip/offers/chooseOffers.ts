import type { CartPNR } from '#/models/cart/CartPNR';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { BankCard } from '#/models/profile/cobrandCards';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { CarOffer } from '#/models/trips/CarOptionsUIModel';
import { isExternalLeg } from '#/models/trips/checkinTiming';
import { fareFamilyTypes } from '#/models/trips/fareFamilies';
import { getLegHasBasicFare, isFirstLegOfRoundTrip } from '#/models/trips/itinerary';
import { canAddDetails } from '#/models/trips/legOptions';
import { hasLastFlightLeft } from '#/models/trips/legProgress';
import type { LegTimeStatus } from '#/models/trips/legTimeStatus';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIsSkyPriority } from '#/models/trips/legTravelers';

/** Seats with more room, the pass for the bridge over the border, a rental car. */
export type OfferKind = 'QV_PLUS' | 'ZIV' | 'HERTZ';

export interface OfferCriteria {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  times: LegTimeStatus;
  airports: AirportsMapUIModel;
  /** The reservation's cart in manage booking, where it has been read. */
  manageCart?: CartPNR | null;
  car?: CarOffer | null;
  cards: readonly BankCard[];
  vouchers: number;
}

/** The bridge over the border leads from San Diego into it. */
export const BRIDGE_AIRPORT = 'TIJ';

const hasCard = ({ cards }: OfferCriteria, tier: string): boolean =>
  cards.some(({ cardType, cardTier }) => cardType === 'VISA' && cardTier === tier);

const isInternational = ({ leg, airports }: OfferCriteria): boolean =>
  airports.getAirportCountryByCode(leg.departureAirportCode) !==
  airports.getAirportCountryByCode(leg.arrivalAirportCode);

/** Whether the airline sells extras for the leg now. For a trip that is yet to be paid it does so until check-in opens. */
const canBuy = ({ pnr, leg }: OfferCriteria): boolean =>
  isPaidPNR(pnr.reservationStatus) || leg.shouldCallApiMYB;

const offersSeats = (facts: OfferCriteria): boolean => {
  const { pnr, leg, times, vouchers } = facts;
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  const hasPaidSeat = travelers.some(({ segmentChoices }) =>
    leg.getSegmentCodes().some((code) => segmentChoices.isPaidSeat(code)),
  );
  return (
    !isExternalLeg(leg) &&
    !getIsSkyPriority(pnr, leg.legCode) &&
    times.hasTimeForOffers &&
    !hasPaidSeat &&
    // Whoever has bought the cabin in front sits better, and some fares have these seats.
    leg
      .getSegmentsWithoutUpgradePurchased()
      .some(({ fareFamily }) => fareFamily !== fareFamilyTypes.QV_PLUS) &&
    !getLegHasBasicFare(leg) &&
    !hasCard(facts, 'INFINITE') &&
    vouchers <= 0 &&
    isInternational(facts)
  );
};

const offersBridge = (facts: OfferCriteria): boolean => {
  const { pnr, leg, manageCart } = facts;
  const isAtBridge = [leg.departureAirportCode, leg.arrivalAirportCode].includes(BRIDGE_AIRPORT);
  const pass = [zivAncillaryType, leg.legCode] as const;
  const hasPass =
    pnr.getCartForLeg(leg.legCode)?.checkIfAncillaryIsInCartAndHasQuantityByLegCode(...pass) ||
    // What was chosen there and never paid has no code.
    manageCart?.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(...pass);
  const hasOwnOffer =
    hasCard(facts, 'INFINITE') || (hasCard(facts, 'PLATINUM') && !isInternational(facts));
  // Once the doors close, the airline sells nothing more for the flight.
  return isAtBridge && !hasPass && !hasOwnOffer && canAddDetails(leg);
};

const offersCar = ({ pnr, leg, times, car }: OfferCriteria): boolean =>
  Boolean(car?.image && car.deepLink) && isFirstLegOfRoundTrip(pnr, leg) && times.hasTimeForOffers;

/**
 * Whoever stands by for a seat, or checks in with the alliance, is offered nothing; nor is anybody for a leg that
 * they cannot take, or whose last flight has left.
 */
export const hasOffers = (leg: BookedLegUIModel): boolean =>
  !leg.isStandByReservation() &&
  !leg.isSkyTeamCheckin &&
  !leg.needsRebooking &&
  !hasLastFlightLeft(leg);

/** What suits a leg now, the most useful first. */
export const chooseOffers = (facts: OfferCriteria): OfferKind[] => {
  if (!hasOffers(facts.leg)) return [];
  const offers: Record<OfferKind, boolean> = {
    QV_PLUS: canBuy(facts) && offersSeats(facts),
    ZIV: canBuy(facts) && offersBridge(facts),
    HERTZ: offersCar(facts),
  };
  return (Object.keys(offers) as OfferKind[]).filter((kind) => offers[kind]);
};
