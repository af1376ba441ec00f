import { BaseModel } from '../base/BaseModel';
import { AncillaryUIModel } from './BookingAncillary';
import { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { CurrencyValueTransformer } from './moneyTransformers';
import { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { AncillaryOfferUIModel } from './bookingOffers';
import { getKitPrice } from './ancillaryPrices';
import { getSeatChoicePrice } from './seatPrices';
import { SegmentChoiceTransformer } from './segmentChoiceTransformers';

const product = (type: string, total = 0) =>
  AncillaryUIModel.create({
    type,
    currency: CurrencyValueTransformer.fromAPIModel(new BaseModel({ total })),
  });
const listAncillaries = (traveler: BookingTravelerUIModel) =>
  traveler
    .getAncillaries()
    .map(({ ancillary, quantity, legCode, segmentCode }) =>
      [ancillary!.type, quantity, legCode || segmentCode].join(' ').trim(),
    );

describe('a bundle', () => {
  const parts = ['a', 'b', 'c'].map((type) => product(type, 20));
  const bundle = product('KEI', 50);
  const offer = AncillaryOfferUIModel.create({ ancillary: bundle });
  const traveler = BookingTravelerUIModel.create({
    ancillaries: {
      collection: [
        TravelerAncillaryUIModel.create({
          ancillary: bundle,
          quantity: 0,
          options: parts.map((ancillary) => ({ ancillary, quantity: 0 })),
        }),
      ],
    },
  });

  it('is selected while one of its parts is, and the part is also a separate ancillary', () => {
    const withA = traveler.setTravelerAncillary(parts[0]!, 1);
    expect(listAncillaries(withA)).toEqual(['KEI 1', 'a 1']);
    expect(withA.hasAncillaryItem(offer)).toBe(true);
    const withoutA = withA.setTravelerAncillary(parts[0]!, 0);
    expect(listAncillaries(withoutA)).toEqual(['KEI 0', 'a 0']);
    expect(withoutA.hasAncillaryItem(offer)).toBe(false);
  });

  it.each([
    [3, { total: 50, isFullKit: true }],
    [2, { total: 40, isFullKit: false }],
    [0, { total: 0, isFullKit: false }],
  ])('with %i of 3 parts costs %j', (count, total) => {
    const travelerWithParts = traveler.setOptionTravelerAncillary(
      bundle,
      parts.slice(0, count),
      parts.slice(count),
    );
    expect(getKitPrice(travelerWithParts.getAncillaries()[0]!)).toMatchObject(total);
  });

  it('without a price costs as much as its selected parts', () => {
    const unpriced = TravelerAncillaryUIModel.create({
      ancillary: product('KEI'),
      options: parts.map((ancillary, index) => ({ ancillary, quantity: index === 0 ? 1 : 0 })),
    });
    expect(getKitPrice(unpriced)).toMatchObject({ total: 20, isFullKit: false });
  });
});

it('keeps one bag per leg, and changes the first one when no leg is given', () => {
  const bag = product('0CC');
  const both = BookingTravelerUIModel.create({})
    .setTravelerAncillary(bag, 1, 'L1')
    .setTravelerAncillary(bag, 1, 'L2');
  expect(listAncillaries(both)).toEqual(['0CC 1 L1', '0CC 1 L2']);
  expect(listAncillaries(both.setTravelerAncillary(bag, 2))).toEqual(['0CC 2', '0CC 1 L2']);
  const withoutSecondBag = both.setMultipleTravelerAncillary([
    { ancillary: bag, quantity: 0, legCode: 'L2' },
  ]);
  expect(withoutSecondBag.hasAncillaryForLeg(bag, 'L2')).toBe(false);
  expect(withoutSecondBag.hasAncillaryForLeg(bag, 'L1')).toBe(true);
});

it('selects priority boarding only for the checked segments', () => {
  const boarding = product('PRI');
  const checkSegments = (traveler: BookingTravelerUIModel, S1: boolean, S2: boolean) =>
    traveler.setPriorityBoarding(boarding, [
      { segmentCode: 'S1', isCheck: S1 },
      { segmentCode: 'S2', isCheck: S2 },
    ]);
  const first = checkSegments(BookingTravelerUIModel.create({}), true, false);
  expect(listAncillaries(first)).toEqual(['PRI 1 S1']);
  expect(listAncillaries(checkSegments(first, false, true))).toEqual(['PRI 0 S1', 'PRI 1 S2']);
});

it.each([
  ['a seat with a selection fee', { subjectToSeatSelectionFee: true }, 150],
  ['a seat that is exempt from the selection fee', { subjectToSeatSelectionFee: false }, 0],
  [
    'a better seat, which has no selection fee',
    { type: 'PREFERRED_UPGRADE', currency: { total: 90 } },
    90,
  ],
  [
    'a seat that is part of an upgraded fare',
    { upsell: { legFare: { estimate: { upsellDifference: 9 } } } },
    0,
  ],
])('returns the price of %s', (_, seat, price) => {
  const upgradeClass = 'upsell' in seat ? 'SeatChoiceFareUpgrade' : 'SeatChoiceUpsell';
  const _meta = { class: 'subjectToSeatSelectionFee' in seat ? 'SeatChoice' : upgradeClass };
  const choice = SegmentChoiceTransformer.fromAPIModel(
    new BaseModel({ seat: { ...seat, _meta, code: '9C' }, seatSelectionFee: { total: 150 } }),
  );
  expect(getSeatChoicePrice(BookingTravelerUIModel.create({}), choice)).toBe(price);
});
