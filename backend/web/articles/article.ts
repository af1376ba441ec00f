import type { LocalizedText } from '../../content/language';

export interface Article {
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
