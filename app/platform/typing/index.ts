export { isTyping } from './isTyping';
