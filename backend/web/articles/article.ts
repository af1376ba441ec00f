import type { LocalizedText } from '../../content/language';

/** A page of the web site that informs. The texts are Markdown. */
export interface Article {
  /** The last part of the page's address, in each language; some pages have several. */
  slugs: string[];
  title: LocalizedText;
  text: LocalizedText;
}

export const article = (
  slugs: string,
  title: [es: string, en: string],
  es: string,
  en: string,
): Article => ({
  slugs: slugs.split(' '),
  title: { es: title[0], en: title[1] },
  text: { es, en },
});
