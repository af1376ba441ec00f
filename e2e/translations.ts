import en from '../app/static/texts/en';
import es from '../app/static/texts/es';

/** What the app says in each language, by key: `translations[language].NATIVE_SCREEN_MENU`. */
export const translations = { es, en };

/** For a button that names a price or a choice behind its words. */
export const toPrefixPattern = (text: string): RegExp =>
  new RegExp(`^${text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`);
