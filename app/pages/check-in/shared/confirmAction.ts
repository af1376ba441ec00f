import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';

export interface ConfirmOptions {
  title: string;
  message?: string;
  confirmText: string;
  onConfirm: () => void;
}

export const confirmAction = ({ title, message, confirmText, onConfirm }: ConfirmOptions): void =>
  showDialog({
    title,
    message,
    buttons: [
      { text: confirmText, onPress: onConfirm },
      { text: TranslateManager.get('NATIVE_BUTTON_CANCEL'), isCancel: true },
    ],
  });

/** Returns the warning that a paid seat is not refunded when the traveler selects another one. */
export const getPaidSeatChangeOptions = (
  hasPrice: boolean,
  onConfirm: () => unknown,
): ConfirmOptions => {
  const { get } = TranslateManager;
  return {
    title: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_TITLE'),
    message: get(
      hasPrice
        ? 'NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_PRICE'
        : 'NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_FREE',
    ),
    confirmText: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_YES'),
    onConfirm: () => void onConfirm(),
  };
};
