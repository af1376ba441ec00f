import { money, product, getSegmentCode } from './cartFixtures';
import { CabinUpgradeAncillaryUIModel } from './CabinUpgradeAncillaryUIModel';
import { BookedTravelerAncillaryCollection } from './travelerAncillaryCollections';

const LEG = getSegmentCode(0);
const empty = BookedTravelerAncillaryCollection.create({});
const types = (ancillaries: BookedTravelerAncillaryCollection) =>
  ancillaries
    .getAncillaries()
    .toArray()
    .map((item) => `${item.getType()}×${item.quantity}`);

describe('the ancillaries of a traveler', () => {
  it('adds, changes and removes a product on a leg', () => {
    const bag = product('0CD', 500);
    expect(empty.setAncillary(bag, { legCode: LEG, quantity: 0 })).toBe(empty);
    const onOneLeg = empty.setAncillary(bag, { legCode: LEG, quantity: 1 });
    const onBothLegs = onOneLeg.setAncillary(bag, { legCode: getSegmentCode(1), quantity: 1 });
    expect(types(onBothLegs.setAncillary(bag, { legCode: LEG, quantity: 0 }))).toEqual([
      '0CD×0',
      '0CD×1',
    ]);
    expect(
      onBothLegs
        .setAncillary(bag, { legCode: LEG, quantity: 0 })
        .getTotalPriceForAllAncillaries(LEG),
    ).toBe(0);
    expect(types(onOneLeg)).toEqual(['0CD×1']);
  });

  it('treats a product as uniform if it is missing, or has the same quantity on several legs', () => {
    const isUniform = (...quantities: number[]) =>
      quantities
        .reduce(
          (ancillaries, quantity, leg) =>
            ancillaries.setAncillary(product('0CD', 500), {
              legCode: getSegmentCode(leg),
              quantity,
            }),
          empty,
        )
        .checkIfAncillaryQuantityIsUniformAcrossFares('0CD');
    expect([isUniform(), isUniform(1), isUniform(2, 2), isUniform(2, 1)]).toEqual([
      true,
      false,
      true,
      false,
    ]);
  });

  it('inserts a light bag before the same bag with the regular weight', () => {
    const bags = empty
      .setAncillary(product('0IA', 1), { legCode: LEG, quantity: 1 })
      .setAncillary(product('0CD', 1), { legCode: LEG, quantity: 1 })
      .setAncillary(product('0JH', 1), { legCode: LEG, quantity: 1 });
    expect(types(bags)).toEqual(['0IA×1', '0JH×1', '0CD×1']);
  });

  it('adds up money and points separately', () => {
    const ancillaries = empty
      .setAncillaryQuantity(product('0CD', 500, 40), {
        legCode: LEG,
        quantity: 1,
        reason: '',
        withPoints: true,
      })
      .setAncillaryQuantity(product('0CE', 300, 30), {
        legCode: LEG,
        quantity: 1,
        reason: 'GOLD',
      })
      .setAncillary(product('SVI', 99.9, 9), { legCode: null, quantity: 2 });
    expect(ancillaries.getTotalPriceForAllAncillaries(LEG)).toBe(199.8);
    expect(ancillaries.getTotalPointsForAllAncillaries(LEG)).toBe(40);
  });

  it('pays with points for all bags on a leg that have a price in points', () => {
    const ancillaries = empty
      .setAncillary(product('0CD', 500, 40), { legCode: LEG, quantity: 1 })
      .setAncillary(product('07X', 300, 30), { legCode: LEG, quantity: 1 })
      .setAncillary(product('0CE', 200), { legCode: LEG, quantity: 1 })
      .setAncillary(product('DPM', 100, 10), { legCode: LEG, quantity: 1 })
      .setAncillary(product('0CD', 500, 40), { legCode: getSegmentCode(1), quantity: 1 })
      .setIsRedeemingLqPoints(LEG, true);
    expect(ancillaries.getTotalPointsForAllAncillaries()).toBe(70);
    expect(ancillaries.getTotalPriceForAllAncillaries()).toBe(800);
    const withMoney = ancillaries.setIsRedeemingLqPoints(LEG, false);
    expect(withMoney.getTotalPointsForAllAncillaries()).toBe(0);
  });

  it('charges for a free bag when it is removed and selected again without its benefit', () => {
    const bag = product('0CD', 500);
    const free = empty.setAncillaryQuantity(bag, {
      legCode: LEG,
      quantity: 1,
      reason: 'GOLD',
    });
    expect(free.getTotalPriceForAllAncillaries(LEG)).toBe(0);
    const reselected = free
      .setAncillaryQuantity(bag, { legCode: LEG, quantity: 0 })
      .setAncillaryQuantity(bag, { legCode: LEG, quantity: 1 });
    expect(reselected.getTotalPriceForAllAncillaries(LEG)).toBe(500);
  });

  it('updates the price to the new offer when a product is selected again', () => {
    const reselected = empty
      .setAncillary(product('DPM', 500, 50), { legCode: LEG, quantity: 1 })
      .setAncillary(product('DPM', 300, 30), { legCode: LEG, quantity: 2 });
    expect(reselected.getTotalPriceForAllAncillaries(LEG)).toBe(600);
    expect(
      reselected.getTravelerAncillaries().map(({ total, totalLQPoints }) => [total, totalLQPoints]),
    ).toEqual([[300, 30]]);
  });

  it('adds a free copy of a product that a contract pays for', () => {
    const bag = product('0IA', 500);
    const free = { ...bag, currency: { ...bag.currency, total: 0 } };
    const ancillaries = empty.setAncillaryQuantity(free, { legCode: LEG, quantity: 1 });
    expect(types(ancillaries)).toEqual(['0IA×1']);
    expect(ancillaries.getTotalPriceForAllAncillaries(LEG)).toBe(0);
    expect(bag.currency.total).toBe(500);
  });

  it('keeps a cabin upgrade when priority boarding is bought for its segment', () => {
    const upgrade = CabinUpgradeAncillaryUIModel.create({
      segmentCode: LEG,
      currency: money(900),
    });
    const ancillaries = empty
      .setAncillary(upgrade, { legCode: LEG, quantity: 1 })
      .setAncillaryPRI(product('PRI', 50), LEG, 1, LEG)
      .setAncillaryPRI(product('PRI', 50), LEG, 0, LEG);
    expect(types(ancillaries)).toEqual(['undefined×1', 'PRI×0']);
  });

  it('never changes a paid item', () => {
    const paid = BookedTravelerAncillaryCollection.create({
      items: [{ ancillaryClass: 'PaidTravelerAncillary', type: '0IA', quantity: 1, legCode: LEG }],
    });
    const results = [
      paid.setAncillary(product('0IA', 500), { legCode: LEG, quantity: 0 }),
      paid.setAncillary(product('0IA', 500), { legCode: LEG, quantity: 1 }),
      paid.setAllExtraBaggageAncillaryQuantitiesToZero(),
      paid.setAncillaryQuantitiesToZero('0IA'),
      paid.setIsRedeemingLqPoints(LEG, true),
    ];
    for (const ancillaries of results) expect(types(ancillaries)).toEqual(['0IA×1']);
    expect(paid.getTotalPriceForAllAncillaries(LEG)).toBe(0);
    expect(paid.getBaggageNormalAncillariesForLeg(LEG)).toHaveLength(1);
  });

  it('counts a paid sports bag only among the special bags', () => {
    const ancillaries = BookedTravelerAncillaryCollection.create({
      items: ['0IA', '0DC'].map((type) => ({
        ancillaryClass: 'PaidTravelerAncillary',
        type,
        quantity: 1,
        legCode: LEG,
      })),
    }).setAncillary(product('0CF', 500), { legCode: LEG, quantity: 1 });
    expect(ancillaries.getPaidBaggageAncillaries().map(({ type }) => type)).toEqual(['0IA']);
    expect(ancillaries.getSpecialBags().map(({ type }) => type)).toEqual(['0DC']);
    // A cabin that includes two more bags includes the second and the third, not the fourth.
    expect(types(ancillaries.removeFirstBags(2, LEG))).toContain('0CF×1');
  });
});
