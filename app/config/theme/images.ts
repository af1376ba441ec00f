/*
 * Calls an image's function at the time its key is read, so importing these tables creates no
 * image, and each read calls the function again.
 */
import type { ImageSourcePropType } from 'react-native';

import { flags } from './flags';
import { imageSources } from './imageSources';

export type ImageKey = keyof typeof imageSources | keyof typeof flags;

type ImageTable = Readonly<Record<string, (() => ImageSourcePropType) | undefined>>;

const tables: readonly ImageTable[] = [imageSources, flags];

/**
 * Counts own keys only, so `toString` finds no table.
 */
const findTable = (key: PropertyKey) => tables.find((table) => Object.hasOwn(table, key));

export const findImage = (key: PropertyKey): ImageSourcePropType | undefined =>
  findTable(key)?.[String(key)]?.();

export const images = new Proxy({} as Readonly<Record<ImageKey, ImageSourcePropType>>, {
  get: (_images, key) => findImage(key),
  has: (_images, key) => findTable(key) !== undefined,
});
