import { formsOfPayment } from '../sales/formsOfPayment';
import { currencyOf, moneyRecord, storeOf } from '../sales/money';
import { PRIORITY_BOARDING } from '../sales/included';
import { offerRecords } from '../sales/offers';
import { productPrice } from '../sales/products';
import { seatMapRecord } from '../seats/seatMap';
import { json, nothing } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import type { World } from '../world';
import { itemsOf, recordOf, textOf } from '../jsonRecords';
import { cartRecord, checkinTripRecord, managedTripRecord, warningsOf } from './cartRecords';
import {
  currencyOfCart,
  flightsFor,
  flightsOf,
  isKeptByCompanion,
  type LegCart,
  legsFor,
  openLegsOf,
  partyOf,
  seatContext,
} from './legCart';
import { purchase } from './purchase';
import { collection } from './records';
import { tripsOfRequest } from './reservationAccess';
import { refuseWhenClosed } from './legStatus';
import { saveCart } from './saveCart';
import { nameReference, scopeOf, upgradeOffers } from './extraRecords';
import { whenPaid } from './turns';
import { seatsFree, type WaitingCabin, waitingFor } from './waitingLists';
import { canAddBridgePass, isCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { sellsCarryOn, sellsPriority } from './includedExtras';
import { isHome, type Trip } from './types';

const storeOfCall = ({ query }: Call): string =>
  storeOf(query.get('storeCode') ?? query.get('store'));

const requestOf = (call: Call) => ({
  store: storeOfCall(call),
  language: call.query.get('language') ?? 'es',
});

/** The trips of the request, with what is being paid at this moment. */
async function findTrips(call: Call, world: World): Promise<Trip[]> {
  const trips = tripsOfRequest(call, world);
  await Promise.all(trips.map(whenPaid));
  return trips;
}

async function lookUpForCheckin(call: Call, world: World) {
  const trips = await findTrips(call, world);
  const now = world.now().getTime();
  const records = trips.map((trip) => {
    const carts = trip.legs.map((leg) =>
      world.trips.openCart({ trip, kind: 'checkin', legs: [leg], ...requestOf(call) }),
    );
    return checkinTripRecord(trip, carts, now);
  });
  return json(collection('PNR', records));
}

async function lookUpForChanges(call: Call, world: World) {
  const trips = await findTrips(call, world);
  const now = world.now().getTime();
  const records = trips.map((trip) => {
    const cart = world.trips.openCart({
      trip,
      kind: 'manage',
      legs: trip.legs,
      ...requestOf(call),
    });
    return managedTripRecord(trip, cart, now);
  });
  return json(collection('ManagePNR', records));
}

const cartOf = ({ query, params }: Call, { trips }: World): LegCart =>
  trips.cart(params.cartId ?? query.get('cartId'));

/** The signed-in member: carts name the session in a traveller, where points are to pay. */
const payerOfPoints = (call: Call, { members }: World) =>
  itemsOf(recordOf(call.body).travelerInfo)
    .map(({ token }) => members.holder(textOf(token)))
    .find(Boolean) ?? members.visitor(call);

/** Changes nothing of what another cart is paying at this moment. One that is itself being paid refuses at once. */
async function save(call: Call, world: World) {
  const { trip, isBeingPaid } = cartOf(call, world);
  if (!isBeingPaid) await whenPaid(trip);
  const cart = cartOf(call, world);
  const now = world.now().getTime();
  refuseWhenClosed(cart, now);
  saveCart(cart, call.body, world, payerOfPoints(call, world));
  world.orders.forget(cart.id);
  return json(cartRecord(cart, now));
}

/** One map a segment, in the order of the trip. Its prices are for everyone, whatever a tier waives. */
function seatMaps(call: Call, world: World) {
  const cart = cartOf(call, world);
  const party = partyOf(cart);
  // Who sits in front already knows the way; the others are told what it costs.
  const contextOf = (flight: Flight) => {
    const contexts = party.map((one) => seatContext(cart, one, flight));
    return contexts.find(({ isUpgraded }) => !isUpgraded) ?? contexts[0]!;
  };
  return json(
    collection(
      'Seatmap',
      flightsOf(cart).map((flight) =>
        seatMapRecord(
          { ...contextOf(flight), tier: undefined },
          (seat) =>
            isKeptByCompanion(cart, flight, seat) ||
            world.trips.seats.isSeatTaken(flight, seat, cart.trip.code),
        ),
      ),
      { _warnings: warningsOf([]) },
    ),
  );
}

/** Extras, and in managed trips an upgrade for each segment that has one. */
function offers(call: Call, world: World) {
  const cart = cartOf(call, world);
  const legs = openLegsOf(cart);
  const record = offerRecords({
    ...scopeOf(cart),
    legCodes: legs.map(({ code }) => code),
    segmentCodes: flightsFor(cart, PRIORITY_BOARDING)
      .filter((flight) => sellsPriority(cart, flight))
      .map(({ code }) => code),
    isDomestic: isHome(cart),
    isBooking: false,
    isOfCompany: cart.trip.company !== undefined,
    // Whose fare brings the pass finds it among the extras too.
    bridgeLegCodes: cart.legs
      .filter(({ flights }) => canAddBridgePass(flights) || flights.some(isCrossing))
      .map(({ code }) => code),
    bagLegCodes: legsFor(cart, '0CD').map(({ code }) => code),
    carryOnLegCodes: legs.filter((leg) => sellsCarryOn(cart, leg)).map(({ code }) => code),
    store: cart.store,
  });
  const upgrades = upgradeOffers(cart)
    .filter(({ quantity }) => quantity === 0)
    .map((offer) => ({
      _meta: { class: 'AncillaryOffer' },
      type: 'UPG',
      segmentCode: offer.segmentCode,
      ancillary: offer.ancillary,
      appliesToIndividualLegs: false,
      appliesToIndividualPassengers: false,
    }));
  return json({ ...record, _collection: [...record._collection, ...upgrades] });
}

/** The insurer answers a plain list, with a price for each traveller. */
function insurance(call: Call, world: World) {
  const cart = cartOf(call, world);
  const currency = moneyRecord(productPrice('SVI', currencyOfCart(cart)), currencyOfCart(cart));
  const currencyPerPassengerArray = cart.trip.travellers.map((traveller) => ({
    passengerId: nameReference(traveller),
    currency,
  }));
  return json([{ type: 'SVI', currencyPerPassengerArray }]);
}

/** So that a flight of which nothing is known has a number too. */
const LARGEST_CABIN = 30;

/** The people who wait for a seat of the cabin. */
function waitingList(cabin: WaitingCabin) {
  return (call: Call, { trips }: World) => {
    const legCode = call.query.get('legCode') ?? '';
    const itsTrips = trips.withLeg(legCode);
    const passengers = waitingFor(itsTrips, legCode, cabin);
    const flights = itsTrips[0]?.legs.find(({ code }) => code === legCode)?.flights ?? [];
    const inFront = flights.map((flight) => trips.seats.countSeatsInFront(flight));
    const remaining = cabin === 'main' ? seatsFree(legCode) : Math.min(...inFront, LARGEST_CABIN);
    const seats = [{ cabin, reserved: passengers.length, remaining }];
    return json({
      _meta: { class: 'WaitingList' },
      passengers,
      seatsAvailability: { [legCode]: seats },
    });
  };
}

type Step = [name: string, path: string, answer: Endpoint['answer'], method?: Endpoint['method']];

const endpointsOf = (area: 'checkin' | 'manage', steps: Step[]): Endpoint[] =>
  steps.map(([name, path, answer, method = 'GET']) => ({
    method,
    ...(name && { name }),
    path: `/api/v2/app/${area}/${path}`,
    access: 'token',
    answer,
  }));

const forms = (call: Call) => json(formsOfPayment(currencyOf(storeOfCall(call))));

const order = async (call: Call, world: World) =>
  json(
    await purchase(
      {
        body: call.body,
        member: world.members.visitor(call),
        checksIn: call.query.get('checksIn') !== 'false',
      },
      world,
    ),
  );

/** Only someone who knows the trip can have its documents sent. */
const sendMail = (call: Call, world: World) => {
  tripsOfRequest(call, world);
  return nothing();
};

export const tripEndpoints: Endpoint[] = [
  ...endpointsOf('checkin', [
    ['pnr', 'pnr', lookUpForCheckin],
    ['checkinSeatmaps', 'seatmaps', seatMaps],
    ['checkinAncillaries', 'ancillaries', offers],
    ['', 'ancillaries/chubb', insurance],
    ['checkinFormsOfPayment', 'forms-of-payment', forms],
    ['checkinShoppingCart', 'carts', save, 'PUT'],
    ['', 'carts/:cartId', save, 'PUT'],
    ['checkinPassengerSelect', 'passengers', save, 'PUT'],
    ['checkinPurchaseOrder', 'purchase-order', order, 'POST'],
    ['emailReceipt', 'email-receipt', sendMail, 'POST'],
    ['standByList', 'stand-by-list', waitingList('main')],
    ['upgradeList', 'upgrade-list', waitingList('altiva')],
  ]),
  ...endpointsOf('manage', [
    ['manage', 'pnr', lookUpForChanges],
    ['manageSeatmaps', 'seatmaps', seatMaps],
    ['manageAncillaries', 'ancillaries', offers],
    ['manageAncillariesChubb', 'ancillaries/chubb', insurance],
    ['manageFormsOfPayment', 'forms-of-payment', forms],
    ['manageShoppingCart', 'carts', save, 'PUT'],
    ['', 'carts/:cartId', save, 'PUT'],
    ['manageBagBenefit', 'bag-benefit', save, 'PUT'],
    ['managePurchaseOrder', 'purchase-order', order, 'POST'],
  ]),
];
