import type { ImageSourcePropType } from 'react-native';

import { flags } from './flags';
import { pictures } from './pictures';

export type ImageKey = keyof typeof pictures | keyof typeof flags;

type ImageTable = Readonly<
  Record<ImageKey, ImageSourcePropType> & Record<string, ImageSourcePropType | undefined>
>;

/** Every built-in picture by its key, registered when it is first asked for. Keys that come from data may have none. */
export const images: ImageTable = Object.create(
  null,
  Object.fromEntries(
    Object.entries({ ...flags, ...pictures }).map(([key, get]) => [key, { get, enumerable: true }]),
  ),
);
