const CHARACTERS = new Map([
  ['amp', '&'],
  ['gt', '>'],
  ['lt', '<'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', '\u00a0'],
  ['iexcl', '¡'],
  ['iquest', '¿'],
  ['laquo', '«'],
  ['raquo', '»'],
  ['lsquo', '‘'],
  ['rsquo', '’'],
  ['ldquo', '“'],
  ['rdquo', '”'],
  ['ndash', '–'],
  ['mdash', '—'],
  ['hellip', '…'],
  ['bull', '•'],
  ['middot', '·'],
  ['deg', '°'],
  ['ordf', 'ª'],
  ['ordm', 'º'],
  ['copy', '©'],
  ['reg', '®'],
  ['trade', '™'],
  ['euro', '€'],
]);

const COMBINING_ACCENTS = {
  acute: '\u0301',
  cedil: '\u0327',
  circ: '\u0302',
  grave: '\u0300',
  tilde: '\u0303',
  uml: '\u0308',
};

const ENTITY_PATTERN =
  /&(?:#(\d{1,6}|[xX][\da-fA-F]{1,5})|([a-zA-Z])(acute|cedil|circ|grave|tilde|uml)|(\w+));/g;

/** Replaces the HTML entities of Western European texts, such as `&aacute;` and `&#225;`. */
export const decodeEntities = (text: string): string =>
  text.replace(
    ENTITY_PATTERN,
    (
      entity: string,
      codePoint: string | undefined,
      letter: string | undefined,
      accent: keyof typeof COMBINING_ACCENTS,
      name: string,
    ) => {
      if (codePoint) return String.fromCodePoint(Number(`0${codePoint}`));
      if (letter) return `${letter}${COMBINING_ACCENTS[accent]}`.normalize('NFC');
      return CHARACTERS.get(name) ?? entity;
    },
  );
