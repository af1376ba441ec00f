export { loadPicture } from './loadPicture';
