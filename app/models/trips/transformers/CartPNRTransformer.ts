/*
 * Translates the check-in cart between the server's format and the CartPNR UI model. Reading
 * gathers cart fields, total, travelers, warnings and upsell offers into one record and hands the
 * nested parts to their own readers. Writing sends much less: an update that holds only the
 * travelers, as written by writeBookedTraveler.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { CartPNR, type CartPNRRecord } from '#/models/cart/CartPNR';

import { CartCurrencyValueTransformer } from './CurrencyValueTransformer';
import { expectModel } from './expectModel';
import { readBookedTraveler } from './readBookedTraveler';
import { readFields } from './readFields';
import { AncillaryOfferCollectionTransformer } from './TravelerAncillaryTransformers';
import { readWarnings } from './WarningTransformer';
import { writeBookedTraveler } from './writeBookedTraveler';

/**
 * Gives the two traveler functions the same shape as the other transformers; the cart code below
 * calls them directly.
 */
export const BookedTravelerTransformer = {
  fromAPIModel: readBookedTraveler,
  toAPIModel: writeBookedTraveler,
};

export const CartPNRTransformer = {
  fromAPIModel: (record: BaseModel): CartPNRRecord => {
    // A cart without a total gets currencyTotal null and one without upsellOffers an empty list,
    // so both keys are present either way.
    const total = record.record('_meta.total.currency');
    const upsellOffers = record.record('upsellOffers');
    return {
      ...readFields<CartPNRRecord>(record, [
        'legCode',
        'travelersCode',
        'toHavana',
        'isETA',
        'isLeavingUk',
        'seamlessCheckin',
        'showCovidRestrictionForm',
        'showAttestation',
        'isContactTracingUSA',
      ]),
      id: record.get<string>('_meta.cartId'),
      currencyTotal: total ? CartCurrencyValueTransformer.fromAPIModel(total) : null,
      cartExpirationTimeInSeconds: record.get<number>('_meta.cartExpirationTimeInSeconds'),
      travelerInfo: readTravelers(record),
      warnings: readWarnings(record),
      upsellOffers: upsellOffers
        ? AncillaryOfferCollectionTransformer.fromAPIModel(upsellOffers)
        : [],
    };
  },

  // With a userLQNumber, that number replaces the frequentFlyerNumber in each traveler's account;
  // without one, the accounts stay as writeBookedTraveler made them.
  toAPIModel: (cart: CartPNR) => {
    expectModel(cart, CartPNR, 'Expecting a CartPNR ui model.');
    // Unselected travelers are sent too, after those in travelerInfo: two there and one unselected
    // give an update with three.
    const travelers = [...cart.travelerInfo, ...cart.unselectedTravelers].map(writeBookedTraveler);
    return {
      _meta: { class: 'CartPNRUpdate' },
      travelerInfo: {
        _meta: { class: 'BookedTravelerCollection' },
        _collection: cart.userLQNumber
          ? travelers.map((traveler) => withMemberNumber(traveler, cart.userLQNumber))
          : travelers,
      },
    };
  },
};

/** Once all travelers are checked in, all of them count as selected. */
function readTravelers(cart: BaseModel) {
  // A test with every is also true for an empty list, which then stays empty. If one of three
  // travelers has no checkinStatus, all three keep the selection they were read with.
  const travelers = cart.items('travelerInfo').map(readBookedTraveler);
  return travelers.every(({ checkinStatus }) => checkinStatus)
    ? travelers.map((traveler) => ({ ...traveler, isSelectedToCheckin: true }))
    : travelers;
}

/** The server expects the number of the signed-in member in the account of every traveler. */
const withMemberNumber = (
  traveler: ReturnType<typeof writeBookedTraveler>,
  frequentFlyerNumber: string | number | null | undefined,
) => ({
  ...traveler,
  ManageUserProfileAccount: {
    ...traveler.ManageUserProfileAccount,
    account: { ...traveler.ManageUserProfileAccount?.account, frequentFlyerNumber },
  },
});
