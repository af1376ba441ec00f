/**
 * Starts to collect links. The returned function sets their handler, which gets the last link so far
 * and every later one.
 */
export { queueDeepLinks } from './links';
