export { Backdrop, type BackdropPicture } from './Backdrop';
