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

export const hasLostSeat = ({ warnings }: CartWithWarnings): boolean => {
  const list = warnings && 'collection' in warnings ? warnings.collection : warnings;
  return list?.some(({ code }) => code === SEAT_CONCURRENCY_WARNING) ?? false;
};

export interface ChosenSeat {
  segmentCode?: string | null;
  getSeatCode: () => string | null | undefined;
}

export const findLostSeats = (
  sent: readonly ChosenSeat[],
  saved: readonly ChosenSeat[],
): readonly string[] =>
  sent
    .filter(
      (seat) =>
        !saved.some(
          (savedSeat) =>
            savedSeat.segmentCode === seat.segmentCode &&
            savedSeat.getSeatCode() === seat.getSeatCode(),
        ),
    )
    .flatMap((seat) => seat.getSeatCode() ?? []);

/**
 * Shows that a selected seat is no longer available. Does nothing if the user has opened another
 * trip meanwhile, because the notice would seem to be about that one.
 */
export const showLostSeatNotice =
  (cart?: CartWithWarnings): AppThunk =>
  (_dispatch, getState) => {
    if (!cart || !hasLostSeat(cart)) return;
    if (cart instanceof CartPNR && !isActiveCart(getState(), cart)) return;
    void showMessage('', TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE'));
  };
