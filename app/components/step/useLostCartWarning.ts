import { useDispatch } from 'react-redux';

import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getUnpaidItems } from '#/models/cart/purchaseItems';
import { waitForPaint } from '#/platform/idle';
import { useVisibleEffect } from '#/platform/navigation';
import { CheckInActionTypes } from '#/reducers/checkInActionTypes';
import type { UnpaidCart } from '#/reducers/unconfirmed';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';

/**
 * Runs after every change of the cart. Skips the dispatch while the number of unpaid items stays
 * the same and no warning about lost items is pending.
 */
const setUnconfirmedCart =
  (pnrCode: string, cart?: UnpaidCart): AppThunk =>
  (dispatch, getState) => {
    const { cart: storedCart, lost } = getState().unconfirmed;
    const isSame = storedCart?.id === cart?.id && storedCart?.count === cart?.count;
    if (isSame && lost?.pnrCode !== pnrCode) return;
    dispatch({ type: CheckInActionTypes.SET_UNPAID_CART, cart, pnrCode });
  };

/**
 * Stores the number of unpaid items. If the trip's cart had more when the app was closed, tells the
 * user that they are lost.
 */
const updateUnconfirmedCart =
  (pnrCode: string, { id, travelerInfo }: CartPNR): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { lost } = state.unconfirmed;
    const count = [...travelerInfo].flatMap(getUnpaidItems).length;
    dispatch(setUnconfirmedCart(pnrCode, count > 0 ? { id, pnrCode, count } : undefined));
    if (lost?.pnrCode !== pnrCode || count >= lost.count) return;
    // If the items were ordered, another notice tells the user about that order.
    if (isPossiblyPaid(state, lost)) return;
    void showMessage(
      TranslateManager.get('NATIVE_CHECK_IN_LOST_CHOICES_TITLE'),
      TranslateManager.get('NATIVE_CHECK_IN_LOST_CHOICES_TEXT'),
    );
  };

/**
 * After a restart of the app, the server begins with an empty cart. Tells the user once when they
 * return to the trip.
 */
export const useLostCartWarning = (pnrCode: string, cart?: CartPNR): void => {
  const dispatch = useDispatch<AppDispatch>();
  useVisibleEffect(() => {
    if (!cart) return undefined;
    let isCanceled = false;
    // Wait for the next paint, so that the response to a press is not delayed.
    void waitForPaint().then(() => isCanceled || dispatch(updateUnconfirmedCart(pnrCode, cart)));
    return () => {
      isCanceled = true;
    };
  }, [pnrCode, cart]);
  useVisibleEffect(() => () => dispatch(setUnconfirmedCart(pnrCode)), [pnrCode]);
};
