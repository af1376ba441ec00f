import { useSelector, useStore } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { useLoad } from '#/components/page/useLoad';
import { getStepCart, saveStepCart } from '#/flows/stepCart';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { isPaidPNR } from '#/models/trips/onHold';
import { lookupTypes } from '#/services/lookupTypes';
import { retrievePNR } from '#/store/api/lookupActions';
import { isFailure, type RootState } from '#/store/asyncActions';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getStorefront } from '#/store/sessionSelectors';

/**
 * A trip that is held owes its flights, until somebody pays them, here or on another device. The airline
 * is asked before bags are added to that price. Without an answer nobody is held up.
 */
export const useSyncHoldStatus = (step: StepControl, { pnr }: StepTrip): boolean => {
  const { isManageBooking, props } = step;
  const { pnrCode } = pnr;
  const storefront = useSelector(getStorefront);
  const store = useStore<RootState>();
  const isHeld =
    useSelector((state: RootState) => getPurchaseStatus(state, pnrCode).kind === 'held') &&
    isManageBooking;
  const { isLoading } = useLoad(pnrCode, async (dispatch) => {
    if (!isHeld) return true;
    const params = { lastName: pnr.lastName ?? '', ticketNumber: pnrCode };
    const { MANAGE } = OPERATION_TYPES;
    const found = await dispatch(retrievePNR(storefront, lookupTypes.TICKET, params, MANAGE));
    if (isFailure(found)) return found;
    const isPaid = isPaidPNR(found.getPNRByIndex(0)?.reservationStatus);
    // The cart keeps what is in it by now, and loses the price of the flights.
    const cart = isPaid && getStepCart(store.getState(), props);
    return cart ? dispatch(saveStepCart({ ...props, cart })) : true;
  });
  return isLoading;
};
