import { json, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import { isBasic } from '../sales/fares';
import { formsOfPayment } from '../sales/formsOfPayment';
import { storeOf } from '../sales/money';
import { offerRecords } from '../sales/offers';
import { canAddBridgePass, codesOfFlights } from '../network/bridge';
import { seatMapRecord } from '../seats/seatMap';
import { collection } from '../trips/records';
import { isHome, legCodeOf } from '../trips/types';
import type { World } from '../world';
import { currencyOfBooking, seatContext } from './bookingCart';
import { cartRecord, scopeOfBooking } from './bookingRecord';
import { countFreeBagsOfAll } from './freeBags';
import { canBePaidLater } from './holds';
import { flightsWithPriority } from './includedExtras';
import { purchaseBooking } from './purchaseBooking';
import { saveBooking } from './saveBooking';
import { detailedFares } from './search';
import { FARE_RULES } from '../content/fareRules';
import { toLanguage } from '../content/language';

const cartOf = ({ query }: Call, { bookings }: World) => bookings.cart(query.get('cartId'));

function seatMaps(call: Call, world: World) {
  const cart = cartOf(call, world);
  if (cart.legs.length === 0) throw new Refusal(400, '11330201', 'No flight is chosen.', 'FIX');
  const maps = cart.legs.flatMap((leg) =>
    leg.flights.map((flight) =>
      seatMapRecord(seatContext(cart, leg, flight), (seat) =>
        world.trips.seats.isSeatTaken(flight, seat),
      ),
    ),
  );
  return json(collection('Seatmap', maps));
}

function offers(call: Call, world: World) {
  const cart = cartOf(call, world);
  return json(
    offerRecords({
      ...scopeOfBooking(cart),
      segmentCodes: codesOfFlights(flightsWithPriority(cart)),
      isDomestic: isHome(cart),
      isBooking: true,
      freeBags: countFreeBagsOfAll(cart),
      bridgeLegCodes: cart.legs
        .filter(({ flights }) => canAddBridgePass(flights))
        .map(({ flights }) => legCodeOf(flights)),
      carryOnLegCodes: cart.legs
        .filter(({ fareType }) => isBasic(fareType))
        .map(({ flights }) => legCodeOf(flights)),
      store: cart.store,
    }),
  );
}

type Step = [method: Endpoint['method'], name: string, path: string, answer: Endpoint['answer']];

const STEPS: Step[] = [
  [
    'POST',
    'shoppingCartCollection',
    'carts',
    ({ query }, { bookings }) => json(cartRecord(bookings.open(storeOf(query.get('storeCode'))))),
  ],
  [
    'GET',
    'shoppingCart',
    'cart',
    // Nobody goes on with a cart that is paid.
    ({ query }, { bookings }) => json(cartRecord(bookings.cartToChange(query.get('cartId')))),
  ],
  [
    'PUT',
    'shoppingCart',
    'cart',
    (call, world) => {
      const cart = world.bookings.cartToChange(call.query.get('cartId'));
      saveBooking(cart, call.body, world);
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
    (call, world) => {
      const cart = cartOf(call, world);
      const takesCash = canBePaidLater(cart, world.now());
      return json(formsOfPayment(currencyOfBooking(cart), { isBooking: true, takesCash }));
    },
  ],
  [
    'GET',
    'fareRules',
    'fare-rules',
    ({ query }) =>
      json({
        _meta: { class: 'FareRules' },
        fareRules: FARE_RULES[toLanguage(query.get('language'))],
      }),
  ],
  [
    'POST',
    'purchaseOrder',
    'purchase-order',
    async (call, world) =>
      json(await purchaseBooking(call.body, world, world.members.visitor(call))),
  ],
  [
    'GET',
    'purchaseOrderStatus',
    'purchase-order/status',
    ({ query }, { orders }) =>
      json({
        _meta: { class: 'PurchaseOrderStatus' },
        ...orders.describe(query.get('cartId') ?? ''),
      }),
  ],
];

export const bookingEndpoints: Endpoint[] = STEPS.map(([method, name, path, answer]) => ({
  method,
  name,
  path: `/api/v2/app/booking/${path}`,
  access: 'token',
  answer,
}));
