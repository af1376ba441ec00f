import type {
  AncillaryOfferCollectionUIModel,
  BaggageAncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { setUpBookingTests } from '../bookingTestUtils';
import {
  type BagSelection,
  getAvailableBags,
  getBagTotal,
  getBagChanges,
  getBagSelection,
  setBagWeight,
  setNumberOfBags,
} from './bagSelection';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const { open, save } = setUpBookingTests();

/** The first leg of the first traveller. */
const look = (cart: BookingShoppingCartUIModel, offers: AncillaryOfferCollectionUIModel) => {
  const traveler = cart.getTravelerInfoByIndex(0)!;
  const ancillary = offers.collection.find(
    (offer): offer is BaggageAncillaryOfferUIModel => offer.isBaggageAncillary,
  )!;
  const { legCode } = cart.fareChoices!.collection.get(0)!.segments!;
  const sale = getAvailableBags(
    { cart, ancillary, type: 'DOCUMENTED_BAGGAGE' },
    traveler,
    legCode!,
  );
  return { traveler, sale, choice: getBagSelection(traveler, sale), ancillary };
};

test('bags are taken light or heavy, cost what is shown, and can be given back', async () => {
  const { cart, offers } = await open();
  const take = async (
    from: BookingShoppingCartUIModel,
    make: (choice: BagSelection) => BagSelection,
  ) => {
    const { traveler, sale, choice } = look(from, offers);
    const wanted = make(choice);
    const changes = getBagChanges(traveler, sale, wanted);
    const saved = await save(
      from.setMultipleAncillariesToMultipleTravelers({ [traveler.indexId!]: changes }, false),
    );
    expect(saved.more).toBe(getBagTotal(sale, wanted) - getBagTotal(sale, choice));
    expect(look(saved.cart, offers).choice).toEqual(wanted);
    return saved;
  };

  const two = await take(cart, (choice) => ({
    ...setBagWeight(setNumberOfBags(choice, 2), 0, 'light'),
    special: ['0DC'],
  }));
  expect(two.more).toBe(710 + 1250 + 1100);
  const one = await take(two.cart, (choice) => setNumberOfBags(choice, 1));
  // A bag that comes back is a regular one again.
  const again = setNumberOfBags(look(one.cart, offers).choice, 2);
  expect(again.bags).toEqual(['light', 'regular']);
  await take(one.cart, () => ({ bags: [], special: [] }));
});

test('abroad there is one weight, and who has a bag more than the others begins with the second', async () => {
  const { cart, offers } = await open({ to: 'JFK' });
  const { sale, traveler, ancillary } = look(cart, offers);
  expect(getBagTotal(sale, setNumberOfBags({ bags: [], special: [] }, 2))).toBe(900 + 1250);

  const { legCode } = sale;
  const spoiled = traveler.set('freeBaggageAllowancePerLegsArray', [
    { legCode, freeBaggageAllowance: { checked: sale.includedCount + 1 } },
  ]);
  const { extraBags } = getAvailableBags(
    { cart, ancillary, type: 'DOCUMENTED_BAGGAGE' },
    spoiled,
    legCode,
  );
  expect(extraBags[0]?.regular).toBe(sale.extraBags[1]?.regular);
});
