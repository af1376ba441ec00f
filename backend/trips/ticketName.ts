/** Letters that `normalize('NFD')` does not split into a base letter and an accent. */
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

export const toTicketName = (name: string): string =>
  name
    .normalize('NFD')
    .replace(/[^a-zA-Z ]/g, (letter) => BASE_LETTERS[letter.toLowerCase()] ?? '')
    .toUpperCase();

const toComparableName = (name: string): string => toTicketName(name).replaceAll(' ', '');

export const isSameName = (a: string, b: string): boolean =>
  toComparableName(a) === toComparableName(b);
