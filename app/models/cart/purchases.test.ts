import { BookedTraveler } from './BookedTraveler';
import { cartRecord, readCart, getSegmentCode, travelerRecord } from './cartFixtures';
import { getOrderPoints } from './orderPoints';
import {
  getCartContents,
  getConfirmedPurchases,
  getTravelerPurchases,
  getPurchasesInCart,
} from './purchases';
import { TicketedTraveler } from './TicketedTraveler';

test('the lines of a cart add up to its price, and show what each traveler gets', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0, 1]), travelerRecord(1, [0])]));
  const purchases = getPurchasesInCart(cart.getTravelerArray());
  const outbound = purchases[0]!;
  const code = getSegmentCode(0);
  expect(outbound.route).toBe(`${code.slice(0, 3)} → ${code.slice(4, 7)}`);
  expect(outbound.lines.find(({ type }) => type === 'SVI')).toMatchObject({
    quantity: 2,
    total: 240.4,
    shares: cart.getTravelerArray().map((traveler) => ({
      name: traveler.getTravelerName(),
      quantity: 1,
      total: 120.2,
      points: 0,
    })),
  });
  const sum = purchases
    .flatMap(({ lines }) => lines)
    .filter(({ kind }) => kind !== 'seat')
    .reduce((total, line) => total + line.total, 0);
  expect(sum).toBeCloseTo(cart.getTotalPriceForAllAncillaryForTravelers(), 2);
});

test('a seat that points pay for costs no money', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0])]));
  const traveler = cart.getTravelerArray()[0]!;
  const choice = traveler.seats()[0]!;
  const price = { total: 310.1, totalLQPoints: 1500 };
  const seat = { ...choice.seat, currency: price };
  const overrides = { getUnpaidSeats: () => [{ ...choice, seat, redeemedLQ: true }] };
  const route = getPurchasesInCart([Object.assign(Object.create(traveler), overrides)])[0]!;
  expect(route.lines.find(({ kind }) => kind === 'seat')).toMatchObject({ total: 0, points: 1500 });
});

test('a receipt shows the points that paid for a seat, and nothing that was bought before', () => {
  const seatOf = (segmentClass: string) => ({
    segmentClass,
    seatChoiceClass: 'SeatChoiceUpsell',
    seat: { code: '8A', currency: { total: 310.1, totalLQPoints: 1500 } },
    segmentCode: getSegmentCode(0),
  });
  const seat = { ...seatOf('SegmentChoice'), redeemedLQ: true };
  const ordered = BookedTraveler.create({ id: '1', segmentChoices: [seat] });
  // The API's response contains only the price in money, even if points paid for the seat.
  const ticketed = TicketedTraveler.create({
    id: '1',
    ancillaries: {
      items: [{ ancillaryClass: 'PaidTravelerAncillary', type: '0CC', quantity: 1 }],
    },
    segmentChoices: [seatOf('TicketedSegmentChoice')],
  });
  const points = getOrderPoints({
    getTravelerArray: () => [ordered],
    getTotalShoppingCartPoints: () => ordered.getTotalSegmentChoicePoints(),
  });
  expect(points.total).toBe(1500);
  expect(
    getConfirmedPurchases({ cart: { getTravelerArray: () => [ticketed] }, points }),
  ).toMatchObject([{ lines: [{ kind: 'seat', total: 0, points: 1500 }] }]);
});

test('bags are listed by weight, a free bag of a tier counts as one of the fare, and an infant adds none', () => {
  const weigh = (kg: number) => [{ baggageFreeWeight: kg, baggageWeightUnit: 'KG' }];
  const bag = (type: string, kg: number, benefitCodeId?: string) => ({
    benefitCodeId,
    ancillaryClass: 'TravelerAncillary',
    type,
    quantity: 1,
    legCode: getSegmentCode(0),
    ancillary: { _ravlinJSON: {}, type, baggageWeightCollection: weigh(kg) },
  });
  const traveler = BookedTraveler.create({
    hasInfant: true,
    ancillaries: {
      items: [bag('0CC', 25, 'GOLD'), bag('0CD', 25), bag('0CE', 25), bag('0CF', 32)],
    },
    freeBaggageAllowancePerLegsArray: [
      {
        legCode: getSegmentCode(0),
        freeBaggageAllowance: {
          carryOn: 1,
          checked: 1,
          checkedWeightCollection: [{ checkedFreeWeight: 25, checkedWeightUnit: 'KG' }],
        },
      },
    ],
  });
  const { lines } = getTravelerPurchases(traveler)[0]!;
  expect(
    lines.map(({ kind, quantity, weights, ownership }) => [
      kind,
      quantity,
      weights?.[0]?.weight,
      ownership,
    ]),
  ).toEqual([
    ['carry-on', 1, undefined, 'included'],
    ['bag', 2, 25, undefined],
    ['bag', 1, 32, undefined],
    ['bag', 2, 25, 'included'],
  ]);
});

