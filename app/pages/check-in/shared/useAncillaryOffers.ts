import { useLoad } from '#/components/page/useLoad';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
// Loads this module with the page, and not with the first press on an offer.
import '#/models/cart/travelerAncillaries';
import type { CartPNR } from '#/models/cart/CartPNR';
import { retrieveAncillaries } from '#/store/api/cartActions';
import { useAncillary, useConfig } from '#/store/storeHooks';

interface Options {
  cart: CartPNR;
  isManageBooking: boolean;
  page: 'baggage' | 'extras';
}

/**
 * Returns the ancillaries that the cart can buy, with their texts. An earlier step has usually
 * loaded them, but not if the user has skipped it.
 */
export const useAncillaryOffers = ({ cart, isManageBooking, page }: Options) => {
  const cartId = cart.id ?? '';
  // The airline no longer sells these products, which the loaded offers contain.
  const lostCodes = cart.lostItems.map(({ code }) => code).join();
  const { ancillaryCollection, offersCartId, offersLanguage } = useAncillary();
  const { language, storefront } = useConfig();
  const isLoaded =
    !lostCodes &&
    offersCartId === cartId &&
    ancillaryCollection.getNumberOfAncillaries() > 0 &&
    // The server sends no texts for bags.
    (page === 'baggage' || offersLanguage === language);
  const operation = isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
  const load = useLoad(`${cartId}/${language}/${lostCodes}`, async (dispatch) =>
    isLoaded ? true : dispatch(retrieveAncillaries(storefront, cartId, operation, language, page)),
  );
  return { load, offers: ancillaryCollection };
};
