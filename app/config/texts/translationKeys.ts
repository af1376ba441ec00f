import type spanish from '#/static/texts/es';

export type TranslationKey = keyof typeof spanish;

export type KeyEnding<Prefix extends string> = TranslationKey extends infer Key
  ? Key extends `${Prefix}${infer Ending}`
    ? Ending
    : never
  : never;

/** Returns the name of any key, without loading the texts. */
const TRANSLATION_KEYS = new Proxy({} as { readonly [Name in TranslationKey]: Name }, {
  get: (_, name) => name,
});

export default TRANSLATION_KEYS;
