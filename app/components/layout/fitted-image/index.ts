export { default, default as FittedImage } from './FittedImage';
