import type { Article } from './article';
import { baggageArticles } from './baggage';
import { cardArticles } from './cards';
import { companyArticles } from './company';
import { documentArticles } from './documents';
import { fareArticles } from './fares';
import { passengerArticles } from './passengers';

const bySlug = new Map<string, Article>(
  [
    baggageArticles,
    cardArticles,
    companyArticles,
    documentArticles,
    fareArticles,
    passengerArticles,
  ].flatMap((articles) =>
    articles.flatMap((article) => article.slugs.map((slug) => [slug, article] as const)),
  ),
);

export const findArticle = (slug: string): Article | undefined => bySlug.get(slug);
