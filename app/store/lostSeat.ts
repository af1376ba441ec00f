import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { CartPNR } from '#/models/cart/CartPNR';
import { SEAT_CONCURRENCY_WARNING } from '#/models/cart/CartSummary';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';
import { isActiveCart } from '#/reducers/shoppingCart';
import type { AppThunk } from '#/store/asyncActions';

export interface CartWithWarnings {
  warnings?: readonly WarningRecord[] | { collection: readonly WarningRecord[] } | null;
}

/** The airline has given a chosen seat to somebody else. */
export const hasLostSeat = ({ warnings }: CartWithWarnings): boolean => {
  const list = warnings && 'collection' in warnings ? warnings.collection : warnings;
  return list?.some(({ code }) => code === SEAT_CONCURRENCY_WARNING) ?? false;
};

export interface ChosenSeat {
  segmentCode?: string | null;
  getSeatCode: () => string | null | undefined;
}

/** Which seats were sent and are not among those that came back. */
export const findLostSeats = (
  sent: readonly ChosenSeat[],
  saved: readonly ChosenSeat[],
): readonly string[] =>
  sent
    .filter(
      (seat) =>
        !saved.some(
          (one) => one.segmentCode === seat.segmentCode && one.getSeatCode() === seat.getSeatCode(),
        ),
    )
    .flatMap((seat) => seat.getSeatCode() ?? []);

/**
 * Tells who saves something else that a seat has gone meanwhile. Whoever is at another trip by then would take it for one
 * of that.
 */
export const showLostSeatNotice =
  (cart?: CartWithWarnings): AppThunk =>
  (_dispatch, getState) => {
    if (!cart || !hasLostSeat(cart)) return;
    if (cart instanceof CartPNR && !isActiveCart(getState(), cart)) return;
    void showMessage('', TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE'));
  };
