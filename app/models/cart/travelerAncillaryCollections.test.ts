import { money, product, segmentCodeOf } from './cart.fixture';
import { CabinUpgradeAncillaryUIModel } from './CabinUpgradeAncillaryUIModel';
import { BookedTravelerAncillaryCollection } from './travelerAncillaryCollections';

const LEG = segmentCodeOf(0);
const empty = BookedTravelerAncillaryCollection.create({});
const types = (extras: BookedTravelerAncillaryCollection) =>
  extras
    .getAncillaries()
    .toArray()
    .map((item) => `${item.getType()}×${item.quantity}`);

describe('the extras of a traveller', () => {
  it('adds, changes and drops a product of a leg', () => {
    const bag = product('0CD', 500);
    expect(empty.setAncillary(bag, true, LEG, 0)).toBe(empty);
    const one = empty.setAncillary(bag, true, LEG, 1);
    const both = one.setAncillary(bag, true, segmentCodeOf(1), 1);
    expect(types(both.setAncillary(bag, true, LEG, 0))).toEqual(['0CD×0', '0CD×1']);
    expect(both.setAncillary(bag, true, LEG, 0).getTotalPriceForAllAncillaries(LEG)).toBe(0);
    expect(types(one)).toEqual(['0CD×1']);
  });

  it('takes a product for uniform that nobody has, or that is there as often on several legs', () => {
    const isUniform = (...quantities: number[]) =>
      quantities
        .reduce(
          (extras, quantity, leg) =>
            extras.setAncillary(product('0CD', 500), true, segmentCodeOf(leg), quantity),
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

  it('puts a light bag before its partner of the other weight list', () => {
    const bags = empty
      .setAncillary(product('0IA', 1), true, LEG, 1)
      .setAncillary(product('0CD', 1), true, LEG, 1)
      .setAncillary(product('0JH', 1), true, LEG, 1);
    expect(types(bags)).toEqual(['0IA×1', '0JH×1', '0CD×1']);
  });

  it('reckons money and points apart', () => {
    const extras = empty
      .setAncillaryQuantity(product('0CD', 500, 40), true, LEG, 1, '', true)
      .setAncillaryQuantity(product('0CE', 300, 30), true, LEG, 1, 'GOLD')
      .setAncillary(product('SVI', 99.9, 9), false, null, 2);
    expect(extras.getTotalPriceForAllAncillaries(LEG)).toBe(199.8);
    expect(extras.getTotalPointsForAllAncillaries(LEG)).toBe(40);
  });

  it('lets points pay all bags of a leg that have a price in points', () => {
    const extras = empty
      .setAncillary(product('0CD', 500, 40), true, LEG, 1)
      .setAncillary(product('07X', 300, 30), true, LEG, 1)
      .setAncillary(product('0CE', 200), true, LEG, 1)
      .setAncillary(product('DPM', 100, 10), true, LEG, 1)
      .setAncillary(product('0CD', 500, 40), true, segmentCodeOf(1), 1)
      .setIsRedeemingLqPoints(LEG, true);
    expect(extras.getTotalPointsForAllAncillaries()).toBe(70);
    expect(extras.getTotalPriceForAllAncillaries()).toBe(800);
    const withMoney = extras.setIsRedeemingLqPoints(LEG, false);
    expect(withMoney.getTotalPointsForAllAncillaries()).toBe(0);
  });

  it('makes a bag cost money again when it is chosen anew without its benefit', () => {
    const bag = product('0CD', 500);
    const free = empty.setAncillaryQuantity(bag, true, LEG, 1, 'GOLD');
    expect(free.getTotalPriceForAllAncillaries(LEG)).toBe(0);
    const again = free
      .setAncillaryQuantity(bag, true, LEG, 0)
      .setAncillaryQuantity(bag, true, LEG, 1);
    expect(again.getTotalPriceForAllAncillaries(LEG)).toBe(500);
  });

  it('takes the price of the new offer when a product is chosen again', () => {
    const twice = empty
      .setAncillary(product('DPM', 500, 50), true, LEG, 1)
      .setAncillary(product('DPM', 300, 30), true, LEG, 2);
    expect(twice.getTotalPriceForAllAncillaries(LEG)).toBe(600);
    expect(twice.extras().map(({ total, totalLQPoints }) => [total, totalLQPoints])).toEqual([
      [300, 30],
    ]);
  });

  it('takes a free copy of a product that a contract pays', () => {
    const bag = product('0IA', 500);
    const free = { ...bag, currency: { ...bag.currency, total: 0 } };
    const extras = empty.setAncillaryQuantity(free, true, LEG, 1);
    expect(types(extras)).toEqual(['0IA×1']);
    expect(extras.getTotalPriceForAllAncillaries(LEG)).toBe(0);
    expect(bag.currency.total).toBe(500);
  });

  it('leaves a cabin upgrade alone when priority boarding is bought for its segment', () => {
    const upgrade = CabinUpgradeAncillaryUIModel.create({
      segmentCode: LEG,
      currency: money(900),
    });
    const extras = empty
      .setAncillary(upgrade, true, LEG, 1)
      .setAncillaryPRI(product('PRI', 50), LEG, 1, LEG)
      .setAncillaryPRI(product('PRI', 50), LEG, 0, LEG);
    expect(types(extras)).toEqual(['undefined×1', 'PRI×0']);
  });

  it('never changes what is paid', () => {
    const paid = BookedTravelerAncillaryCollection.create({
      items: [{ ancillaryClass: 'PaidTravelerAncillary', type: '0IA', quantity: 1, legCode: LEG }],
    });
    const dropped = [
      paid.setAncillary(product('0IA', 500), true, LEG, 0),
      paid.setAncillary(product('0IA', 500), true, LEG, 1),
      paid.setAllExtraBaggageAncillaryQuantitiesToZero(),
      paid.setAncillaryQuantitiesToZero('0IA'),
      paid.setIsRedeemingLqPoints(LEG, true),
    ];
    for (const extras of dropped) expect(types(extras)).toEqual(['0IA×1']);
    expect(paid.getTotalPriceForAllAncillaries(LEG)).toBe(0);
    expect(paid.getBaggageNormalAncillariesForLeg(LEG)).toHaveLength(1);
  });
});
