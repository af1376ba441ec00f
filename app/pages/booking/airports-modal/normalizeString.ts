import { foldAccents } from '#/models/trips/accentFolding';

/** The text as airports are searched: without accents and backslashes. */
export const normalizeString = (text = ''): string => foldAccents(text).replace(/\\/g, '');
