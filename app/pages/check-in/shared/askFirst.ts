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
