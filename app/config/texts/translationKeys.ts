import type spanish from '#/static/texts/es';

/** Every text that the app shows, by the name that it has in the language bundles. */
export type TranslationKey = keyof typeof spanish;

/** What can follow `Prefix`, for keys that are put together: `get(`NATIVE_MENU_${ending}`)`. */
export type KeyEnding<Prefix extends string> = TranslationKey extends infer Key
  ? Key extends `${Prefix}${infer Ending}`
    ? Ending
    : never
  : never;

/** Answers any key by its own name: the words themselves load with their language. */
const TRANSLATION_KEYS = new Proxy({} as { readonly [Name in TranslationKey]: Name }, {
  get: (_, name) => name,
});

export default TRANSLATION_KEYS;
