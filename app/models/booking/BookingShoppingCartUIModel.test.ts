import { setClock } from '#/platform/clock';

import { BaseModel } from '../base/BaseModel';
import { SeatChoiceUpsellUIModel } from '../cart/seatChoices';
import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import { LegFareEstimate } from './LegFareEstimate';
import { ShoppingCartTransformer } from './ShoppingCartTransformer';

const collection = (...items: object[]) => ({ _collection: items });
const traveler = (id: string, paxType: string, fields: object = {}) => ({ id, paxType, ...fields });

const read = (record: object) => ShoppingCartTransformer.fromAPIModel(new BaseModel(record));
const family = read({
  isBasicFareFamily: true,
  travelerInfo: collection(
    traveler('1', 'ADULT'),
    traveler('2', 'INFANT'),
    traveler('3', 'CHILD', {
      freeBaggageAllowancePerLegsArray: [2, 1].map((checked) => ({
        legCode: 'L',
        freeBaggageAllowance: { checked, carryOn: null },
      })),
    }),
  ),
});
const getTravelerIds = (cart: BookingShoppingCartUIModel) =>
  cart.getTravelersCollection()!.map(({ id }) => id);

it('changes the right traveler after the infants have moved to the end of the list', () => {
  const [adult, child] = family.getNonInfantTravelersCollection()!;
  const moved = family.updateNonInfantTravelers([adult!, child!]);
  expect(getTravelerIds(moved)).toEqual(['1', '3', '2']);

  const changed = moved.updateTravelerWithUpsell(
    child!.set('firstName', 'Leo'),
    LegFareEstimate.create({}),
    0,
  );
  expect(getTravelerIds(changed)).toEqual(['1', '3', '2']);
  expect(changed.getTravelerInfoByIndex(1)!.firstName).toBe('Leo');
  expect(changed.upsellSeatMapBasic).toBe(true);

  const insured = moved.setTravelerAncillaryToMultipleTravelers([2], [0], {
    type: 'QVS',
    currency: null,
  });
  expect(
    insured
      .getTravelersCollection()!
      .map((insuredTraveler) => insuredTraveler.getAncillaries().length),
  ).toEqual([0, 1, 0]);
});

it('gives a passenger from the form the id, seats and ancillaries of the traveler at the same index', () => {
  const suitcase = { type: 'QVS', currency: null };
  const cartWithSuitcase = family.setTravelerAncillary(0, suitcase);
  const cart = cartWithSuitcase.setTravelers([
    { firstName: 'Ana', id: 'mine', newsletterRegistration: true },
  ]);
  expect(ShoppingCartTransformer.toAPIModel(cart).travelerInfo!._collection).toMatchObject([
    {
      id: '1',
      firstName: 'Ana',
      newsletterRegistration: true,
      ancillaries: { _collection: [{ ancillary: { type: 'QVS' }, quantity: 1 }] },
    },
  ]);
});

it('keeps all fields when a passenger is created from another passenger', () => {
  const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
  const stored = new BookingTravelerSimplifiedModel({ firstName: 'Ana', phone, newsletter: true });
  expect(new BookingTravelerSimplifiedModel(stored)).toEqual(stored);
});

it('returns the lowest baggage allowance of all travelers and legs', () => {
  expect(family.getMinimumCheckedBaggageAllowanceForNonInfant()).toBe(1);
  expect(family.getMinimumCarryOnBaggageAllowanceForNonInfant()).toBe(Number.MAX_SAFE_INTEGER);
});

it('leaves out travelers who turn 80 today or live in New York from the group insurance', () => {
  setClock('2026-12-22T12:00:00');
  const createAdult = (id: string, dateOfBirth?: string, stateCode?: string) =>
    traveler(id, 'ADULT', { dateOfBirth, stateCode });
  const cart = read({
    travelerInfo: collection(
      createAdult('1', '1946-12-22'),
      createAdult('2', '1946-12-23'),
      createAdult('3'),
      createAdult('4', '1990-01-01', 'NY'),
      createAdult('5', '1990-01-01', 'TX'),
    ),
  });
  const insured = cart.getNonInfantAndNonOlderAdultsTravelersCollection()!;
  expect(insured.map(({ id }) => id)).toEqual(['2', '5']);
  setClock();
});

it.each([
  [{ TUA: 300 }, 300, 100],
  [{ TUA: 0 }, null, null],
  [undefined, null, null],
])(
  'of the taxes %j, the airport fee is %s, and %s for each traveler except infants',
  (taxDetails, fee, share) => {
    const meta = { total: { currency: { taxDetails } } };
    const cart = read({ _meta: meta, travelersCode: 'A2_C1_I1_PH0_PC0' });
    expect(cart.getTUATotal()).toBe(fee);
    expect(cart.getTUAChargePerTraveler()).toBe(share);
  },
);

it('sends fares, seats and ancillaries back to the server in the format in which they came', () => {
  const seat = (segmentCode: string, name: string, fields: object) => ({
    segmentCode,
    seat: { _meta: { class: name }, code: '12A', farelogixPrice: { id: 7 }, ...fields },
  });
  const option = { quantity: 1, ancillary: { type: 'SVI' } };
  const cart = read({
    fareChoices: collection(
      { legFare: { fareId: 'A', estimate: { currency: { total: 10 } } } },
      { legFare: { fareId: 'B', items: collection({ item: { paxType: 'ADULT' } }) } },
      {},
    ),
    upsellEvents: collection({ type: 'X', event: 'ACCEPT' }),
    travelerInfo: collection(
      traveler('1', 'ADULT', {
        ancillaries: collection({ ancillary: { type: 'KEI', emdType: 'x' }, options: [option] }),
        segmentChoices: collection(
          seat('S1', 'SeatChoice', {}),
          seat('S2', 'SeatChoiceUpsell', { type: 'DAZAVI_UPGRADE', currency: { total: 5 } }),
          seat('S3', 'SeatChoiceFareUpgrade', { upsell: { legFare: { fareId: 'C' } } }),
        ),
      }),
    ),
  });
  const travelerWithSeat = cart
    .getTravelerInfoByIndex(0)!
    .addSegmentChoice({ choice: new SeatChoiceUpsellUIModel({ code: '9C' }) }, null, 'S1');
  const sent = ShoppingCartTransformer.toAPIModel(cart.setTravelers([travelerWithSeat]));

  expect(sent.fareChoices!._collection).toMatchObject([
    { legFare: { _meta: { class: 'LegFareEstimate' }, fareId: 'A' }, segments: null },
    {
      legFare: {
        _meta: { class: 'LegFare' },
        items: { collection: [{ item: { paxType: 'ADULT' } }] },
      },
    },
    { legFare: null },
  ]);
  expect(sent.upsellEvents!._collection).toMatchObject([{ type: null, event: null }]);
  const { segmentChoices, ancillaries } = sent.travelerInfo!._collection[0]!;
  expect(segmentChoices).toMatchObject({
    _collection: [
      { segmentCode: 'S1', seat: { _meta: { class: 'SeatChoiceUpsell' }, code: '9C' } },
      {
        seat: {
          _meta: { class: 'SeatChoiceUpsell' },
          farelogixPrice: { id: 7 },
          currency: { total: 5 },
        },
      },
      { seat: { _meta: { class: 'SeatChoiceFareUpgrade' }, upsell: { legFare: { fareId: 'C' } } } },
    ],
  });
  expect(ancillaries).toMatchObject({
    _collection: [
      {
        ancillary: { type: 'KEI', emdType: 'x' },
        options: [{ ancillary: { type: 'SVI', isTravelInsuranceAncillary: true } }],
      },
    ],
  });
});
