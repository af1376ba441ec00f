import { companyRecords } from '../members/companies';
import { moneyRecord, taxOf } from '../sales/money';
import { cartPrice, heldFares } from './cartPrice';
import { currencyOfCart, type LegCart } from './legCart';
import { hoursToExpire, isCheckinOpen, manageStatusOf } from './legStatus';
import { collection, legRecord } from './records';
import { knowsAuthorisation, missingFields } from './requirements';
import { upgradeOffers } from './extraRecords';
import { travellerRecord } from './travellerRecords';
import { CART_LIFETIME } from './tripBook';
import { destinationOf, originOf, type Traveller, type Trip } from './types';

export function travellersCode(travellers: Pick<Traveller, 'paxType' | 'infant'>[]): string {
  const count = (paxType: string) => travellers.filter((one) => one.paxType === paxType).length;
  const infants = travellers.filter(({ infant }) => infant).length + count('INFANT');
  return `A${count('ADULT')}_C${count('CHILD')}_I${infants}_PH0_PC0`;
}

export const warningsOf = (warnings: { code: string; msg: string }[]) =>
  collection(
    'Warning',
    warnings.map((warning) => ({ ...warning, extraInfo: null })),
  );

export function cartMeta(cart: LegCart, name: string) {
  const currency = moneyRecord(cartPrice(cart), currencyOfCart(cart));
  return {
    class: name,
    cartId: cart.id,
    cartExpirationTimeInSeconds: CART_LIFETIME / 1000,
    total: { currency },
  };
}

export function cartRecord(cart: LegCart, now: number) {
  const leg = cart.legs[0]!;
  return {
    _meta: cartMeta(cart, 'CartPNR'),
    legCode: leg.code,
    travelersCode: travellersCode(cart.trip.travellers),
    travelerInfo: collection(
      'BookedTraveler',
      cart.trip.travellers.map((traveller) => travellerRecord(cart, traveller, now)),
    ),
    upsellOffers: collection('CabinUpgradeAncillary', upgradeOffers(cart)),
    mealSelectionAllowed: true,
    toHavana: destinationOf(leg) === 'HAV',
    isETA: knowsAuthorisation(cart.trip, leg),
    isLeavingUk: originOf(leg) === 'LHR',
    seamlessCheckin: leg.seamlessCheckin ?? false,
    showCovidRestrictionForm: leg.asksHealthForms ?? false,
    showAttestation: leg.asksHealthForms ?? false,
    isContactTracingUSA: leg.asksHealthForms ?? false,
    _warnings: warningsOf(cart.warnings),
  };
}

export function itineraryTypeOf({ legs }: Trip): 'ONEWAY' | 'ROUNDTRIP' | 'MULTICITY' {
  if (legs.length === 1) return 'ONEWAY';
  const isReturn = legs.length === 2 && destinationOf(legs[1]!) === originOf(legs[0]!);
  return isReturn ? 'ROUNDTRIP' : 'MULTICITY';
}

/** The USA want to know more about someone who is checked in: until then there is no pass. */
const lacksTravelData = ({ legs, travellers }: Trip): boolean =>
  legs.some(
    (leg) =>
      leg.asksHealthForms &&
      travellers.some(
        (traveller) =>
          traveller.checkedInLegs.has(leg.code) && missingFields(traveller, leg).length > 0,
      ),
  );

const manageStatusOfTrip = ({ legs }: Trip, now: number) =>
  legs.every((leg) => manageStatusOf(leg, now) === 'OPEN') ? 'OPEN' : 'CLOSED';

const sharedFields = (trip: Trip, now: number) => ({
  ...(trip.company && companyRecords(trip.company)),
  pnr: trip.code,
  reservationStatus: trip.status === 'PAID' ? manageStatusOfTrip(trip, now) : trip.status,
  hoursToExpire: hoursToExpire(trip, now),
  shopPayment: trip.shopPayment,
  store: trip.store,
  flightItineraryType: itineraryTypeOf(trip),
  creationDate: new Date(trip.createdAt).toISOString(),
  legs: collection(
    'BookedLeg',
    trip.legs.map((leg) => legRecord(trip, leg, now)),
  ),
});

/** The reservation for check-in, with one cart a leg. */
export function checkinTripRecord(trip: Trip, carts: LegCart[], now: number) {
  return {
    _meta: { class: 'PNR' },
    ...sharedFields(trip, now),
    manageStatus: manageStatusOfTrip(trip, now),
    tsaRequired: lacksTravelData(trip),
    bookedBeforeNewFareFamilies: false,
    autoCheckin: false,
    autoCheckInBoardingPass: null,
    boardingPassGeneration: null,
    osiStaffPs2Sa2: false,
    carts: collection(
      'CartPNR',
      carts.map((cart) => cartRecord(cart, now)),
    ),
  };
}

/** Prices with the names that taxes have on a receipt. */
function pricePerPassengerType(cart: LegCart) {
  const currencyCode = currencyOfCart(cart);
  return Object.fromEntries(
    [...heldFares(cart)].map(([paxType, prices]) => [
      paxType,
      {
        currencyValues: prices.map((price) => ({
          base: price.base,
          currencyCode,
          totalTax: taxOf(price),
          taxDetails: {
            TUA: price.taxes.TUA ?? 0,
            IVA: price.taxes.IVA ?? 0,
            'Otros Impuestos': price.taxes.XT ?? 0,
          },
        })),
      },
    ]),
  );
}

/** The reservation for changes, with one cart for the whole trip. */
export function managedTripRecord(trip: Trip, cart: LegCart, now: number) {
  return {
    _meta: { class: 'ManagePNR' },
    ...sharedFields(trip, now),
    checkinStatus: trip.legs.some((leg) => isCheckinOpen(leg, now)) ? 'OPEN' : 'CLOSED',
    ...(trip.status !== 'PAID' && { pricePerPassengerTypeMap: pricePerPassengerType(cart) }),
    cart: cartRecord(cart, now),
  };
}
