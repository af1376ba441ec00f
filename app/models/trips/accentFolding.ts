/** Letters that are not made of a plain one and an accent, by what people type for them. */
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

/** Replaces every letter by its plain form: Ávila becomes Avila. */
export const foldAccents = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replace(/[^ -~]/g, (letter) => PLAIN_LETTERS[letter] ?? letter)
    // What was no accent becomes whole again, as in Korean, and wide letters become plain ones.
    .normalize('NFKC');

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

/** A name as tickets write it: in capitals, and without any accents. */
export const foldName = (name: string): string =>
  foldNameLetters(name).trim().replace(/\s+/g, ' ').toUpperCase();

/** Two spellings of a name, such as "Núñez" and "NUNEZ". A name that is not known fits any. */
export const isSameName = (one?: string | null, other?: string | null): boolean =>
  !one || !other || foldName(one) === foldName(other);
