/**
 * Letters that Unicode does not split into a plain letter and an accent, with the letter that
 * people type instead.
 */
const PLAIN_LETTERS: Readonly<Record<string, string | undefined>> = {
  Æ: 'A',
  æ: 'a',
  Ð: 'D',
  ð: 'd',
  Đ: 'D',
  đ: 'd',
  Ħ: 'H',
  ħ: 'h',
  ı: 'i',
  Ŀ: 'L',
  ŀ: 'l',
  Ł: 'L',
  ł: 'l',
  Ŋ: 'N',
  ŋ: 'n',
  ŉ: 'n',
  Ø: 'O',
  ø: 'o',
  Ŧ: 'T',
  ŧ: 't',
};

export const foldAccents = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replace(/[^ -~]/g, (letter) => PLAIN_LETTERS[letter] ?? letter)
    // Put characters back together that have no accents, such as Korean ones, and make full-width
    // letters plain.
    .normalize('NFKC');

const LETTER_PAIRS: Readonly<Record<string, string>> = {
  ß: 'ss',
  ẞ: 'SS',
  þ: 'th',
  Þ: 'TH',
  œ: 'oe',
  Œ: 'OE',
};

/** Also replaces letters that tickets write as two: Weiß becomes Weiss. */
export const foldNameLetters = (name: string): string =>
  foldAccents(name).replace(/[ßẞþÞœŒ]/g, (letter) => LETTER_PAIRS[letter]!);

export const foldName = (name: string): string =>
  foldNameLetters(name).trim().replace(/\s+/g, ' ').toUpperCase();

/** Ignores accents and capitals. Returns true if one of the names is unknown. */
export const isSameName = (a?: string | null, b?: string | null): boolean =>
  !a || !b || foldName(a) === foldName(b);
