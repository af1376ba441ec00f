import { renderHook } from '@testing-library/react-native';

import type {
  AncillaryOfferCollectionUIModel,
  BaggageAncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { setUpBookingTests } from '../bookingTestUtils';
import {
  type BaggageModalTypeEnum,
  type BagSelection,
  getAvailableBags,
  getBagTotal,
  getBagChanges,
  getBagSelection,
  setBagWeight,
  setNumberOfBags,
} from './bagSelection';
import { useBagSelection } from './useBagSelection';

const { open, save } = setUpBookingTests();

const getFirstTravelerBags = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel,
) => {
  const traveler = cart.getTravelerInfoByIndex(0)!;
  const ancillary = offers.collection.find(
    (offer): offer is BaggageAncillaryOfferUIModel => offer.isBaggageAncillary,
  )!;
  const { legCode } = cart.fareChoices!.collection.get(0)!.segments!;
  const availableBags = getAvailableBags(
    { cart, ancillary, type: 'DOCUMENTED_BAGGAGE' },
    traveler,
    legCode!,
  );
  return { traveler, availableBags, choice: getBagSelection(traveler, availableBags), ancillary };
};

test('a traveler can add light and regular bags at the prices shown, and remove them again', async () => {
  const { cart, offers } = await open();
  const changeBags = async (
    currentCart: BookingShoppingCartUIModel,
    update: (choice: BagSelection) => BagSelection,
  ) => {
    const { traveler, availableBags, choice } = getFirstTravelerBags(currentCart, offers);
    const newChoice = update(choice);
    const changes = getBagChanges(traveler, availableBags, newChoice);
    const saved = await save(
      currentCart.setMultipleAncillariesToMultipleTravelers(
        { [traveler.indexId!]: changes },
        false,
      ),
    );
    expect(saved.more).toBe(
      getBagTotal(availableBags, newChoice) - getBagTotal(availableBags, choice),
    );
    expect(getFirstTravelerBags(saved.cart, offers).choice).toEqual(newChoice);
    return saved;
  };

  const withTwoBags = await changeBags(cart, (choice) => ({
    ...setBagWeight(setNumberOfBags(choice, 2), 0, 'light'),
    specialBags: ['0DC'],
  }));
  expect(withTwoBags.more).toBe(710 + 1250 + 1100);
  const withOneBag = await changeBags(withTwoBags.cart, (choice) => setNumberOfBags(choice, 1));
  // A bag that is added again is a regular one.
  const twoBagsAgain = setNumberOfBags(getFirstTravelerBags(withOneBag.cart, offers).choice, 2);
  expect(twoBagsAgain.bags).toEqual(['light', 'regular']);
  await changeBags(withOneBag.cart, () => ({ bags: [], specialBags: [] }));
});

test('international flights have one bag weight, and a traveler with one more included bag than the others starts with the second extra bag', async () => {
  const { cart, offers } = await open({ to: 'JFK' });
  const { availableBags, traveler, ancillary } = getFirstTravelerBags(cart, offers);
  expect(getBagTotal(availableBags, setNumberOfBags({ bags: [], specialBags: [] }, 2))).toBe(
    900 + 1250,
  );

  const { legCode } = availableBags;
  const travelerWithMoreBags = traveler.set('freeBaggageAllowancePerLegsArray', [
    { legCode, freeBaggageAllowance: { checked: availableBags.includedCount + 1 } },
  ]);
  const { extraBags } = getAvailableBags(
    { cart, ancillary, type: 'DOCUMENTED_BAGGAGE' },
    travelerWithMoreBags,
    legCode,
  );
  expect(extraBags[0]?.regular).toBe(availableBags.extraBags[1]?.regular);
});

test('a leg without its own price sells checked bags at the general one, and no carry-on bag that only other legs sell', async () => {
  const { cart, offers } = await open();
  const { traveler, ancillary, availableBags } = getFirstTravelerBags(cart, offers);
  const bag = availableBags.extraBags[0]!.regular;
  const getPrices = (type: BaggageModalTypeEnum) =>
    [[], [{ legCode: 'other', currency: { total: 5 } }]].map((currencyPerLegArray) => {
      const bags = [bag.change({ currencyPerLegArray })];
      const offer = ancillary.change({
        extraBags: { collection: { 1: bags[0] } },
        carryOn: { collection: bags },
      });
      const { legCode } = availableBags;
      return getAvailableBags({ cart, ancillary: offer, type }, traveler, legCode).extraBags.map(
        ({ regular }) => regular.getTotal(legCode),
      );
    });
  expect(getPrices('DOCUMENTED_BAGGAGE')).toEqual([[900], [900]]);
  expect(getPrices('CARRY_ON_BAGGAGE')).toEqual([[900], []]);
});

test('bags without a price are not on sale, and neither are those after them', async () => {
  const { cart, offers } = await open();
  const { traveler, ancillary, availableBags } = getFirstTravelerBags(cart, offers);
  const { legCode, extraBags, specialBags } = availableBags;
  const [first, second] = extraBags;
  const withoutPrice = { currency: null, currencyPerLegArray: null };
  const offer = ancillary.change({
    extraBags: {
      collection: {
        1: first!.regular,
        2: second!.regular.change(withoutPrice),
        3: second!.regular,
      },
    },
    extraBagsLight: { collection: { 1: first!.light!.change(withoutPrice) } },
    specialBags: { collection: [specialBags[0]!.change(withoutPrice), specialBags[1]!] },
  });
  expect(
    getAvailableBags({ cart, ancillary: offer, type: 'DOCUMENTED_BAGGAGE' }, traveler, legCode),
  ).toMatchObject({
    extraBags: [{ regular: first!.regular, light: undefined }],
    specialBags: [specialBags[1]],
  });
});

test('a selection can be applied to all legs only if they sell the same number of bags', async () => {
  const { cart, offers } = await open();
  const { ancillary, availableBags } = getFirstTravelerBags(cart, offers);
  const legCodes = cart.fareChoices!.collection.toArray().map(({ segments }) => segments!.legCode!);
  const [first, second] = availableBags.extraBags.map(({ regular }) => regular);
  const onFirstLeg = second!.currencyPerLegArray!.slice(0, 1);
  const canApply = [second!, second!.change({ currencyPerLegArray: onFirstLeg })].map((bag) => {
    const offer = ancillary.change({ carryOn: { collection: [first!, bag] } });
    const { result } = renderHook(() =>
      useBagSelection({ cart, ancillary: offer, type: 'CARRY_ON_BAGGAGE' }, legCodes),
    );
    return result.current.canApplyToAllLegs;
  });
  expect(canApply).toEqual([true, false]);
});
