/** The returned function restores the previous brightness. */
export { maximizeBrightness } from './brightness';
