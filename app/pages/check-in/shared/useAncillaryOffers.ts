import { useLoad } from '#/components/page/useLoad';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
// What is taken runs as its page loads, not with the first press on an offer.
import '#/models/cart/travelerAncillaries';
import { retrieveAncillaries } from '#/store/api/cartActions';
import { useAncillary, useConfig } from '#/store/storeHooks';

interface Options {
  cartId: string;
  isManageBooking: boolean;
  page: 'baggage' | 'extras';
}

/**
 * What the cart can buy, with its words. The way here has often read it already, but not for somebody who
 * jumps between the steps.
 */
export const useAncillaryOffers = ({ cartId, isManageBooking, page }: Options) => {
  const { ancillaryCollection, offersCartId, offersLanguage } = useAncillary();
  const { language, storefront } = useConfig();
  const isHeld =
    offersCartId === cartId &&
    ancillaryCollection.getNumberOfAncillaries() > 0 &&
    // Bags have no words of their own.
    (page === 'baggage' || offersLanguage === language);
  const operation = isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
  const load = useLoad(`${cartId}/${language}`, async (dispatch) =>
    isHeld ? true : dispatch(retrieveAncillaries(storefront, cartId, operation, language, page)),
  );
  return { load, offers: ancillaryCollection };
};
