import { foldAccents } from '#/models/trips/accentFolding';

export const normalizeString = (text = ''): string => foldAccents(text).replace(/\\/g, '');
