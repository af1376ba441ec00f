export {
  default,
  default as AnimatedCachedImage,
  type AnimatedCachedImageProps,
} from './AnimatedCachedImage';
