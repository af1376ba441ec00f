import { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import TranslateManager from '#/config/TranslateManager';

import { getExtraLines } from './extraLines';

TranslateManager.getInstance().setStore({
  getState: () => ({ language: { language: 'es', bundles: {} } }),
});

const money = (base: number, total: number) => ({ base, total }) as never;
const LEG = 'MEX_CUN';

const extra = (type: string, legCode: string | null = LEG, options = null as never) =>
  TravelerAncillaryUIModel.create({
    ancillary: AncillaryUIModel.create({ type, currency: money(100, 116) }),
    quantity: 1,
    legCode,
    options,
  });

const bag = (type: string, kg: number, lb: number) =>
  AncillaryUIModel.create({
    type,
    baggageWeightCollection: [
      { baggageFreeWeight: kg, baggageWeightUnit: 'KG' },
      { baggageFreeWeight: lb, baggageWeightUnit: 'LB' },
    ],
  });

const offers = [
  BaggageAncillaryOfferUIModel.create({
    extraBags: { collection: { 1: bag('0IA', 25, 55) } },
    extraBagsLight: { collection: { 1: bag('0LX', 15, 33) } },
    specialBags: { collection: [bag('0DC', 32, 70)] },
    extraWeight: { collection: [] },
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

const traveler = (extras: TravelerAncillaryUIModel[], paxType = 'ADULT') =>
  BookingTravelerUIModel.create({
    paxType,
    ancillaries: { collection: extras },
    freeBaggageAllowancePerLegsArray: [{ legCode: LEG, freeBaggageAllowance: allowance }],
  } as never);

const read = (
  extras: TravelerAncillaryUIModel[],
  { paxType = 'ADULT', storefront = 'mx', joinsBags: groupsBags = false } = {},
) => {
  const { tripLines, linesByLeg, hasPurchases } = getExtraLines(traveler(extras, paxType), {
    offers,
    storefront,
    groupsBags,
  });
  const write = ({ name, detail, price }: (typeof tripLines)[number]) =>
    [name.replace(/.*(_|\s)(?=[A-Z]+_?[A-Z]*$)/, ''), detail, price].filter(Boolean).join(' ');
  return { ofTrip: tripLines.map(write), ofLeg: linesByLeg[0]!.lines.map(write), hasPurchases };
};

test('what the fare includes stands among the bought bags, the lighter ones first', () => {
  const { ofLeg, hasPurchases } = read([extra('0DC'), extra('0IA'), extra('PRI'), extra('0LX')]);
  expect(ofLeg.map((line) => line.replace(/^.* (?=\d+ kg)/, ''))).toEqual([
    '10 kg',
    'PRI 116',
    '15 kg/33 lb 116',
    '25 kg',
    '25 kg/55 lb 116',
    '32 kg/70 lb 116',
  ]);
  expect(hasPurchases).toBe(true);
  expect(read([extra('0LX')], { storefront: 'us' }).ofLeg.join()).toContain('33 lb/15 kg');
});

test('bags of one weight share a line on the receipt, with what they cost together', () => {
  const bags = [extra('0IA'), extra('0LX'), extra('0IA')];
  const { ofLeg } = read(bags, { joinsBags: true });
  expect(ofLeg.at(-1)).toMatch(/25 kg\/55 lb 232$/);
  expect(ofLeg.filter((line) => line.includes('15 kg'))).toHaveLength(1);
  expect(read(bags).ofLeg).toHaveLength(ofLeg.length + 1);
});

test('a heavier carry-on takes the place of the included one, and a baby has only a checked bag', () => {
  const { ofLeg } = read([extra('07X')]);
  expect(ofLeg.filter((line) => line.includes('10 kg'))).toEqual([]);
  expect(ofLeg[0]).toContain('+5 kg/11 lb 116');
  expect(read([], { paxType: 'INFANT' }).ofLeg).toEqual([expect.stringMatching(/ 25 kg$/)]);
});

test('a pass over the bridge that comes with the fare is no extra, and a complete kit stands for its parts', () => {
  const kit = (quantity: number, type = 'KEN') =>
    extra(type, null, [{ ancillary: { type: 'QVS', currency: null }, quantity }] as never);
  const included = extra('029').change({ ancillary: { type: '029', currency: money(0, 0) } });
  expect(read([included])).toEqual(read([]));
  expect(read([extra('029')]).hasPurchases).toBe(true);
  expect(read([kit(1), extra('QVS', null)]).ofTrip).toEqual(['KEN 116']);
  for (const type of ['KEN', 'KEI']) {
    expect(read([kit(0, type), extra('QVS', null)]).ofTrip).toEqual(['QVS 116']);
  }
});
