import { foldAccents } from '#/models/trips/accentFolding';

/** Removes accents and backslashes. */
export const normalizeString = (text = ''): string => foldAccents(text).replace(/\\/g, '');
