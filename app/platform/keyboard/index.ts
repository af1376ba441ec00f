/** Lets controls of the app answer to the keys as a browser's own do. Answers what ends that. */
export { enableKeyboardNavigation } from './enableKeyboardNavigation';
/** Whether keys lie over the page while somebody types. */
export { hasOnScreenKeyboard } from './hasOnScreenKeyboard';
export { KeyboardAvoider } from './KeyboardAvoider';

/**
 * For a group of radios or tabs in which a choice closes the list or opens a page: arrow keys then only lead
 * through it, and a press chooses.
 */
export const manualActivationProps = { dataSet: { choosesByPress: true } };

/** For buttons in rows of so many: Tab stops once among them, and arrow keys lead from one to the next. */
export const getGridNavigationProps = (columns: number) => ({ dataSet: { columns } });
