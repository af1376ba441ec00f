import TranslateManager from '#/config/TranslateManager';
import { BaseModel } from '#/models/base/BaseModel';
import { ShoppingCartTransformer } from '#/models/booking/ShoppingCartTransformer';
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
])('a leg flown by %s says: %s', (carriers, words) => {
  const flights = carriers.split(' ').map((operatingCarrier) => ({ operatingCarrier }));
  expect(getOperatorLabel(flights)).toBe(words);
});

const weigh = (name: string, unitName: string, kilos: number, pounds: number) => [
  { [name]: kilos, [unitName]: 'kg' },
  { [name]: pounds, [unitName]: 'lb' },
];

const buy = (type: string, kilos: number, pounds: number, legCode = 'MEX_CUN') => ({
  _meta: { class: 'TravelerAncillary' },
  legCode,
  quantity: 1,
  ancillary: {
    type,
    baggageWeightCollection: weigh('baggageFreeWeight', 'baggageWeightUnit', kilos, pounds),
  },
});

/** Of two adults and an infant, the first with what was bought. */
const createCart = (free: [number, number], bought: object[] = []) => {
  const traveler = (paxType: string, checked: number, extras: object[] = []) => ({
    paxType,
    ancillaries: { _collection: extras },
    freeBaggageAllowancePerLegsArray: [
      {
        legCode: 'MEX_CUN',
        freeBaggageAllowance: {
          carryOn: 1,
          checked,
          carryOnWeightCollection: weigh('carryOnWeight', 'carryOnWeightUnit', 10, 22),
          checkedWeightCollection: weigh('checkedFreeWeight', 'checkedWeightUnit', 25, 55),
        },
      },
    ],
  });
  const travelers = [
    traveler('ADULT', free[0], bought),
    traveler('ADULT', free[1]),
    traveler('INFANT', 0),
  ];
  const cart = new BaseModel({ travelerInfo: { _collection: travelers } });
  return ShoppingCartTransformer.fromAPIModel(cart);
};

const count = (trip: Parameters<typeof countBags>[0]) =>
  countBags(trip, 'MEX_CUN').map(
    ({ quantity, kind, weight, unit, isPerTraveler }) =>
      `${quantity} ${kind} ${weight} ${unit} ${isPerTraveler ? 'each' : 'in all'}`,
  );

const countWith = (free: [number, number], storefront: string, ...bought: object[]) =>
  count({ cart: createCart(free, bought), storefront });

const countOf = (checked: number, storefront: string, ...bought: object[]) =>
  countWith([checked, checked], storefront, ...bought);

const countFor = (storefront: string, ...bought: object[]) => countOf(1, storefront, ...bought);

it('counts bags of one weight together, and those of others apart', () => {
  const included = ['1 carryOn 10 kg each', '1 checked 25 kg each'];
  expect(countFor('mx')).toEqual(included);
  expect(countFor('mx', buy('0CC', 25, 55, 'CUN_MEX'))).toEqual(included);
  expect(countFor('us', buy('0CC', 25, 55))).toEqual([
    '1 carryOn 22 lb each',
    '3 checked 55 lb in all',
  ]);
  expect(countFor('mx', buy('0CZ', 10, 22))).toEqual([
    '3 carryOn 10 kg in all',
    '1 checked 25 kg each',
  ]);
  // Everybody has the heavier one.
  const heavier = buy('07X', 15, 33);
  expect(countFor('mx', heavier, heavier)[0]).toBe('1 carryOn 15 kg each');
  expect(countFor('mx', buy('07X', 15, 33), buy('0LX', 15, 33))).toEqual([
    '1 carryOn 10 kg in all',
    '1 carryOn 15 kg in all',
    '1 checked 25 kg each',
    '1 checked 15 kg in all',
  ]);
});

it('counts a bag that was bought since the booking, of which the trip tells no weight, but none that was free', () => {
  const bag = {
    isPaid: true,
    legCode: 'MEX_CUN',
    quantity: 1,
    ancillary: {},
    getType: () => '0CD',
  };
  const ofTier = { ...bag, isBaggageAncillary: true, benefitCodeId: 'GLD' };
  const ofCompany = { ...bag, redeemedCorporate: true };
  const bags = [bag, ofTier, ofCompany];
  const trip = {
    getCartForLeg: () => ({ getTravelerArray: () => [{ getAncillaries: () => bags }] }),
  } as unknown as PNRUIModel;
  expect(count({ cart: createCart([1, 1]), storefront: 'mx', trip })).toEqual([
    '1 carryOn 10 kg each',
    '3 checked 25 kg in all',
  ]);
});

it('counts the bags of a member and of the others together', () => {
  const [carryOn, ...checked] = countWith([2, 1], 'mx', buy('0LX', 15, 33));
  expect(carryOn).toBe('1 carryOn 10 kg each');
  expect(checked).toEqual(['3 checked 25 kg in all', '1 checked 15 kg in all']);
  expect(countWith([2, 1], 'mx', buy('0CE', 25, 55))).toEqual([carryOn, '4 checked 25 kg in all']);
});

it('says that a fare has no checked bag, unless some were bought', () => {
  const carryOn = '1 carryOn 10 kg each';
  expect(countOf(0, 'mx')).toEqual([carryOn, '0 checked 25 kg each']);
  expect(countOf(0, 'mx', buy('0CC', 25, 55))).toEqual([carryOn, '1 checked 25 kg in all']);
});

it('offers once more what somebody lacks, and not what everybody has in a kit', () => {
  const assistance = { _meta: { class: 'TravelerAncillary' }, ancillary: { type: 'QVK' } };
  const offersTo = (...quantities: number[]) => {
    const travelers = quantities.map((quantity) => ({
      paxType: 'ADULT',
      ancillaries: { _collection: [{ ...assistance, quantity }] },
    }));
    const cart = new BaseModel({ travelerInfo: { _collection: travelers } });
    return getExtrasToOffer(ShoppingCartTransformer.fromAPIModel(cart), ['QVK']);
  };
  expect(offersTo(1, 0)).toEqual(['QVK']);
  expect(offersTo(1, 1)).toEqual([]);
});
