/**
 * Saves an image to the phone's photos. In browsers, shares or downloads it. Resolves with false if
 * that fails.
 */
export { savePhoto } from './savePhoto';
