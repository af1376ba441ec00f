import { companyRecords } from '../members/companies';
import { moneyRecord, getTaxTotal } from '../sales/money';
import { cartPrice, getHoldFares } from './cartPrice';
import { getCartCurrency, getCartTravelers, type TripCart } from './tripCart';
import { hoursToExpire, isCheckinOpen, getManageStatus } from './legStatus';
import { collection, legRecord } from './records';
import { isTravelAuthorizationAccepted, missingFields } from './requirements';
import { upgradeOffers } from './ancillaryRecords';
import { travelerRecord } from './travelerRecord';
import { CART_LIFETIME } from './tripRepository';
import { getDestination, getOrigin, type Traveler, type Trip } from './types';

export function getTravelersCode(travelers: Pick<Traveler, 'paxType' | 'infant'>[]): string {
  const count = (paxType: string) =>
    travelers.filter((traveler) => traveler.paxType === paxType).length;
  const infants = travelers.filter(({ infant }) => infant).length + count('INFANT');
  return `A${count('ADULT')}_C${count('CHILD')}_I${infants}_PH0_PC0`;
}

export const warningRecords = (warnings: { code: string; msg: string }[]) =>
  collection(
    'Warning',
    warnings.map((warning) => ({ ...warning, extraInfo: null })),
  );

export function cartMeta(cart: TripCart, name: string) {
  const currency = moneyRecord(cartPrice(cart), getCartCurrency(cart));
  return {
    class: name,
    cartId: cart.id,
    cartExpirationTimeInSeconds: CART_LIFETIME / 1000,
    total: { currency },
  };
}

export function cartRecord(cart: TripCart, now: number) {
  const leg = cart.legs[0]!;
  const travelers = getCartTravelers(cart);
  return {
    _meta: cartMeta(cart, 'CartPNR'),
    legCode: leg.code,
    travelersCode: getTravelersCode(travelers),
    travelerInfo: collection(
      'BookedTraveler',
      travelers.map((traveler) => travelerRecord(cart, traveler, now)),
    ),
    upsellOffers: collection('CabinUpgradeAncillary', upgradeOffers(cart)),
    mealSelectionAllowed: true,
    toHavana: getDestination(leg) === 'HAV',
    isETA: isTravelAuthorizationAccepted(cart.trip, leg),
    isLeavingUk: getOrigin(leg) === 'LHR',
    seamlessCheckin: leg.seamlessCheckin ?? false,
    showCovidRestrictionForm: leg.asksHealthForms ?? false,
    showAttestation: leg.asksHealthForms ?? false,
    isContactTracingUSA: leg.asksHealthForms ?? false,
    _warnings: warningRecords(cart.warnings),
  };
}

export function getItineraryType({ legs }: Trip): 'ONEWAY' | 'ROUNDTRIP' | 'MULTICITY' {
  if (legs.length === 1) return 'ONEWAY';
  const isReturn = legs.length === 2 && getDestination(legs[1]!) === getOrigin(legs[0]!);
  return isReturn ? 'ROUNDTRIP' : 'MULTICITY';
}

/**
 * True if a checked-in traveler to the USA still has to enter data. There is no boarding pass until
 * then.
 */
const lacksTravelData = ({ legs, travellers }: Trip): boolean =>
  legs.some(
    (leg) =>
      leg.asksHealthForms &&
      travellers.some(
        (traveler) =>
          traveler.checkedInLegs.has(leg.code) && missingFields(traveler, leg).length > 0,
      ),
  );

const manageStatusOfTrip = ({ legs }: Trip, now: number) =>
  legs.every((leg) => getManageStatus(leg, now) === 'OPEN') ? 'OPEN' : 'CLOSED';

const sharedFields = (trip: Trip, now: number) => ({
  ...(trip.company && companyRecords(trip.company)),
  pnr: trip.code,
  reservationStatus: trip.status === 'PAID' ? manageStatusOfTrip(trip, now) : trip.status,
  hoursToExpire: hoursToExpire(trip, now),
  shopPayment: trip.shopPayment,
  store: trip.store,
  flightItineraryType: getItineraryType(trip),
  creationDate: new Date(trip.createdAt).toISOString(),
  legs: collection(
    'BookedLeg',
    trip.legs.map((leg) => legRecord(trip, leg, now)),
  ),
});

export function checkinTripRecord(trip: Trip, carts: TripCart[], now: number) {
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

function pricePerPassengerType(cart: TripCart) {
  const currencyCode = getCartCurrency(cart);
  return Object.fromEntries(
    [...getHoldFares(cart)].map(([paxType, prices]) => [
      paxType,
      {
        currencyValues: prices.map((price) => ({
          base: price.base,
          currencyCode,
          totalTax: getTaxTotal(price),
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

export function managedTripRecord(trip: Trip, cart: TripCart, now: number) {
  return {
    _meta: { class: 'ManagePNR' },
    ...sharedFields(trip, now),
    checkinStatus: trip.legs.some((leg) => isCheckinOpen(leg, now)) ? 'OPEN' : 'CLOSED',
    ...(trip.status !== 'PAID' && { pricePerPassengerTypeMap: pricePerPassengerType(cart) }),
    cart: cartRecord(cart, now),
  };
}
