export interface DialogButton {
  text: string;
  isCancel?: boolean;
  isDestructive?: boolean;
  onPress?: () => void;
}

export interface Dialog {
  title: string;
  message?: string;
  buttons: readonly DialogButton[];
  /**
   * Runs when the user closes the dialog with Escape or Back in a browser, in place of the cancel
   * button's action.
   */
  onLeave?: () => void;
}

export { showDialog } from './dialog';
