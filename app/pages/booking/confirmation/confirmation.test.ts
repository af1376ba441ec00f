import TranslateManager from '#/config/TranslateManager';
import { BaseModel } from '#/models/base/BaseModel';
import { ShoppingCartTransformer } from '#/models/booking/ShoppingCartTransformer';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';
import { getOperatorLabel } from '#/models/trips/getOperatorLabel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { countBags } from './bagSummary';
import { getExtrasToOffer } from './getExtrasToOffer';

const NATIVE = {
  BOOKING_FLIGHT_RESULT_ITEM_OPERATED: 'by {carrierName}',
  FLIGHT_STATUS_OPERATED_BY_SEVERAL: 'by several',
  GROUP_QV: 'the group',
  EXTERNAL_CARRIER: 'another airline',
};
TranslateManager.getInstance().setStore({
  getState: () => ({ language: { language: 'en', bundles: { NATIVE } } }),
});

it.each([
  ['QV QV', undefined],
  ['QV Q7', 'by the group'],
  ['Q7', 'by Brevanta DBA Norvane Connect'],
  ['Q7 Q7 QV', 'by several'],
  ['QV DL', 'by several'],
  ['DL DL', 'by Delta Airlines'],
  ['??', 'by another airline'],
])('a leg operated by %s shows: %s', (carriers, text) => {
  const flights = carriers.split(' ').map((operatingCarrier) => ({ operatingCarrier }));
  expect(getOperatorLabel(flights)).toBe(text);
});

const createWeights = (name: string, unitName: string, kilos: number, pounds: number) => [
  { [name]: kilos, [unitName]: 'kg' },
  { [name]: pounds, [unitName]: 'lb' },
];

const createExtra = (type: string, kilos: number, pounds: number, legCode = 'MEX_CUN') => ({
  _meta: { class: 'TravelerAncillary' },
  legCode,
  quantity: 1,
  ancillary: {
    type,
    baggageWeightCollection: createWeights('baggageFreeWeight', 'baggageWeightUnit', kilos, pounds),
  },
});

const createCart = (free: [number, number], bought: object[] = []) => {
  const createTraveler = (paxType: string, checked: number, extras: object[] = []) => ({
    paxType,
    ancillaries: { _collection: extras },
    freeBaggageAllowancePerLegsArray: [
      {
        legCode: 'MEX_CUN',
        freeBaggageAllowance: {
          carryOn: 1,
          checked,
          carryOnWeightCollection: createWeights('carryOnWeight', 'carryOnWeightUnit', 10, 22),
          checkedWeightCollection: createWeights('checkedFreeWeight', 'checkedWeightUnit', 25, 55),
        },
      },
    ],
  });
  const travelers = [
    createTraveler('ADULT', free[0], bought),
    createTraveler('ADULT', free[1]),
    createTraveler('INFANT', 0),
  ];
  const cart = new BaseModel({ travelerInfo: { _collection: travelers } });
  return ShoppingCartTransformer.fromAPIModel(cart);
};

const listBags = (trip: Parameters<typeof countBags>[0]) =>
  countBags(trip, 'MEX_CUN').map(
    ({ quantity, kind, weight, unit, isPerTraveler }) =>
      `${quantity} ${kind} ${weight} ${unit} ${isPerTraveler ? 'each' : 'in all'}`,
  );

const listBagsWithAllowances = (free: [number, number], storefront: string, ...bought: object[]) =>
  listBags({ cart: createCart(free, bought), storefront });

const listBagsWithAllowance = (checked: number, storefront: string, ...bought: object[]) =>
  listBagsWithAllowances([checked, checked], storefront, ...bought);

const listBagsIn = (storefront: string, ...bought: object[]) =>
  listBagsWithAllowance(1, storefront, ...bought);

it('adds up bags of the same weight, and lists other weights separately', () => {
  const included = ['1 carryOn 10 kg each', '1 checked 25 kg each'];
  expect(listBagsIn('mx')).toEqual(included);
  expect(listBagsIn('mx', createExtra('0CC', 25, 55, 'CUN_MEX'))).toEqual(included);
  expect(listBagsIn('us', createExtra('0CC', 25, 55))).toEqual([
    '1 carryOn 22 lb each',
    '3 checked 55 lb in all',
  ]);
  expect(listBagsIn('mx', createExtra('0CZ', 10, 22))).toEqual([
    '3 carryOn 10 kg in all',
    '1 checked 25 kg each',
  ]);
  const heavier = createExtra('07X', 15, 33);
  expect(listBagsIn('mx', heavier, heavier)[0]).toBe('1 carryOn 15 kg each');
  expect(listBagsIn('mx', createExtra('07X', 15, 33), createExtra('0LX', 15, 33))).toEqual([
    '1 carryOn 10 kg in all',
    '1 carryOn 15 kg in all',
    '1 checked 25 kg each',
    '1 checked 15 kg in all',
  ]);
});

it('counts bags that were bought after the booking, whose weights the trip lacks, but no free ones', () => {
  const legCode = 'MEX_CUN';
  const bag = { _meta: { class: 'PaidTravelerAncillary' }, type: '0CD', quantity: 1, legCode };
  // The tier's bag has no benefit code once the booking is paid.
  const heavierCarryOn = { ...bag, type: '07X' };
  const freeBags = [
    { ...bag, redeemed: true },
    { ...bag, redeemedCorporate: true },
  ];
  const items = [bag, heavierCarryOn, ...freeBags];
  const ancillaries = { _collection: items };
  const tripCart = readCart(cartRecord([travelerRecord(0, [], { ancillaries })], { legCode }));
  const trip = { getCartForLeg: () => tripCart } as unknown as PNRUIModel;
  expect(listBags({ cart: createCart([1, 1]), storefront: 'mx', trip })).toEqual([
    '1 carryOn 10 kg in all',
    '1 carryOn 15 kg in all',
    '3 checked 25 kg in all',
  ]);
});

it('adds up the bags of a member and of the other travelers', () => {
  const [carryOn, ...checked] = listBagsWithAllowances([2, 1], 'mx', createExtra('0LX', 15, 33));
  expect(carryOn).toBe('1 carryOn 10 kg each');
  expect(checked).toEqual(['3 checked 25 kg in all', '1 checked 15 kg in all']);
  expect(listBagsWithAllowances([2, 1], 'mx', createExtra('0CE', 25, 55))).toEqual([
    carryOn,
    '4 checked 25 kg in all',
  ]);
});

it('says that a fare has no checked bag, unless some were bought', () => {
  const carryOn = '1 carryOn 10 kg each';
  expect(listBagsWithAllowance(0, 'mx')).toEqual([carryOn, '0 checked 25 kg each']);
  expect(listBagsWithAllowance(0, 'mx', createExtra('0CC', 25, 55))).toEqual([
    carryOn,
    '1 checked 25 kg in all',
  ]);
});

it('offers an extra again if a traveler lacks it, and not if all travelers have it', () => {
  const assistance = { _meta: { class: 'TravelerAncillary' }, ancillary: { type: 'QVK' } };
  const getOffers = (...quantities: number[]) => {
    const travelers = quantities.map((quantity) => ({
      paxType: 'ADULT',
      ancillaries: { _collection: [{ ...assistance, quantity }] },
    }));
    const cart = new BaseModel({ travelerInfo: { _collection: travelers } });
    return getExtrasToOffer(ShoppingCartTransformer.fromAPIModel(cart), ['QVK']);
  };
  expect(getOffers(1, 0)).toEqual(['QVK']);
  expect(getOffers(1, 1)).toEqual([]);
});
