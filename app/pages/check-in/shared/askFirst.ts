import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';

export interface Question {
  title: string;
  message?: string;
  /** What happens with it. */
  yes: string;
  onYes: () => void;
}

/** Asks before a seat is given up; nothing happens when the person would rather keep it. */
export const askFirst = ({ title, message, yes, onYes }: Question): void =>
  showDialog({
    title,
    message,
    buttons: [
      { text: yes, onPress: onYes },
      { text: TranslateManager.get('NATIVE_BUTTON_CANCEL'), isCancel: true },
    ],
  });

/** Whoever gives up a paid seat for another one loses what it has cost. */
export const changeOfPaidSeat = (hasPrice: boolean, onYes: () => unknown): Question => {
  const { get } = TranslateManager;
  return {
    title: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_TITLE'),
    message: get(
      hasPrice
        ? 'NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_PRICE'
        : 'NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_FREE',
    ),
    yes: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_YES'),
    onYes: () => void onYes(),
  };
};
