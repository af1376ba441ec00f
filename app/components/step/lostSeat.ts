import TranslateManager from '#/config/TranslateManager';
import { SEAT_CONCURRENCY_WARNING } from '#/models/cart/CartSummary';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';
import { showDialog } from '#/platform/dialog';

export interface CartWithWarnings {
  warnings?: readonly WarningRecord[] | { collection: readonly WarningRecord[] } | null;
}

/** The airline has given a chosen seat to somebody else. */
export const lacksSeat = ({ warnings }: CartWithWarnings): boolean => {
  const list = warnings && 'collection' in warnings ? warnings.collection : warnings;
  return list?.some(({ code }) => code === SEAT_CONCURRENCY_WARNING) ?? false;
};

/** Tells who saves something else that a seat has gone meanwhile. */
export const tellOfLostSeat = (cart?: CartWithWarnings): void => {
  if (!cart || !lacksSeat(cart)) return;
  showDialog({
    title: '',
    message: TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE'),
    buttons: [{ text: TranslateManager.get('NATIVE_BUTTON_ACCEPT'), isCancel: true }],
  });
};
