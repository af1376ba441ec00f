import en from '../app/static/texts/en';
import es from '../app/static/texts/es';

/** What the app says in each language, by key: `words[language].NATIVE_SCREEN_MENU`. */
export const words = { es, en };

/** For a button that names a price or a choice behind its words. */
export const beginsWith = (text: string): RegExp =>
  new RegExp(`^${text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`);
