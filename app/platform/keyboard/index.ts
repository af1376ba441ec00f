export { enableKeyboardNavigation } from './enableKeyboardNavigation';
export { hasOnScreenKeyboard } from './hasOnScreenKeyboard';
export { KeyboardAvoider } from './KeyboardAvoider';

/**
 * For a group of radio buttons or tabs in which a selection closes the list or opens a page: arrow
 * keys then only move the focus, and a press selects.
 */
export const manualActivationProps = { dataSet: { choosesByPress: true } };

/** For a grid of buttons: Tab stops once in it, and arrow keys move from one button to the next. */
export const getGridNavigationProps = (columns: number) => ({ dataSet: { columns } });
