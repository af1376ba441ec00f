import { CartPNRTransformer } from '../trips/transformers/CartPNRTransformer';
import { run } from './cart.bench';
import {
  cartRecord,
  createLargeCart,
  money,
  product,
  productRecord,
  readCart,
  getSegmentCode,
  travelerRecord,
  upsellSeat,
} from './cartFixtures';
import { AncillaryUIModel } from './AncillaryUIModel';
import { CartPNR } from './CartPNR';

const LEG = getSegmentCode(0);

describe('CartPNR', () => {
  it('adjusts the airline’s total by what was selected or removed since', () => {
    // The list prices add up to 2,630.75. A benefit reduces them to 2,000.
    const cart = readCart(cartRecord([travelerRecord(0, [0])]), { currencyTotal: { total: 2000 } });
    expect(cart.getAmountDue()).toBe(2000);
    const withoutSeat = cart.removeSegmentChoices(LEG, undefined, 0);
    expect(withoutSeat.getAmountDue()).toBe(1689.9);
    expect(CartPNR.create(withoutSeat.toJS()).getAmountDue()).toBe(1689.9);
  });

  it('adds up the prices of nine travelers on four legs to the cent', () => {
    const cart = createLargeCart();
    // 9 travelers × 4 legs × (bag + insurance + upgrade), and their seats.
    expect(cart.getTotalPriceForAllAncillaryForTravelers()).toBe(83543.4);
    expect(cart.getTotalPriceForAllAncillaryForTravelers(LEG)).toBe(20885.85);
    const seats = cart
      .getTravelerArray()
      .map((traveler) => traveler.getSegmentChoiceCurrencyTotal());
    expect(seats[0]).toEqual({ currencyCode: 'MXN', total: 1240.4 });
  });

  it('is restored from the device as it was stored, without the user token', () => {
    const cart = createLargeCart()
      .setTravelerAncillary(0, product('0CD', 900), { legCode: LEG, quantity: 1 })
      .setMainTravelerTokenAndProfileData('secret-token', { balance: 5 });
    const stored = JSON.stringify(cart.toJS());
    const restored = CartPNR.create(JSON.parse(stored));
    expect(stored).not.toContain('secret-token');
    expect(restored.toJS()).toEqual(JSON.parse(stored));
    expect(restored.travelerInfo.get(0)?.segmentChoices.items.size).toBe(4);
    expect(restored.getSelectedFares()).toEqual([]);
    expect(CartPNRTransformer.toAPIModel(restored).travelerInfo._collection[1]).toEqual(
      CartPNRTransformer.toAPIModel(cart).travelerInfo._collection[1],
    );
  });

  it('keeps the selection of travelers when it is stored', () => {
    const checkedIn = travelerRecord(1, [0], { checkinStatus: 'CHECKED_IN' });
    const cart = readCart(cartRecord([travelerRecord(0, [0]), checkedIn])).updateCartTravelers([
      { id: '1', status: true },
      { id: '2', status: true },
    ]);
    const ids = ({ travelerInfo, unselectedTravelers }: CartPNR) =>
      [travelerInfo, unselectedTravelers].map((list) => list.toArray().map(({ id }) => id));
    expect(ids(cart)).toEqual([['1'], ['2']]);
    expect(ids(CartPNR.create(JSON.parse(JSON.stringify(cart.toJS()))))).toEqual([['1'], ['2']]);
    // A traveler who is checked in for the outbound flight can still manage the return flight.
    const managed = cart.set('type', 'MANAGE').updateCartTravelers([
      { id: '1', status: true },
      { id: '2', status: true },
    ]);
    expect(ids(managed)).toEqual([['1', '2'], []]);
  });

  it('a traveler who is selected again keeps the seat, unless a companion has taken it since', () => {
    const select = (cart: CartPNR, ...ids: string[]) =>
      cart.updateCartTravelers(['1', '2'].map((id) => ({ id, status: ids.includes(id) })));
    const listSeats = (cart: CartPNR) =>
      cart.getTravelerArray().map((traveler) => traveler.getSegmentChoice(LEG)?.getSeatCode());
    const changeSeat = (cart: CartPNR, index: number, code: string) =>
      cart.changeTraveler(index, (traveler) =>
        traveler.addSegmentChoice(upsellSeat(code, 300), null, LEG),
      );
    const both = readCart(cartRecord([travelerRecord(0, [0]), travelerRecord(1, [0])]));
    const seated = changeSeat(changeSeat(both, 0, '20A'), 1, '10F');
    const alone = select(seated, '1');
    expect(listSeats(select(alone, '1', '2'))).toEqual(['20A', '10F']);
    const taken = changeSeat(alone, 0, '10F');
    expect(listSeats(select(taken, '1', '2'))).toEqual(['10F', undefined]);
    // The companion checks in no longer, or has moved on.
    expect(listSeats(select(taken, '2'))).toEqual(['10F']);
    const movedOn = changeSeat(select(taken, '1'), 0, '30C');
    expect(listSeats(select(movedOn, '1', '2'))).toEqual(['30C', '10F']);
  });

  it('sends products back with their unknown fields', () => {
    const cart = createLargeCart().updateNonInfantTravelers(
      createLargeCart().getNonInfantTravelers(),
    );
    const written = JSON.stringify(CartPNRTransformer.toAPIModel(cart));
    expect(written.match(/"fieldOfTomorrow":\{"kept":true\}/g)).toHaveLength(9 * 4 * 2);
  });

  it('allows express check-in only when nothing is to be paid or entered', () => {
    const total = (amount: number) => ({ _meta: { total: { currency: money(amount) } } });
    const missing = travelerRecord(0, [0], { missingCheckinRequiredFields: ['GENDER'] });
    const flags = (cart: CartPNR) => [
      cart.isExpress,
      cart.isRequiringPayment,
      cart.isMissingTravelerInfo,
    ];
    const complete = [travelerRecord(0, [0])];
    expect(flags(readCart(cartRecord(complete)))).toEqual([true, false, false]);
    expect(flags(readCart(cartRecord(complete, total(0.01))))).toEqual([false, true, false]);
    expect(flags(readCart(cartRecord([missing])))).toEqual([false, false, true]);
  });

  it('adds and removes a cabin upgrade only on the selected segment', () => {
    const offers = [0, 1].map((leg) => ({
      _meta: { class: 'CabinUpgradeAncillary' },
      segmentCode: getSegmentCode(leg),
      seatsRemaining: 5,
      quantity: 0,
      upgradeAvailable: true,
      currency: money(100),
      ancillary: productRecord('UPG', 100),
    }));
    const bare = travelerRecord(0, [0, 1], { ancillaries: null });
    const cart = readCart(cartRecord([bare], { upsellOffers: { _collection: offers } }));
    const [first, second] = cart.getUpsellOffers();
    const segments = (changed: CartPNR) =>
      changed.getUnpaidCabinUpgradeAncillaries().map(({ segmentCode }) => segmentCode);
    const both = cart
      .addCabinUpgradeForAllPassengers(first!)
      .addCabinUpgradeForAllPassengers(second!)
      .addCabinUpgradeForAllPassengers(second!);
    expect(segments(both)).toEqual([getSegmentCode(0), getSegmentCode(1)]);
    expect(both.getTotalPriceForAllAncillaryForTravelers()).toBe(200);
    expect(segments(both.removeCabinUpgradeForAllPassengers(first!))).toEqual([getSegmentCode(1)]);

    const upgrade = new AncillaryUIModel({
      ...product('UPG', 100.1),
      segmentCode: getSegmentCode(1),
    });
    const offered = cart.addCabinUpgradeForAllPassengers(upgrade);
    expect(offered.getTotalPriceForAllAncillaryForTravelers()).toBe(100.1);
    const dropped = offered.removeCabinUpgradeForAllPassengers(upgrade);
    expect(dropped.getTotalPriceForAllAncillaryForTravelers()).toBe(0);
  });

  it('lists each product once, and leaves it out when the first traveler has removed it', () => {
    const cart = readCart(cartRecord([travelerRecord(0, [0, 1]), travelerRecord(1, [0])]));
    const list = (from: CartPNR, ...options: [boolean?]) =>
      from.getUniqueAncillaryList(...options).map((item) => item.getType());
    expect(list(cart)).toEqual(['0CC', 'SVI', 'UPG']);
    expect(list(cart, false)).toEqual(['SVI', 'UPG']);
    expect(list(cart.removeTravelerAncillary('SVI', LEG, 0))).toEqual(['0CC', 'UPG']);
  });

  it('lists an infant after its adult', () => {
    const adult = travelerRecord(0, [0], { infant: { firstName: 'LEO', lastName: 'ÁVILA' } });
    const forms = readCart(
      cartRecord([adult, travelerRecord(1, [0])]),
    ).getTravelersListToTravelerForm();
    expect(forms.map((form) => form.getTravelerName())).toEqual([
      'Person 0 Ávila',
      'Leo Ávila',
      'Person 1 Ávila',
    ]);
    expect(forms[1]).toMatchObject({ assignedTravelerId: '1', isInfant: true });
  });

  it('copies the first traveler’s address to all, and removes only the copies', () => {
    const address = {
      destinationAddress: 'Main 1',
      destinationCity: 'Reno',
      destinationState: 'NV',
    };
    const withOwnAddress = travelerRecord(2, [0], { destinationAddress: { addressOne: 'Own 2' } });
    const cart = readCart(
      cartRecord([travelerRecord(0, [0]), travelerRecord(1, [0]), withOwnAddress]),
    );
    const streets = (changed: CartPNR) =>
      changed.travelerInfo.toArray().map((traveler) => traveler.destinationAddress.addressOne);
    const unshared = cart.updateTravelerInCart({ ...address, destinationForAllPax: false }, '1');
    expect(streets(unshared)).toEqual(['Main 1', undefined, 'Own 2']);
    const shared = cart.updateTravelerInCart({ ...address, destinationForAllPax: true }, '1');
    expect(streets(shared)).toEqual(['Main 1', 'Main 1', 'Main 1']);
    const sharingUndone = shared
      .updateTravelerInCart({ ...address, destinationAddress: 'Other 3' }, '3')
      .updateTravelerInCart({ ...address, destinationForAllPax: false }, '1');
    expect(streets(sharingUndone)).toEqual(['Main 1', undefined, 'Other 3']);
  });

  it('gives companions the corrected email address and phone number of the first traveler, unless they have their own', () => {
    const contact = { email: 'ana@exmaple.com', phones: { items: [{ number: '525511111111' }] } };
    const own = { email: 'leo@example.com', phones: { items: [{ number: '525533333333' }] } };
    const cart = CartPNR.create({
      travelerInfo: [contact, contact, own, {}].map((details, index) => ({
        ...details,
        id: `${index}`,
        isSelectedToCheckin: true,
      })),
    });
    const phone = { isoCode: 'MX', phoneNumber: '525522222222' };
    const corrected = cart.updateTravelerInCart({ email: 'ana@example.com', phone }, '0');
    const expected = ['ana@example.com', '525522222222'];
    expect(
      corrected.travelerInfo
        .toArray()
        .map(({ email, phones }) => [email, phones?.items.at(-1)?.number]),
    ).toEqual([expected, expected, ['leo@example.com', '525533333333'], [undefined, undefined]]);
  });

  it('replaces only one traveler’s seat when the new seat has another fare', () => {
    const cart = createLargeCart();
    const changed = cart.setUpgradeSeatAndFare({
      legNumber: 1,
      nonInfantTravelerModelList: cart.getNonInfantTravelers(),
      seatModel: upsellSeat('1A', 999),
      segmentCode: LEG,
      travelerIndex: 2,
    });
    expect(changed.getTravelerInfoByIndex(2)?.getSegmentChoice(LEG)?.getSeatCode()).toBe('1A');
    expect(changed.getTravelerInfoByIndex(1)?.getSegmentChoice(LEG)?.getSeatCode()).toBe('11A');
  });

  it('changes one seat of a large cart quickly, also on a busy machine', () => {
    expect(run()).toBeLessThan(25);
  });
});
