/** Whether a person is in the middle of a field. */
export { isTyping } from './isTyping';
