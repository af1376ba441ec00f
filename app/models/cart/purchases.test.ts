import { cartRecord, readCart, segmentCodeOf, travelerRecord } from './cart.fixture';
import { getConfirmedPurchases, getPurchasesInCart } from './purchases';
import { TicketedTraveler } from './TicketedTraveler';

test('the lines of a cart add up to what it costs, and name who gets what', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0, 1]), travelerRecord(1, [0])]));
  const purchases = getPurchasesInCart(cart.getTravelerArray());
  const [outbound] = purchases;
  const code = segmentCodeOf(0);
  expect(outbound.route).toBe(`${code.slice(0, 3)} → ${code.slice(4, 7)}`);
  expect(outbound.lines.find(({ type }) => type === 'SVI')).toMatchObject({
    quantity: 2,
    total: 240.4,
    people: cart.getTravelerArray().map((traveler) => traveler.getTravelerName()),
  });
  const sum = purchases
    .flatMap(({ lines }) => lines)
    .filter(({ kind }) => kind !== 'seat' && kind !== 'upgrade')
    .reduce((total, line) => total + line.total, 0);
  const upgrades = cart.getTotalUnpaidCabinUpgradeAncillaries();
  expect(sum + upgrades).toBeCloseTo(cart.getTotalPriceForAllAncillaryForTravelers(), 2);
});

test('a seat that points pay for costs no money', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0])]));
  const [traveler] = cart.getTravelerArray();
  const [choice] = traveler.seats();
  const price = { total: 310.1, totalLQPoints: 1500 };
  const seat = { ...choice.seat, currency: price };
  const paying = { seatsToPay: () => [{ ...choice, seat, redeemedLQ: true }] };
  const [route] = getPurchasesInCart([Object.assign(Object.create(traveler), paying)]);
  expect(route.lines.find(({ kind }) => kind === 'seat')).toMatchObject({ total: 0, points: 1500 });
});

test('a receipt tells the points that paid for a seat, and nothing that was bought before', () => {
  const traveler = TicketedTraveler.create({
    firstName: 'Ana',
    ancillaries: {
      items: [{ ancillaryClass: 'PaidTravelerAncillary', type: '0CC', quantity: 1 }],
    },
    segmentChoices: [
      {
        segmentClass: 'TicketedSegmentChoice',
        seatChoiceClass: 'SeatChoiceUpsell',
        seat: { code: '8A', currency: { total: 310.1, totalLQPoints: 1500 } },
        segmentCode: segmentCodeOf(0),
        redeemedLQ: true,
      },
    ],
  });
  expect(getConfirmedPurchases([traveler])).toMatchObject([
    { lines: [{ kind: 'seat', total: 0, points: 1500 }] },
  ]);
});
