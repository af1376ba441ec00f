import { CARDS, getCardPageSlugs } from '../../content/loyaltyCards';
import type { Article } from './article';

const toMarkdownList = (perks: string): string =>
  perks
    .split(', ')
    .map((perk) => `- ${perk}`)
    .join('\n');

export const cardArticles: Article[] = CARDS.map((card) => ({
  slugs: Object.values(getCardPageSlugs(card)),
  title: card.title,
  text: {
    es: `${toMarkdownList(card.perks.es)}\n\nLa solicitas en tu banco con una identificación. Te contesta en 24 horas.`,
    en: `${toMarkdownList(card.perks.en)}\n\nApply at your bank with a photo ID. It answers within 24 hours.`,
  },
}));
