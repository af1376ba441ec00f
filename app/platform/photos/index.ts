/**
 * Keeps a picture where people look for theirs: among the phone's photos, or in a browser as a file. Answers whether it is
 * there.
 */
export { savePhoto } from './savePhoto';
