import en from '../app/static/texts/en';
import es from '../app/static/texts/es';

/** The texts of the app, by language and key: `translations[language].NATIVE_SCREEN_MENU`. */
export const translations = { es, en };

/** Matches the label of a button that continues with a price or a selection. */
export const toPrefixPattern = (text: string): RegExp =>
  new RegExp(`^${text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`);
