import { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import TranslateManager from '#/config/TranslateManager';

import { getExtraLines } from './extraLines';

TranslateManager.getInstance().setStore({
  getState: () => ({ language: { language: 'es', bundles: {} } }),
});

const createPrice = (base: number, total: number) => ({ base, total }) as never;
const LEG = 'MEX_CUN';

const createExtra = (type: string, legCode: string | null = LEG, options = null as never) =>
  TravelerAncillaryUIModel.create({
    ancillary: AncillaryUIModel.create({ type, currency: createPrice(100, 116) }),
    quantity: 1,
    legCode,
    options,
  });

const createBag = (type: string, kg: number, lb: number) =>
  AncillaryUIModel.create({
    type,
    baggageWeightCollection: [
      { baggageFreeWeight: kg, baggageWeightUnit: 'KG' },
      { baggageFreeWeight: lb, baggageWeightUnit: 'LB' },
    ],
  });

const offers = [
  BaggageAncillaryOfferUIModel.create({
    extraBags: { collection: { 1: createBag('0IA', 25, 55) } },
    extraBagsLight: { collection: { 1: createBag('0LX', 15, 33) } },
    specialBags: { collection: [createBag('0DC', 32, 70)] },
  }),
];

const allowance = {
  carryOn: 1,
  checked: 1,
  carryOnWeightCollection: [{ carryOnWeight: 10, carryOnWeightUnit: 'KG' }],
  checkedWeightCollection: [
    { checkedFreeWeight: 25, checkedMaxWeight: 25, checkedWeightUnit: 'KG' },
  ],
};

const createTraveler = (extras: TravelerAncillaryUIModel[], paxType = 'ADULT') =>
  BookingTravelerUIModel.create({
    paxType,
    ancillaries: { collection: extras },
    freeBaggageAllowancePerLegsArray: [{ legCode: LEG, freeBaggageAllowance: allowance }],
  } as never);

const readLines = (
  extras: TravelerAncillaryUIModel[],
  { paxType = 'ADULT', storefront = 'mx', isReceipt = false } = {},
) => {
  const { tripLines, linesByLeg, hasPurchases } = getExtraLines(createTraveler(extras, paxType), {
    offers,
    storefront,
    isReceipt,
  });
  const formatLine = ({ name, detail, price }: (typeof tripLines)[number]) =>
    [name.replace(/.*(_|\s)(?=[A-Z]+_?[A-Z]*$)/, ''), detail, price].filter(Boolean).join(' ');
  return {
    ofTrip: tripLines.map(formatLine),
    ofLeg: linesByLeg[0]!.lines.map(formatLine),
    hasPurchases,
  };
};

test('included and purchased bags are listed together, the lightest first', () => {
  const { ofLeg, hasPurchases } = readLines([
    createExtra('0DC'),
    createExtra('0IA'),
    createExtra('PRI'),
    createExtra('0LX'),
  ]);
  expect(ofLeg.map((line) => line.replace(/^.* (?=\d+ kg)/, ''))).toEqual([
    '10 kg',
    'PRI 116',
    '15 kg/33 lb 116',
    '25 kg',
    '25 kg/55 lb 116',
    '32 kg/70 lb 116',
  ]);
  expect(hasPurchases).toBe(true);
  expect(readLines([createExtra('0LX')], { storefront: 'us' }).ofLeg.join()).toContain(
    '33 lb/15 kg',
  );
});

test('bags of the same weight share a line on the receipt, with their total price', () => {
  const bags = [createExtra('0IA'), createExtra('0LX'), createExtra('0IA')];
  const { ofLeg } = readLines(bags, { isReceipt: true });
  expect(ofLeg.at(-1)).toMatch(/25 kg\/55 lb 232$/);
  expect(ofLeg.filter((line) => line.includes('15 kg'))).toHaveLength(1);
  expect(readLines(bags).ofLeg).toHaveLength(ofLeg.length + 1);
});

test('a heavier carry-on bag replaces the included one, and an infant has only a checked bag', () => {
  const { ofLeg } = readLines([createExtra('07X')]);
  expect(ofLeg.filter((line) => line.includes('10 kg'))).toEqual([]);
  expect(ofLeg[0]).toContain('+5 kg/11 lb 116');
  expect(readLines([], { paxType: 'INFANT' }).ofLeg).toEqual([expect.stringMatching(/ 25 kg$/)]);
});

test('an included bridge pass is not listed, and a complete kit replaces its parts', () => {
  const createKit = (quantity: number, type = 'KEN') =>
    createExtra(type, null, [{ ancillary: { type: 'QVS', currency: null }, quantity }] as never);
  const included = createExtra('029').change({
    ancillary: { type: '029', currency: createPrice(0, 0) },
  });
  expect(readLines([included])).toEqual(readLines([]));
  expect(readLines([createExtra('029')]).hasPurchases).toBe(true);
  expect(readLines([createKit(1), createExtra('QVS', null)]).ofTrip).toEqual(['KEN 116']);
  for (const type of ['KEN', 'KEI']) {
    expect(readLines([createKit(0, type), createExtra('QVS', null)]).ofTrip).toEqual(['QVS 116']);
  }
});

test('the fee for paying in cash is named, and only the cart lists the internal extra XBA', () => {
  const traveler = createTraveler([createExtra('PRO', null), createExtra('XBA', null)]);
  const listNames = (isReceipt: boolean) =>
    getExtraLines(traveler, { offers, storefront: 'mx', isReceipt }).tripLines.map(
      ({ name }) => name,
    );
  const cashFee = 'NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION';
  expect([false, true].map(listNames)).toEqual([[cashFee, 'XBA'], [cashFee]]);
});
