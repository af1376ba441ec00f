export { default as AnimatedCachedImage } from './AnimatedCachedImage';
