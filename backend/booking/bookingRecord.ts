import { addPrices, ZERO_PRICE, moneyRecord } from '../sales/money';
import { FARES, type FareType, isBasic } from '../sales/fares';
import { getFlownSegmentCodes } from '../network/bridge';
import { getKitOptions, kitCode, productRecord, type ProductScope } from '../sales/products';
import { findSeatChoice } from '../seats/seatMap';
import { seatBenefits } from '../trips/benefits';
import { warningRecords } from '../trips/cartRecords';
import { collection } from '../trips/records';
import { getFareBagAllowance } from '../trips/bagAllowance';
import { selectedSeatRecord } from '../trips/seatRecords';
import { getTierCode } from '../trips/membership';
import { CART_LIFETIME } from '../trips/tripRepository';
import { getRouteMarket, getRegionCode } from '../network/market';
import {
  type BookingCart,
  type BookingTraveler,
  bookingPrice,
  type SelectedLeg,
  getBookingCurrency,
  fareLockPrice,
  getIncludedBridgePasses,
  findPremiumFareType,
  getFareQueryDefaults,
  getBookingSeatContext,
  seatsNeeded,
} from './bookingCart';
import { fareChoice, fareEstimate } from './fareRecords';
import { countFreeBags } from './freeBags';
import { isDomesticItinerary, getLegCode } from '../trips/types';

export const getBookingProductScope = (cart: BookingCart): ProductScope => ({
  currency: getBookingCurrency(cart),
  legCodes: cart.legs.map(({ flights }) => getLegCode(flights)),
  segmentCodes: getFlownSegmentCodes(cart.legs.flatMap(({ flights }) => flights)),
  passengerIds: cart.travelers.map(({ id }) => id),
});

/**
 * The app expects the kit among the ancillaries of each traveler, even if no part of it is
 * selected.
 */
function kitRecord(cart: BookingCart, { kitOptions }: BookingTraveler, scope: ProductScope) {
  const isDomestic = isDomesticItinerary(cart);
  return {
    _meta: { class: 'TravelerAncillary' },
    ancillary: productRecord(kitCode(isDomestic), scope),
    quantity: kitOptions.length > 0 ? 1 : 0,
    options: getKitOptions(isDomestic).map((type) => ({
      ancillary: productRecord(type, scope),
      quantity: kitOptions.includes(type) ? 1 : 0,
    })),
  };
}

function ancillaryRecords(cart: BookingCart, traveler: BookingTraveler) {
  const scope = getBookingProductScope(cart);
  const free = { currency: moneyRecord(ZERO_PRICE, scope.currency), points: 0 };
  const passes = getIncludedBridgePasses(cart, traveler).map(({ type, quantity, legCode }) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary: productRecord(type, scope, { ...free, currencyPerLegArray: null }),
    quantity,
    legCode,
    segmentCode: null,
  }));
  const kit = traveler.paxType === 'INFANT' ? [] : [kitRecord(cart, traveler, scope)];
  const extras = traveler.extras.map((extra) => {
    const { type, quantity, legCode = '', segmentCode = null } = extra;
    const included = { ...free, currencyPerLegArray: null, currencyPerSegmentArray: null };
    return {
      _meta: { class: 'TravelerAncillary' },
      ancillary: productRecord(type, scope, extra.isIncluded ? included : {}),
      quantity,
      legCode,
      segmentCode,
    };
  });
  return collection('TravelerAncillary', [...kit, ...passes, ...extras]);
}

const seatRecords = (cart: BookingCart, traveler: BookingTraveler) =>
  collection(
    'SegmentChoice',
    cart.legs.flatMap((leg) =>
      leg.flights.flatMap((flight) => {
        const context = getBookingSeatContext(cart, leg, flight, traveler);
        const seat = findSeatChoice(traveler.seats.get(flight.code) ?? '', context);
        return seat ? [selectedSeatRecord(seat, context)] : [];
      }),
    ),
  );

function benefitRecord({ member }: BookingTraveler) {
  const tier = member && getTierCode(member);
  return (
    tier &&
    collection('Benefit', [
      { _meta: { class: 'TierBenefit' }, code: tier, seatBenefits: seatBenefits(tier) },
    ])
  );
}

