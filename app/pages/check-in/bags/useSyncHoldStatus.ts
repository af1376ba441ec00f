import { useSelector, useStore } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { useLoad } from '#/components/page/useLoad';
import { getStepCart, resaveStepCart } from '#/flows/stepCart';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { isPaidPNR } from '#/models/trips/onHold';
import { lookupTypes } from '#/services/lookupTypes';
import { retrievePNR } from '#/store/api/lookupActions';
import { isFailure, type RootState } from '#/store/asyncActions';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getStorefront } from '#/store/sessionSelectors';

/**
 * The cart of a hold includes the price of the flights until they are paid, here or on another
 * device. Checks that with the server before bags are added to the price, and returns true
 * meanwhile. If the request fails, the user can continue.
 */
export const useSyncHoldStatus = (step: StepControl, { pnr }: StepTrip): boolean => {
  const { isManageBooking, props } = step;
  const { pnrCode } = pnr;
  const storefront = useSelector(getStorefront);
  const store = useStore<RootState>();
  const isHold =
    useSelector((state: RootState) => getPurchaseStatus(state, pnrCode).kind === 'held') &&
    isManageBooking;
  const { isLoading } = useLoad(pnrCode, async (dispatch) => {
    if (!isHold) return true;
    const params = { lastName: pnr.lastName ?? '', ticketNumber: pnrCode };
    const { MANAGE } = OPERATION_TYPES;
    const result = await dispatch(retrievePNR(storefront, lookupTypes.TICKET, params, MANAGE));
    if (isFailure(result)) return result;
    const isPaid = isPaidPNR(result.getPNRByIndex(0)?.reservationStatus);
    const cart = isPaid && getStepCart(store.getState(), props);
    return cart ? dispatch(resaveStepCart({ ...props, cart })) : true;
  });
  return isLoading;
};
