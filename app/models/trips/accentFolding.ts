import { REGEX_PATTERNS } from './regexPatterns';

const ACCENTED_LETTERS_BY_BASE = {
  A: 'ÀÁÂÃÄÅĀĂĄ',
  C: 'ÇĆĈĊČ',
  D: 'ÐĎĐ',
  E: 'ÈÉÊËĒĔĖĘĚ',
  G: 'ĜĞĠĢ',
  H: 'ĤĦ',
  I: 'ÌÍÎÏĬĨĮĪİ',
  J: 'Ĵ',
  K: 'Ķ',
  L: 'ĹĻĽĿŁ',
  N: 'ÑŃŅŇŊ',
  O: 'ÒÓÔÕÖØŌŎŐ',
  R: 'ŔŖŘ',
  S: 'ŚŜŞŠ',
  T: 'ŢŤŦ',
  U: 'ÙÚÛÜŨŪŬŮŰŲ',
  W: 'Ŵ',
  Y: 'ÝŶŸ',
  Z: 'ŹŻŽ',
  a: 'àáâãäåæāăą',
  c: 'çćĉċč',
  d: 'ďđð',
  e: 'èéêëēĕėęě',
  g: 'ĝğġģ',
  h: 'ĥħ',
  i: 'ìíîïĩīĭįı',
  j: 'ĵ',
  k: 'k',
  l: 'ĺļľŀł',
  n: 'ñńņňŋ',
  o: 'òóôõöøōŏő',
  r: 'ŕŗř',
  s: 'śŝşš',
  t: 'ţťŧ',
  u: 'ùúûüũūŭůűų',
  w: 'ŵ',
  y: 'ýŷ',
  z: 'żźž',
};

/** The accent-folding table: the base letter of every accented Latin letter. */
export const ACCENT_FOLDING: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(ACCENTED_LETTERS_BY_BASE).flatMap(([base, letters]) =>
    [...letters].map((letter) => [letter, base]),
  ),
);

/** Replaces every accented letter by its base letter: Ávila becomes Avila. */
export const foldAccents = (text: string): string =>
  text.replace(
    REGEX_PATTERNS.NON_ALPHA_LATIN_CHARACTERS,
    (letter) => ACCENT_FOLDING[letter] ?? letter,
  );

const LETTER_PAIRS: Readonly<Record<string, string>> = {
  ß: 'ss',
  ẞ: 'SS',
  þ: 'th',
  Þ: 'TH',
  œ: 'oe',
  Œ: 'OE',
};

/** The same for names, in which tickets write some letters as two: Weiß becomes Weiss. */
export const foldNameLetters = (name: string): string =>
  foldAccents(name).replace(/[ßẞþÞœŒ]/g, (letter) => LETTER_PAIRS[letter]!);

/** A name as tickets write it: in capitals, and without any accents, also those that the table lacks. */
export const foldName = (name: string): string =>
  foldNameLetters(name)
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .trim()
    .replace(/\s+/g, ' ')
    .toUpperCase();

/** Two spellings of a name, such as "Núñez" and "NUNEZ". A name that is not known fits any. */
export const isSameName = (one?: string | null, other?: string | null): boolean =>
  !one || !other || foldName(one) === foldName(other);
