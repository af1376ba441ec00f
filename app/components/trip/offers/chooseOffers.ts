import type { CartPNR } from '#/models/cart/CartPNR';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { BankCard } from '#/models/profile/cobrandCards';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { CarOffer } from '#/models/trips/CarOptionsUIModel';
import { isExternalLeg, isServedByManageBooking } from '#/models/trips/checkinTiming';
import { fareFamilyTypes } from '#/models/trips/fareFamilies';
import { getLegHasBasicFare, isFirstLegOfRoundTrip } from '#/models/trips/itinerary';
import { canBuyAncillaries } from '#/models/trips/legOptions';
import { hasLastFlightLeft } from '#/models/trips/legProgress';
import type { LegTimeStatus } from '#/models/trips/legTimeStatus';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIsSkyPriority } from '#/models/trips/legTravelers';

export type OfferKind = 'QV_PLUS' | 'ZIV' | 'HERTZ';

export interface OfferCriteria {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  times: LegTimeStatus;
  airports: AirportsMapUIModel;
  manageCart?: CartPNR | null;
  car?: CarOffer | null;
  cards: readonly BankCard[];
  vouchers: number;
}

/** The border bridge connects this airport with San Diego. */
export const BRIDGE_AIRPORT = 'TIJ';

const hasCard = ({ cards }: OfferCriteria, tier: string): boolean =>
  cards.some(({ cardType, cardTier }) => cardType === 'VISA' && cardTier === tier);

const isInternational = ({ leg, airports }: OfferCriteria): boolean =>
  airports.getAirportCountryByCode(leg.departureAirportCode) !==
  airports.getAirportCountryByCode(leg.arrivalAirportCode);

/** Travelers can buy ancillaries for an unpaid trip only until check-in opens. */
const canBuy = ({ pnr, leg }: OfferCriteria): boolean =>
  isPaidPNR(pnr.reservationStatus) || isServedByManageBooking(leg);

const offersSeats = (criteria: OfferCriteria): boolean => {
  const { pnr, leg, times, vouchers } = criteria;
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  const hasPaidSeat = travelers.some(({ segmentChoices }) =>
    leg.getSegmentCodes().some((code) => segmentChoices.isPaidSeat(code)),
  );
  return (
    !isExternalLeg(leg) &&
    !getIsSkyPriority(pnr, leg.legCode) &&
    times.hasTimeForOffers &&
    !hasPaidSeat &&
    // Travelers with a cabin upgrade have better seats, and some fares include these ones.
    leg
      .getSegmentsWithoutUpgradePurchased()
      .some(({ fareFamily }) => fareFamily !== fareFamilyTypes.QV_PLUS) &&
    !getLegHasBasicFare(leg) &&
    !hasCard(criteria, 'INFINITE') &&
    vouchers <= 0 &&
    isInternational(criteria)
  );
};

const offersBridge = (criteria: OfferCriteria): boolean => {
  const { pnr, leg, manageCart } = criteria;
  const isAtBridge = [leg.departureAirportCode, leg.arrivalAirportCode].includes(BRIDGE_AIRPORT);
  const { legCode } = leg;
  const hasPass =
    pnr
      .getCartForLeg(legCode)
      ?.checkIfAncillaryIsInCartAndHasQuantityByLegCode(zivAncillaryType, legCode) ||
    // A pass without a code was only selected there, and not paid.
    manageCart?.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(zivAncillaryType, legCode);
  const hasCardBenefit =
    hasCard(criteria, 'INFINITE') || (hasCard(criteria, 'PLATINUM') && !isInternational(criteria));
  return isAtBridge && !hasPass && !hasCardBenefit && canBuyAncillaries(leg);
};

const offersCar = ({ pnr, leg, times, car }: OfferCriteria): boolean =>
  Boolean(car?.image && car.deepLink) && isFirstLegOfRoundTrip(pnr, leg) && times.hasTimeForOffers;

export const hasOffers = (leg: BookedLegUIModel): boolean =>
  !leg.isStandByReservation() &&
  !leg.isSkyTeamCheckin &&
  !leg.needsRebooking &&
  !hasLastFlightLeft(leg);

export const chooseOffers = (criteria: OfferCriteria): OfferKind[] => {
  if (!hasOffers(criteria.leg)) return [];
  const offers: Record<OfferKind, boolean> = {
    QV_PLUS: canBuy(criteria) && offersSeats(criteria),
    ZIV: canBuy(criteria) && offersBridge(criteria),
    HERTZ: offersCar(criteria),
  };
  return (Object.keys(offers) as OfferKind[]).filter((kind) => offers[kind]);
};
