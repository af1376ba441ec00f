import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';

export interface ConfirmOptions {
  title: string;
  message?: string;
  /** What happens with it. */
  confirmText: string;
  onConfirm: () => void;
}

/** Asks before a seat is given up; nothing happens when the person would rather keep it. */
export const confirmAction = ({ title, message, confirmText, onConfirm }: ConfirmOptions): void =>
  showDialog({
    title,
    message,
    buttons: [
      { text: confirmText, onPress: onConfirm },
      { text: TranslateManager.get('NATIVE_BUTTON_CANCEL'), isCancel: true },
    ],
  });

/** Whoever gives up a paid seat for another one loses what it has cost. */
export const getPaidSeatChangeOptions = (
  hasPrice: boolean,
  onYes: () => unknown,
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
    onConfirm: () => void onYes(),
  };
};
