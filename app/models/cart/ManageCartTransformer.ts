import {
  BookedTravelerTransformer,
  CartPNRTransformer,
} from '#/models/trips/transformers/CartPNRTransformer';
import type { BaseModel } from '../base/BaseModel';
import { getFingerprintSessionId } from './fingerprintSession';
import { ManageCart, type ManageCartRecord } from './ManageCart';

export const ManageCartTransformer = {
  fromAPIModel: (record: BaseModel, isReservationOnHold: boolean): ManageCartRecord => {
    const cart = CartPNRTransformer.fromAPIModel(record);
    return {
      id: cart.id,
      cartExpirationTimeInSeconds: cart.cartExpirationTimeInSeconds,
      currencyTotal: cart.currencyTotal,
      isReservationOnHold,
      mealSelectionAllowed: record.get('mealSelectionAllowed'),
      travelersCode: cart.travelersCode,
      travelerInfo: cart.travelerInfo,
      warnings: cart.warnings,
      upsellOffers: Array.isArray(cart.upsellOffers) ? cart.upsellOffers : [],
    };
  },

  toAPIModel: (cart: ManageCart) => {
    if (!(cart instanceof ManageCart)) throw new Error('Expecting a ManageCartPNR ui model.');
    const fingerprintSessionId = cart.isReservationOnHold ? getFingerprintSessionId() : undefined;
    return {
      _meta: { class: 'CartPNRUpdate' },
      travelerInfo: {
        _meta: { class: 'BookedTravelerCollection' },
        _collection: cart.travelerInfo.toArray().map(BookedTravelerTransformer.toAPIModel),
      },
      ...(fingerprintSessionId && { fingerprintSessionId }),
    };
  },
};