test('a cart lists what the travelers already have on its leg, without a price', () => {
  const legCode = getSegmentCode(0);
  const allowance = (code: string) => ({
    legCode: code,
    freeBaggageAllowance: { carryOn: 1, checked: 0 },
  });
  const travelers = ['Ana', 'Leo'].map((firstName) =>
    BookedTraveler.create({
      firstName,
      freeBaggageAllowancePerLegsArray: [allowance(legCode), allowance(getSegmentCode(1))],
      segmentChoices: [
        {
          segmentClass: 'SegmentChoice',
          seatChoiceClass: 'SeatChoice',
          seat: { code: '18A' },
          segmentCode: legCode,
        },
      ],
      ancillaries: {
        items: ['07X', '0CZ', '0CC', '0DC'].map((type) => ({
          ancillaryClass: 'PaidTravelerAncillary',
          type,
          quantity: 1,
          legCode,
        })),
      },
    }),
  );
  expect(getCartContents(travelers, legCode)).toMatchObject([
    {
      lines: [
        {
          kind: 'extra',
          type: '0DC',
          ownership: 'bought',
          quantity: 2,
          shares: [{}, {}],
          total: 0,
        },
        { kind: 'carry-on', ownership: 'bought', quantity: 2, shares: [{}, {}], total: 0 },
        { kind: 'carry-on', ownership: 'bought', quantity: 2, shares: [{}, {}], total: 0 },
        { kind: 'carry-on', ownership: 'included', quantity: 2, shares: [{}, {}], total: 0 },
        { kind: 'bag', ownership: 'bought', quantity: 2, shares: [{}, {}], total: 0 },
        { kind: 'seat', ownership: 'included', quantity: 2, shares: [{}, {}], total: 0 },
      ],
    },
  ]);
});

test('a cart lists the heavier carry-on of an upgraded traveler separately, even if its weight is only in pounds', () => {
  const legCode = getSegmentCode(0);
  const travelers = [33, 22].map((carryOnWeight) =>
    BookedTraveler.create({
      firstName: `${carryOnWeight} lb`,
      freeBaggageAllowancePerLegsArray: [
        {
          legCode,
          freeBaggageAllowance: {
            carryOn: 1,
            carryOnWeightCollection: [{ carryOnWeight, carryOnWeightUnit: 'LB' }],
          },
        },
      ],
    }),
  );
  expect(getCartContents(travelers, legCode)).toMatchObject([
    {
      lines: [
        { kind: 'carry-on', weights: [{ weight: 22 }], shares: [{ name: '22 lb' }] },
        { kind: 'carry-on', weights: [{ weight: 33 }], shares: [{ name: '33 lb' }] },
      ],
    },
  ]);
});

test('flights are sorted by departure and bags by weight, with a separate line for bags paid with points', () => {
  const bag = (leg: number, kg: number, redeemedLQ = false) => ({
    ancillaryClass: 'TravelerAncillary',
    type: '0CC',
    quantity: 1,
    legCode: getSegmentCode(leg),
    redeemedLQ,
    ancillary: {
      _ravlinJSON: {},
      type: '0CC',
      currency: { total: 900, totalLQPoints: 3600 },
      baggageWeightCollection: [{ baggageFreeWeight: kg, baggageWeightUnit: 'KG' }],
    },
  });
  const items = [bag(1, 25), bag(0, 32), bag(0, 25, true), bag(0, 25), bag(0, 25)];
  const traveler = BookedTraveler.create({ firstName: 'Ana', ancillaries: { items } });
  const [outbound, inbound] = getPurchasesInCart([traveler]);
  expect(
    outbound!.lines.map(({ weights, ...line }) => [weights?.[0]?.weight, line.total, line.points]),
  ).toEqual([
    [25, 1800, 0],
    [25, 0, 3600],
    [32, 900, 0],
  ]);
  expect(inbound!.lines).toHaveLength(1);
  const legs = [0, 1, 2].map(getSegmentCode);
  expect(getTravelerPurchases(traveler, legs).map(({ lines }) => lines.length)).toEqual([3, 1, 0]);
});

test('the parts of a kit are listed after it, without a price', () => {
  const createItem = (type: string, total: number) => ({
    ancillaryClass: 'TravelerAncillary',
    type,
    quantity: 1,
    ancillary: { _ravlinJSON: {}, type, currency: { total } },
  });
  const items = [createItem('KEN', 690), createItem('QVS', 0), createItem('QVK', 0)];
  const traveler = BookedTraveler.create({ firstName: 'Ana', ancillaries: { items } });
  for (const [route] of [getPurchasesInCart([traveler]), getTravelerPurchases(traveler)]) {
    expect(route!.lines.map(({ type, total, ownership }) => [type, total, ownership])).toEqual([
      ['KEN', 690, undefined],
      ['QVS', 0, 'included'],
      ['QVK', 0, 'included'],
    ]);
  }
});
