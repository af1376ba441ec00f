import type spanish from '#/static/texts/es';

/** Every text that the app shows, by the name that it has in the language bundles. */
export type TranslationKey = keyof typeof spanish;

/** Answers any key by its own name: the words themselves load with their language. */
const TRANSLATION_KEYS = new Proxy({} as { readonly [Name in TranslationKey]: Name }, {
  get: (_, name) => name,
});

export default TRANSLATION_KEYS;
