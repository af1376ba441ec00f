/*
 * Declares the HTTP endpoints of the booking flow and connects them to their handlers. Most
 * handlers find the cart by the cartId of the query, read or change it through the airline state,
 * and answer with a JSON record that other modules build. The table of short tuples is expanded at
 * the end into Endpoint objects, which share a path prefix and an access level.
 */
import { json, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { isBasic } from '../sales/fares';
import { formsOfPayment } from '../sales/formsOfPayment';
import { getCurrency, parseStoreCode } from '../sales/money';
import { offerRecords } from '../sales/offers';
import { canAddBridgePass, getFlownSegmentCodes } from '../network/bridge';
import { seatMapRecord } from '../seats/seatMap';
import { collection } from '../trips/records';
import { isDomesticItinerary, getLegCode } from '../trips/types';
import type { AirlineState } from '../airlineState';
import { getBookingCurrency, getBookingSeatContext } from './bookingCart';
import { cartRecord, getBookingProductScope } from './bookingRecord';
import { getMinFreeBags } from './freeBags';
import { canBePaidLater } from './holds';
import { getFlightsSellingPriority } from './includedAncillaries';
import { purchaseBooking } from './purchaseBooking';
import { saveBookingCart } from './saveBookingCart';
import { detailedFares } from './search';
import { getFareRules } from '../content/fareRules';
import { toLanguage } from '../content/language';

/**
 * For handlers that only read the cart. The two shoppingCart handlers call getEditableCart
 * instead.
 */
const getCart = ({ query }: ApiRequest, { bookings }: AirlineState) =>
  bookings.getCart(query.get('cartId'));

/**
 * Returns one map per flight, not per leg, in the order of travel: two legs with two flights each
 * give four maps. Whether a seat is taken is looked up anew for each request.
 */
function seatMaps(request: ApiRequest, state: AirlineState) {
  const cart = getCart(request, state);
  // Without this check, a cart without legs would get an empty collection instead of an error.
  if (cart.legs.length === 0) throw new ApiError(400, '11330201', 'No flight is chosen.', 'FIX');
  const maps = cart.legs.flatMap((leg) =>
    leg.flights.map((flight) =>
      seatMapRecord(getBookingSeatContext(cart, leg, flight), (seat) =>
        state.trips.seats.isSeatTaken(flight, seat),
      ),
    ),
  );
  return json(collection('Seatmap', maps));
}

/**
 * What is offered depends on the whole cart. Priority is sold only on flights where some traveler
 * with a seat does not have it included, bags are counted from the traveler and leg with the
 * fewest free ones, and carry-ons are listed only for legs with a basic fare.
 */
function offers(request: ApiRequest, state: AirlineState) {
  const cart = getCart(request, state);
  return json(
    offerRecords({
      ...getBookingProductScope(cart),
      segmentCodes: getFlownSegmentCodes(getFlightsSellingPriority(cart)),
      isDomestic: isDomesticItinerary(cart),
      isBooking: true,
      freeBags: getMinFreeBags(cart),
      bridgeLegCodes: cart.legs
        .filter(({ flights }) => canAddBridgePass(flights))
        .map(({ flights }) => getLegCode(flights)),
      carryOnLegCodes: cart.legs
        .filter(({ fareType }) => isBasic(fareType))
        .map(({ flights }) => getLegCode(flights)),
      store: cart.store,
    }),
  );
}

/**
 * The order must match the destructuring in bookingEndpoints. Name and path are both strings, so
 * the type checker does not notice when they are swapped.
 */
type EndpointDefinition = [
  method: Endpoint['method'],
  name: string,
  path: string,
  handler: Endpoint['handler'],
];

/**
 * A name and path can occur more than once with different methods, as shoppingCart does for GET
 * and PUT.
 */
const ENDPOINT_DEFINITIONS: EndpointDefinition[] = [
  [
    'POST',
    'shoppingCartCollection',
    'carts',
    ({ query }, { bookings }) =>
      json(cartRecord(bookings.createCart(parseStoreCode(query.get('storeCode'))))),
  ],
  [
    'GET',
    'shoppingCart',
    'cart',
    ({ query }, { bookings }) => json(cartRecord(bookings.getEditableCart(query.get('cartId')))),
  ],
  [
    'PUT',
    'shoppingCart',
    'cart',
    (request, state) => {
      const cart = state.bookings.getEditableCart(request.query.get('cartId'));
      // The response is built from this same cart object, so the save has to come first and change
      // it in place.
      saveBookingCart(cart, request.body, state);
      return json(cartRecord(cart));
    },
  ],
  ['GET', 'detailedFares', 'detailed-fares', detailedFares],
  ['GET', 'seatmaps', 'seatmaps', seatMaps],
  ['GET', 'ancillaries', 'ancillaries', offers],
  [
    'GET',
    'formsOfPayment',
    'forms-of-payment',
    (request, state) => {
      const cart = getCart(request, state);
      // The answer depends on the clock: the same cart can lose cash as a form of payment when its
      // departure comes closer.
      const takesCash = canBePaidLater(cart, state.now());
      return json(formsOfPayment(getBookingCurrency(cart), { isBooking: true, takesCash }));
    },
  ],
  [
    'GET',
    'fareRules',
    'fare-rules',
    ({ query }) =>
      json({
        _meta: { class: 'FareRules' },
        fareRules: getFareRules(getCurrency(query.get('storeCode')))[
          toLanguage(query.get('language'))
        ],
      }),
  ],
  [
    'POST',
    'purchaseOrder',
    'purchase-order',
    async (request, state) =>
      json(await purchaseBooking(request.body, state, state.members.findSignedIn(request))),
  ],
  [
    'GET',
    'purchaseOrderStatus',
    'purchase-order/status',
    ({ query }, { orders }) =>
      json({
        _meta: { class: 'PurchaseOrderStatus' },
        ...orders.getOrderStatus(query.get('cartId') ?? ''),
      }),
  ],
];

/**
 * The path 'cart' becomes '/api/v2/app/booking/cart'. Since the access level is set here, an
 * endpoint that needs another one does not fit into the table.
 */
export const bookingEndpoints: Endpoint[] = ENDPOINT_DEFINITIONS.map(
  ([method, name, path, handler]) => ({
    method,
    name,
    path: `/api/v2/app/booking/${path}`,
    access: 'token',
    handler,
  }),
);
