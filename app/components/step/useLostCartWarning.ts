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

/** Most presses change nothing of it, and cost the store nothing then. */
const setUnconfirmedCart =
  (pnrCode: string, cart?: UnpaidCart): AppThunk =>
  (dispatch, getState) => {
    const { cart: known, lost } = getState().unconfirmed;
    const isSame = known?.id === cart?.id && known?.count === cart?.count;
    if (isSame && lost?.pnrCode !== pnrCode) return;
    dispatch({ type: CheckInActionTypes.NOTE_UNCONFIRMED, cart, pnrCode });
  };

/** Notes what there is to pay. Where the trip's cart had more when the app was closed, that is told. */
const updateUnconfirmedCart =
  (pnrCode: string, { id, travelerInfo }: CartPNR): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { lost } = state.unconfirmed;
    const count = [...travelerInfo].flatMap(getUnpaidItems).length;
    dispatch(setUnconfirmedCart(pnrCode, count > 0 ? { id, pnrCode, count } : undefined));
    if (lost?.pnrCode !== pnrCode || count >= lost.count) return;
    // What was ordered is told of by itself.
    if (isPossiblyPaid(state, lost)) return;
    void showMessage(
      TranslateManager.get('NATIVE_CHECK_IN_LOST_CHOICES_TITLE'),
      TranslateManager.get('NATIVE_CHECK_IN_LOST_CHOICES_TEXT'),
    );
  };

/** The airline begins with an empty cart once the app was closed: who comes back to the trip reads that, once. */
export const useLostCartWarning = (pnrCode: string, cart?: CartPNR): void => {
  const dispatch = useDispatch<AppDispatch>();
  useVisibleEffect(() => {
    if (!cart) return undefined;
    let isOver = false;
    // The answer to a press does not wait for it.
    void waitForPaint().then(() => isOver || dispatch(updateUnconfirmedCart(pnrCode, cart)));
    return () => {
      isOver = true;
    };
  }, [pnrCode, cart]);
  useVisibleEffect(() => () => dispatch(setUnconfirmedCart(pnrCode)), [pnrCode]);
};
