/** Lets controls of the app answer to the keys as a browser's own do. Answers what ends that. */
export { followKeys } from './followKeys';
/** Whether keys lie over the page while somebody types. */
export { hasKeysOnScreen } from './hasKeysOnScreen';
export { KeyboardRoom } from './KeyboardRoom';

/**
 * For a group of radios or tabs in which a choice closes the list or opens a page: arrow keys then only lead
 * through it, and a press chooses.
 */
export const choosesByPress = { dataSet: { choosesByPress: true } };

/** For buttons in rows of so many: Tab stops once among them, and arrow keys lead from one to the next. */
export const inRowsOf = (columns: number) => ({ dataSet: { columns } });
