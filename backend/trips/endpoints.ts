import { formsOfPayment } from '../sales/formsOfPayment';
import { getCurrency, moneyRecord, parseStoreCode } from '../sales/money';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { offerRecords } from '../sales/offers';
import { productPrice } from '../sales/products';
import { seatMapRecord } from '../seats/seatMap';
import { json, emptyResponse } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import type { AirlineState } from '../airlineState';
import { getCollectionItems, toRecord, toText } from '../jsonRecords';
import { cartRecord, checkinTripRecord, managedTripRecord, warningRecords } from './cartRecords';
import {
  getCartCurrency,
  getFlightsForAncillary,
  getCartFlights,
  isOccupiedByCompanion,
  type TripCart,
  getLegsForAncillary,
  getOpenLegs,
  getParticipants,
  getTripSeatContext,
} from './tripCart';
import { purchase } from './purchase';
import { collection } from './records';
import { findRequestedTrips } from './findRequestedTrips';
import { assertCartOpen } from './legStatus';
import { saveCart } from './saveCart';
import { nameReference, getProductScope, upgradeOffers } from './ancillaryRecords';
import { waitForPendingOrder } from './tripMutex';
import { getFreeSeatCount, type WaitingCabin, getWaitingPassengers } from './waitingLists';
import { canAddBridgePass, isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { sellsCarryOn, sellsPriority } from './includedAncillaries';
import { isDomesticItinerary, type Trip } from './types';

const getStoreCode = ({ query }: ApiRequest): string =>
  parseStoreCode(query.get('storeCode') ?? query.get('store'));

/** Waits for pending orders first, so that the response includes them. */
async function findTrips(request: ApiRequest, state: AirlineState): Promise<Trip[]> {
  const trips = findRequestedTrips(request, state);
  await Promise.all(trips.map(waitForPendingOrder));
  return trips;
}

async function lookUpForCheckin(request: ApiRequest, state: AirlineState) {
  const trips = await findTrips(request, state);
  const now = state.now().getTime();
  const records = trips.map((trip) => {
    const carts = trip.legs.map((leg) =>
      state.trips.openCart({ trip, kind: 'checkin', legs: [leg], store: getStoreCode(request) }),
    );
    return checkinTripRecord(trip, carts, now);
  });
  return json(collection('PNR', records));
}

async function lookUpForChanges(request: ApiRequest, state: AirlineState) {
  const trips = await findTrips(request, state);
  const now = state.now().getTime();
  const records = trips.map((trip) => {
    const cart = state.trips.openCart({
      trip,
      kind: 'manage',
      legs: trip.legs,
      store: getStoreCode(request),
    });
    return managedTripRecord(trip, cart, now);
  });
  return json(collection('ManagePNR', records));
}

const getCart = ({ query, params }: ApiRequest, { trips }: AirlineState): TripCart =>
  trips.getCart(params.cartId ?? query.get('cartId'));

/**
 * Returns the signed-in member. Carts that use points contain the session token in the record of a
 * traveler.
 */
const payerOfPoints = (request: ApiRequest, { members }: AirlineState) =>
  getCollectionItems(toRecord(request.body).travelerInfo)
    .map(({ token }) => members.requireTokenHolder(toText(token)))
    .find(Boolean) ?? members.findSignedIn(request);

/**
 * Waits while another cart of the trip is being paid. If it is this cart, `saveCart` rejects the
 * request at once.
 */
async function save(request: ApiRequest, state: AirlineState) {
  const { trip, isBeingPaid } = getCart(request, state);
  if (!isBeingPaid) await waitForPendingOrder(trip);
  const cart = getCart(request, state);
  const now = state.now().getTime();
  assertCartOpen(cart, now);
  saveCart(cart, request.body, state, payerOfPoints(request, state));
  state.orders.removeOrder(cart.id);
  return json(cartRecord(cart, now));
}

/** The prices are for all travelers, so they do not include discounts for a member's tier. */
function seatMaps(request: ApiRequest, state: AirlineState) {
  const cart = getCart(request, state);
  const participants = getParticipants(cart);
  // Show the prices of a traveler who has no upgrade yet.
  const getContext = (flight: Flight) => {
    const contexts = participants.map((traveler) => getTripSeatContext(cart, traveler, flight));
    return contexts.find(({ isUpgraded }) => !isUpgraded) ?? contexts[0]!;
  };
  return json(
    collection(
      'Seatmap',
      getCartFlights(cart).map((flight) =>
        seatMapRecord(
          { ...getContext(flight), tier: undefined },
          (seat) =>
            isOccupiedByCompanion(cart, flight, seat) ||
            state.trips.seats.isSeatTaken(flight, seat, cart.trip.code),
        ),
      ),
      { _warnings: warningRecords([]) },
    ),
  );
}

function offers(request: ApiRequest, state: AirlineState) {
  const cart = getCart(request, state);
  const legs = getOpenLegs(cart);
  const record = offerRecords({
    ...getProductScope(cart),
    legCodes: legs.map(({ code }) => code),
    segmentCodes: getFlightsForAncillary(cart, PRIORITY_BOARDING)
      .filter((flight) => sellsPriority(cart, flight))
      .map(({ code }) => code),
    isDomestic: isDomesticItinerary(cart),
    isBooking: false,
    isCorporate: cart.trip.company !== undefined,
    bridgeLegCodes: cart.legs
      .filter(({ flights }) => canAddBridgePass(flights) || flights.some(isBridgeCrossing))
      .map(({ code }) => code),
    bagLegCodes: getLegsForAncillary(cart, '0CD').map(({ code }) => code),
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

/** The insurer's API returns a plain array. */
function insurance(request: ApiRequest, state: AirlineState) {
  const cart = getCart(request, state);
  const currency = moneyRecord(productPrice('SVI', getCartCurrency(cart)), getCartCurrency(cart));
  const currencyPerPassengerArray = cart.trip.travellers.map((traveler) => ({
    passengerId: nameReference(traveler),
    currency,
  }));
  return json([{ type: 'SVI', currencyPerPassengerArray }]);
}

/** Shown if the flight is unknown. */
const MAX_PREMIUM_SEATS = 30;

function waitingList(cabin: WaitingCabin) {
  return (request: ApiRequest, { trips }: AirlineState) => {
    const legCode = request.query.get('legCode') ?? '';
    const tripsWithLeg = trips.findTripsWithLeg(legCode);
    const passengers = getWaitingPassengers(tripsWithLeg, legCode, cabin);
    const flights = tripsWithLeg[0]?.legs.find(({ code }) => code === legCode)?.flights ?? [];
    const freePremiumSeats = flights.map((flight) => trips.seats.countFreePremiumSeats(flight));
    const remaining =
      cabin === 'main'
        ? getFreeSeatCount(legCode)
        : Math.min(...freePremiumSeats, MAX_PREMIUM_SEATS);
    const seats = [{ cabin, reserved: passengers.length, remaining }];
    return json({
      _meta: { class: 'WaitingList' },
      passengers,
      seatsAvailability: { [legCode]: seats },
    });
  };
}

type EndpointDefinition = [
  name: string,
  path: string,
  handler: Endpoint['handler'],
  method?: Endpoint['method'],
];

const createEndpoints = (area: 'checkin' | 'manage', steps: EndpointDefinition[]): Endpoint[] =>
  steps.map(([name, path, handler, method = 'GET']) => ({
    method,
    ...(name && { name }),
    path: `/api/v2/app/${area}/${path}`,
    access: 'token',
    handler,
  }));

const forms = (request: ApiRequest) => json(formsOfPayment(getCurrency(getStoreCode(request))));

const order = async (request: ApiRequest, state: AirlineState) =>
  json(
    await purchase(
      {
        body: request.body,
        member: state.members.findSignedIn(request),
        checksIn: request.query.get('checksIn') !== 'false',
      },
      state,
    ),
  );

/** Throws if the request does not identify a trip. No email is sent. */
const acceptEmailRequest = (request: ApiRequest, state: AirlineState) => {
  findRequestedTrips(request, state);
  return emptyResponse();
};

export const tripEndpoints: Endpoint[] = [
  ...createEndpoints('checkin', [
    ['pnr', 'pnr', lookUpForCheckin],
    ['checkinSeatmaps', 'seatmaps', seatMaps],
    ['checkinAncillaries', 'ancillaries', offers],
    ['', 'ancillaries/chubb', insurance],
    ['checkinFormsOfPayment', 'forms-of-payment', forms],
    ['checkinShoppingCart', 'carts', save, 'PUT'],
    ['', 'carts/:cartId', save, 'PUT'],
    ['checkinPassengerSelect', 'passengers', save, 'PUT'],
    ['checkinPurchaseOrder', 'purchase-order', order, 'POST'],
    ['emailReceipt', 'email-receipt', acceptEmailRequest, 'POST'],
    ['standByList', 'stand-by-list', waitingList('main')],
    ['upgradeList', 'upgrade-list', waitingList('altiva')],
  ]),
  ...createEndpoints('manage', [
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
