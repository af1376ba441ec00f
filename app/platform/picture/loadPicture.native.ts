import { Image, type ImageURISource } from 'react-native';

const ignore = (): void => undefined;

/** Loads a picture before it is drawn. The phone keeps what it has to load to measure it; its own way sends no headers. */
export const loadPicture = ({ uri = '', headers = {} }: ImageURISource): void => {
  Image.getSizeWithHeaders(uri, headers, ignore, ignore);
};
