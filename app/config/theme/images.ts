import type { ImageSourcePropType } from 'react-native';

import { flags } from './flags';
import { imageSources } from './imageSources';

export type ImageKey = keyof typeof imageSources | keyof typeof flags;

type ImageTable = Readonly<Record<string, (() => ImageSourcePropType) | undefined>>;

const tables: readonly ImageTable[] = [imageSources, flags];

const findTable = (key: PropertyKey) => tables.find((table) => Object.hasOwn(table, key));

/** The built-in picture of a key that comes from data, or nothing where it has none. */
export const findImage = (key: PropertyKey): ImageSourcePropType | undefined =>
  findTable(key)?.[String(key)]?.();

/** Every built-in picture by its key, registered when it is first asked for. */
export const images = new Proxy({} as Readonly<Record<ImageKey, ImageSourcePropType>>, {
  get: (_images, key) => findImage(key),
  has: (_images, key) => findTable(key) !== undefined,
});
