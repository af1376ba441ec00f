import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { getFareItems } from './flightTotals';
import { ShoppingCartTransformer } from './ShoppingCartTransformer';

/**
 * Returns the cart as the API does: with the totals, the prices per passenger and the free bags,
 * which `ShoppingCartTransformer.toAPIModel` leaves out or writes differently.
 */
export const toCartRecord = (cart: BookingShoppingCartUIModel) => {
  const { fareChoices, travelerInfo, ...fields } = ShoppingCartTransformer.toAPIModel(cart);
  const fares = [...(cart.fareChoices?.collection ?? [])];
  return {
    ...fields,
    _meta: {
      class: 'Cart',
      cartId: cart.getCartId(),
      total: { currency: cart.meta?.total?.currency },
    },
    fareChoices: {
      _collection: fareChoices?._collection.map((choice, index) => ({
        ...choice,
        legFare: { ...choice.legFare, items: { _collection: getFareItems(fares[index]!) } },
      })),
    },
    travelerInfo: {
      _collection: travelerInfo?._collection.map((traveler, index) => ({
        ...traveler,
        freeBaggageAllowancePerLegsArray:
          cart.getTravelerInfoByIndex(index)?.freeBaggageAllowancePerLegsArray,
      })),
    },
  };
};
