import type { ImageSourcePropType } from 'react-native';

import { flags } from './flags';
import { pictures } from './pictures';

export type ImageKey = keyof typeof pictures | keyof typeof flags;

type ImageTable = Readonly<
  Record<ImageKey, ImageSourcePropType> & Record<string, ImageSourcePropType | undefined>
>;

const files: Readonly<Record<string, (() => ImageSourcePropType) | undefined>> = {
  ...flags,
  ...pictures,
};

/** Every built-in picture by its key, registered when it is first asked for. Keys that come from data may have none. */
export const images = new Proxy({} as ImageTable, {
  get: (_images, key) => (Object.hasOwn(files, key) ? files[String(key)]?.() : undefined),
  has: (_images, key) => Object.hasOwn(files, key),
});
