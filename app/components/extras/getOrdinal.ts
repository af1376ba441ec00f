/** How each number ends when it counts a bag, which is feminine in Spanish. */
const SPANISH = ['', 'era', 'da', 'ra', 'ta', 'ta', 'ta', 'ma', 'va', 'na'];
const ENGLISH = ['', 'st', 'nd', 'rd'];

/** What follows the number of a bag: 2nd, or 2da. */
export const getOrdinal = (number: number, language: string): string => {
  const isSpanish = language === 'es';
  // Twenty-one to twenty-three end as one to three do.
  const place = number > 20 && number < 24 ? number - 20 : number;
  return isSpanish ? SPANISH[place] || 'ma' : ENGLISH[place] || 'th';
};
