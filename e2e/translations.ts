import en from '../app/static/texts/en';
import es from '../app/static/texts/es';

export const translations = { es, en };

/** Matches the label of a button that continues with a price or a selection. */
export const toPrefixPattern = (text: string): RegExp =>
  new RegExp(`^${text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`);
