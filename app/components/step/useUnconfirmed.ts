import { useDispatch } from 'react-redux';

import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';
import { readUnpaid } from '#/models/cart/purchaseItems';
import { whenDrawn } from '#/platform/idle';
import { useWhileSeen } from '#/platform/navigation';
import { CheckInActionTypes } from '#/reducers/checkInActionTypes';
import type { UnpaidCart } from '#/reducers/unconfirmed';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { isPerhapsPaid } from '#/store/orders/isPerhapsPaid';

/** Most presses change nothing of it, and cost the store nothing then. */
const keep =
  (pnrCode: string, cart?: UnpaidCart): AppThunk =>
  (dispatch, getState) => {
    const { cart: known, lost } = getState().unconfirmed;
    const isSame = known?.id === cart?.id && known?.count === cart?.count;
    if (isSame && lost?.pnrCode !== pnrCode) return;
    dispatch({ type: CheckInActionTypes.NOTE_UNCONFIRMED, cart, pnrCode });
  };

/** Notes what there is to pay. Where the trip's cart had more when the app was closed, that is told. */
const noteUnconfirmed =
  (pnrCode: string, { id, travelerInfo }: CartPNR): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { lost } = state.unconfirmed;
    const count = [...travelerInfo].flatMap(readUnpaid).length;
    dispatch(keep(pnrCode, count > 0 ? { id, pnrCode, count } : undefined));
    if (lost?.pnrCode !== pnrCode || count >= lost.count) return;
    // What was ordered is told of by itself.
    if (isPerhapsPaid(state, lost)) return;
    void showMessage(
      TranslateManager.get('NATIVE_CHECK_IN_LOST_CHOICES_TITLE'),
      TranslateManager.get('NATIVE_CHECK_IN_LOST_CHOICES_TEXT'),
    );
  };

/** The airline begins with an empty cart once the app was closed: who comes back to the trip reads that, once. */
export const useUnconfirmed = (pnrCode: string, cart?: CartPNR): void => {
  const dispatch = useDispatch<AppDispatch>();
  useWhileSeen(() => {
    if (!cart) return undefined;
    let isOver = false;
    // The answer to a press does not wait for it.
    void whenDrawn().then(() => isOver || dispatch(noteUnconfirmed(pnrCode, cart)));
    return () => {
      isOver = true;
    };
  }, [pnrCode, cart]);
  useWhileSeen(() => () => dispatch(keep(pnrCode)), [pnrCode]);
};
