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
}

export { showDialog } from './dialog';
