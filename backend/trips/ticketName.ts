/** Letters that are not made of another one and an accent. Some are written as two. */
const BASE_LETTERS: Record<string, string> = {
  ø: 'o',
  ł: 'l',
  đ: 'd',
  ð: 'd',
  ħ: 'h',
  ŧ: 't',
  ŋ: 'n',
  ı: 'i',
  æ: 'a',
  œ: 'oe',
  ß: 'ss',
  þ: 'th',
};

/** A name as tickets and boarding passes write it: in capitals, without accents. */
export const toTicketName = (name: string): string =>
  name
    .normalize('NFD')
    .replace(/[^a-zA-Z ]/g, (letter) => BASE_LETTERS[letter.toLowerCase()] ?? '')
    .toUpperCase();

const fold = (name: string): string => toTicketName(name).replaceAll(' ', '');

/** Last names are compared without accents, blanks and case. */
export const isSameName = (one: string, other: string): boolean => fold(one) === fold(other);
