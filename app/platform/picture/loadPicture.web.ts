import type { ImageURISource } from 'react-native';

/** Loads a picture before it is drawn. Whether that works shows when it is. */
export const loadPicture = ({ uri = '' }: ImageURISource): void => {
  new Image().src = uri;
};
