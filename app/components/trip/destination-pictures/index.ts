export { useDestinationPictures } from './useDestinationPictures';
