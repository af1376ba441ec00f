/*
 * Builds the records that describe a traveler's extras and cabin upgrades, both those on sale and
 * those already bought. `ancillaryRecords` combines three sources: extras stored on the traveler,
 * extras chosen in the cart, and upgrades chosen in the cart. An extra counts as unpaid only while
 * the trip has `owedExtras`; this decides whether it is shown as a paid record or as a priced one.
 * `getProductScope` supplies the currency, legs, segments and passengers that product records
 * refer to.
 */
import { getFlownSegmentCodes, isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { canBeUpgraded, hasPremiumCabin } from '../sales/fares';
import { ZERO_PRICE, moneyRecord } from '../sales/money';
import { bagWeights, BRIDGE_PASS, productRecord, type ProductScope } from '../sales/products';
import { cabinUpgradePrice } from '../seats/prices';
import { getFreeBagKilograms } from './bagAllowance';
import {
  getChoices,
  getCartCurrency,
  getCartFlights,
  type TripCart,
  findLegBySegment,
  getOpenFlights,
} from './tripCart';
import { collection } from './records';
import { type Ancillary, isForLegs, type Traveler } from './types';

/**
 * A traveler with id 1 becomes "01.01". The zero is a fixed prefix, not padding, so id 10 gives
 * "010.01".
 */
export const nameReference = ({ id }: Traveler): string => `0${id}.01`;

export const getProductScope = (cart: TripCart): ProductScope => ({
  currency: getCartCurrency(cart),
  legCodes: cart.legs.map(({ code }) => code),
  segmentCodes: getFlownSegmentCodes(getCartFlights(cart)),
  passengerIds: cart.trip.travellers.map(nameReference),
});

/**
 * The caller decides what `quantity` means: `upgradeOffers` passes 1 for an upgrade that is
 * already bought, `ancillaryRecords` for one that is chosen in the cart.
 */
export function upgradeRecord(cart: TripCart, flight: Flight, quantity: number) {
  const currency = getCartCurrency(cart);
  const money = moneyRecord(cabinUpgradePrice(flight, currency), currency);
  return {
    _meta: { class: 'CabinUpgradeAncillary' },
    segmentCode: flight.code,
    legCode: findLegBySegment(cart, flight.code)?.code,
    seatsRemaining: cart.countFreePremiumSeats(flight),
    upgradeAvailable: true,
    quantity,
    currency: money,
    ancillary: {
      _meta: { class: 'Ancillary' },
      type: 'UPG',
      groupCode: 'UP',
      commercialName: 'UPGRADE',
      segmentCode: flight.code,
      currency: money,
      points: money.totalLQPoints,
    },
  };
}

/**
 * Upgrades that all travelers already have are listed with quantity 1. An unpaid hold has no
 * upgrades on sale.
 */
export const upgradeOffers = (cart: TripCart) =>
  getOpenFlights(cart)
    .filter((flight) => {
      // `leg` is false for a trip that is not paid and undefined if no leg has the flight; both
      // drop the flight.
      const leg = cart.trip.status === 'PAID' && findLegBySegment(cart, flight.code);
      return leg && hasPremiumCabin(flight) && canBeUpgraded(leg.fareType);
    })
    .map((flight) => {
      // One traveler without the upgrade is enough for quantity 0: if one of two has it, the
      // flight is still offered as not bought.
      const isBought = cart.trip.travellers.every(({ upgradedSegments }) =>
        upgradedSegments.has(flight.code),
      );
      return upgradeRecord(cart, flight, isBought ? 1 : 0);
    });

/**
 * Returns the code that opens the gate of the bridge. Each leg has its own. Empty until the trip is
 * paid.
 */
const bridgeCode = (
  { trip }: TripCart,
  { ticketNumber }: Traveler,
  { legCode }: Ancillary,
): string =>
  trip.status === 'PAID'
    ? `${trip.code}${ticketNumber}${trip.legs.findIndex(({ code }) => code === legCode) + 1}`
    : '';

/** The price is 0 if the ancillary is included, or if a benefit or the company pays for it. */
export function ancillaryRecord(cart: TripCart, traveler: Traveler, extra: Ancillary) {
  const { type, quantity, legCode, segmentCode, benefitCodeId, isPaidByCompany } = extra;
  const scope = getProductScope(cart);
  // A bag can be waived by a benefit or by the company. `isIncluded` also makes an extra free, but
  // does not count as a waiver, so it brings no baggage weights below.
  const isWaivedBag = Boolean(benefitCodeId) || isPaidByCompany;
  const isFree = isWaivedBag || extra.isIncluded;
  // Is false or undefined unless the bag is waived and its leg is in the cart. Spreading either
  // adds nothing, so the weights are then left out.
  const leg = isWaivedBag && cart.legs.find(({ code }) => code === legCode);
  const free = moneyRecord(ZERO_PRICE, scope.currency);
  const byCompany = isPaidByCompany && { redeemedCorporate: true };
  // For a free extra, the total and the amounts per leg or segment must all be zero together, or
  // the record would contradict itself. An extra with a leg code but no segment code gets one
  // entry per leg and `null` for segments.
  const ancillary = productRecord(type, scope, {
    redeemedLQ: extra.pointsOf !== undefined,
    ...(isFree && {
      currency: free,
      points: 0,
      currencyPerLegArray: legCode ? [{ legCode, currency: free, ...byCompany }] : null,
      currencyPerSegmentArray: segmentCode ? [{ segmentCode, currency: free }] : null,
      currencyPerPassengerArray: null,
      ...byCompany,
    }),
    ...(leg && { baggageWeightCollection: bagWeights(getFreeBagKilograms(cart, traveler, leg)) }),
  });
  return { ancillary, quantity, legCode, segmentCode, benefitCodeId };
}

/** Fares that include the bridge crossing also include the pass for it. */
const comesWithFare = ({ legs }: TripCart['trip'], { type, legCode }: Ancillary): boolean =>
  type === BRIDGE_PASS &&
  legs.some(({ code, flights }) => code === legCode && flights.some(isBridgeCrossing));

/**
 * Without `owedExtras` nothing is unpaid. Passes that come with the fare are left out even on a
 * hold, so `ancillaryRecords` shows them as paid.
 */
export const getUnpaidAncillaries = ({ trip }: TripCart, { extras }: Traveler): Ancillary[] =>
  trip.owedExtras ? extras.filter((extra) => !comesWithFare(trip, extra)) : [];

export function ancillaryRecords(cart: TripCart, traveler: Traveler) {
  const scope = getProductScope(cart);
  const choices = getChoices(cart, traveler);
  const unpaid = getUnpaidAncillaries(cart, traveler);
  // `includes` compares objects by identity. This works because `getUnpaidAncillaries` filters the
  // same array without copying its items; copies would make an unpaid extra appear twice, as paid
  // and as selected.
  const paid = traveler.extras
    .filter((extra) => isForLegs(cart.legs, extra) && !unpaid.includes(extra))
    .map((extra) => ({
      _meta: { class: 'PaidTravelerAncillary' },
      type: extra.type,
      groupCode: productRecord(extra.type, scope).groupCode,
      quantity: extra.quantity,
      legCode: extra.legCode,
      segmentCode: extra.segmentCode,
      segmentCodeAux: extra.segmentCode,
      redeemed: Boolean(extra.benefitCodeId),
      redeemedCorporate: Boolean(extra.isPaidByCompany),
      qrcode: extra.type === BRIDGE_PASS ? bridgeCode(cart, traveler, extra) : '',
    }));
  // Extras owed on the hold and extras newly chosen in the cart get the same kind of record, with
  // a price.
  const selected = [...unpaid, ...choices.extras].map((extra) => ({
    _meta: { class: 'TravelerAncillary' },
    ...ancillaryRecord(cart, traveler, extra),
  }));
  // These are upgrades chosen in the cart. Those in the traveler's own `upgradedSegments` are not
  // read here.
  const upgrades = getCartFlights(cart)
    .filter(({ code }) => choices.upgradedSegments.has(code))
    .map((flight) => upgradeRecord(cart, flight, 1));
  return collection('BookedTravelerAncillary', [...paid, ...selected, ...upgrades]);
}
