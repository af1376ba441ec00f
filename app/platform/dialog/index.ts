export interface DialogButton {
  text: string;
  /** The way out without a change. */
  isCancel?: boolean;
  isDestructive?: boolean;
  onPress?: () => void;
}

export interface Dialog {
  title: string;
  message?: string;
  buttons: readonly DialogButton[];
  /** What a browser's Back does in place of pressing the way out, where closing the dialog is no answer yet. */
  onLeave?: () => void;
}

export { showDialog } from './dialog';
