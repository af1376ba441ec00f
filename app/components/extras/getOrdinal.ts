/** Feminine suffixes, as "bag" is feminine in Spanish. */
const SPANISH_SUFFIXES = ['', 'era', 'da', 'ra', 'ta', 'ta', 'ta', 'ma', 'va', 'na'];
const ENGLISH_SUFFIXES = ['', 'st', 'nd', 'rd'];

export const getOrdinal = (number: number, language: string): string => {
  const isSpanish = language === 'es';
  const suffixIndex = number > 20 && number < 24 ? number - 20 : number;
  return isSpanish ? SPANISH_SUFFIXES[suffixIndex] || 'ma' : ENGLISH_SUFFIXES[suffixIndex] || 'th';
};
