import type { ImageSourcePropType } from 'react-native';

import { flags } from './flags';
import { pictures } from './pictures';

export type ImageKey = keyof typeof pictures | keyof typeof flags;

type ImageTable = Readonly<
  Record<ImageKey, ImageSourcePropType> & Record<string, ImageSourcePropType | undefined>
>;

type PictureTable = Readonly<Record<string, (() => ImageSourcePropType) | undefined>>;

const tables: readonly PictureTable[] = [pictures, flags];

const findTable = (key: PropertyKey) => tables.find((table) => Object.hasOwn(table, key));

/** Every built-in picture by its key, registered when it is first asked for. Keys that come from data may have none. */
export const images = new Proxy({} as ImageTable, {
  get: (_images, key) => findTable(key)?.[String(key)]?.(),
  has: (_images, key) => findTable(key) !== undefined,
});
