export { preloadImage } from './preloadImage';