const travelerRecord = (cart: BookingCart, traveler: BookingTraveler) => ({
  _meta: { class: 'Traveler' },
  ...traveler.fields,
  id: traveler.id,
  paxType: traveler.paxType,
  ancillaries: ancillaryRecords(cart, traveler),
  segmentChoices: seatRecords(cart, traveler),
  benefit: benefitRecord(traveler),
  freeBaggageAllowancePerLegsArray: cart.legs.map((leg) => ({
    legCode: getLegCode(leg.flights),
    freeBaggageAllowance: {
      ...getFareBagAllowance(leg),
      checked: countFreeBags(cart, traveler, leg),
    },
  })),
});

function upsell(
  cart: BookingCart,
  type: string | null,
  findBetterFare: (leg: SelectedLeg) => FareType | undefined,
) {
  const fares = cart.legs.map((leg) => {
    const fareType = findBetterFare(leg);
    if (!fareType) return undefined;
    const legFare = fareEstimate({
      ...getFareQueryDefaults(cart),
      journey: leg.flights,
      fareType,
      insteadOf: leg.fareType,
      seatsRemaining: cart.countSeats(leg.flights, fareType),
    });
    return { _meta: { class: 'FareUpsell' }, legFare };
  });
  if (fares.length === 0 || fares.some((fare) => !fare)) return null;
  return collection('FareUpsell', fares, { type });
}

const createPremiumFareFinder =
  (cart: BookingCart) =>
  (leg: SelectedLeg): FareType | undefined => {
    const premium = findPremiumFareType(leg);
    return premium && cart.countSeats(leg.flights, premium) >= seatsNeeded(cart)
      ? premium
      : undefined;
  };

function tripFields(cart: BookingCart) {
  const flights = cart.legs[0]?.flights;
  if (!flights) return {};
  const { origin } = flights[0]!;
  const { destination } = flights.at(-1)!;
  const lock = fareLockPrice(cart);
  const canAskForFlexibility = cart.legs.length === 2 && !cart.isUpsellAnswered;
  return {
    typeFlightMarket: getRouteMarket(origin, destination),
    regionCode: getRegionCode(origin, destination),
    fareLockOffer: lock ? { price: lock.base, currency: getBookingCurrency(cart) } : null,
    tripSummary: canAskForFlexibility
      ? upsell(cart, 'TRIP_SUMMARY', ({ fareType }) => FARES[fareType].flexible)
      : null,
    upsellOffers: upsell(cart, null, createPremiumFareFinder(cart)),
  };
}

/**
 * Confirmations include the fee for paying in cash. The fee for installments is in the payment
 * summary only.
 */
export function bookingRecord(cart: BookingCart, { taxes } = ZERO_PRICE) {
  const price = addPrices([bookingPrice(cart), { base: 0, taxes }]);
  const currency = moneyRecord(price, getBookingCurrency(cart));
  return {
    _meta: {
      class: 'Cart',
      cartId: cart.id,
      cartExpirationTimeInSeconds: CART_LIFETIME / 1000,
      total: { currency, points: currency.totalLQPoints },
    },
    travelersCode: cart.travelersCode,
    fareChoices: collection(
      'FareChoice',
      cart.legs.map((leg) => fareChoice(cart, leg)),
    ),
    travelerInfo: collection(
      'Traveler',
      cart.travelers.map((traveler) => travelerRecord(cart, traveler)),
    ),
    rateModel: 'BRANDED',
    isBasicFareFamily: cart.legs.some(({ fareType }) => isBasic(fareType)),
    isFareLockOfferSelected: cart.isFareLocked,
    isMadeUpsell: cart.isUpsellAnswered,
    upsellEvents: collection('UpsellEvent', []),
    fingerprintSessionId: cart.fingerprintSessionId,
    ...tripFields(cart),
    _warnings: warningRecords(cart.warnings),
  };
}

/** The app expects no travelers until their names are known. */
export function cartRecord(cart: BookingCart) {
  const record = bookingRecord(cart);
  const isNamed = cart.travelers.some(({ fields }) => fields.firstName);
  return isNamed ? record : { ...record, travelerInfo: null };
}
