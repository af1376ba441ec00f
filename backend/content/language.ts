import type { Call } from '../server/endpoints';

export type Language = 'es' | 'en';
export type Texts = Record<Language, string>;

/** Both "en" and "en-us" ask for English; every other value gets Spanish. */
export const toLanguage = (value: string | null | undefined): Language =>
  value?.toLowerCase().startsWith('en') ? 'en' : 'es';

export const languageOf = (call: Call): Language => toLanguage(call.query.get('language'));
