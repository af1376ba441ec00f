import { useLoad } from '#/components/page/useLoad';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
// Loads this module with the page, and not with the first press on an offer.
import '#/models/cart/travelerAncillaries';
import { retrieveAncillaries } from '#/store/api/cartActions';
import { useAncillary, useConfig } from '#/store/storeHooks';

interface Options {
  cartId: string;
  isManageBooking: boolean;
  page: 'baggage' | 'extras';
}

/**
 * Returns the ancillaries that the cart can buy, with their texts. An earlier step has usually
 * loaded them, but not if the user has skipped it.
 */
export const useAncillaryOffers = ({ cartId, isManageBooking, page }: Options) => {
  const { ancillaryCollection, offersCartId, offersLanguage } = useAncillary();
  const { language, storefront } = useConfig();
  const isLoaded =
    offersCartId === cartId &&
    ancillaryCollection.getNumberOfAncillaries() > 0 &&
    // The server sends no texts for bags.
    (page === 'baggage' || offersLanguage === language);
  const operation = isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
  const load = useLoad(`${cartId}/${language}`, async (dispatch) =>
    isLoaded ? true : dispatch(retrieveAncillaries(storefront, cartId, operation, language, page)),
  );
  return { load, offers: ancillaryCollection };
};
