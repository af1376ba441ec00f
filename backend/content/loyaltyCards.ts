import storefronts from '../../app/static/seeds/storefronts.json';
import type { Language, Texts } from './language';

interface Card {
  /** As the pictures are named. */
  tier: 'clasico' | 'oro' | 'platino' | 'titanio';
  title: Texts;
  /** Separated by a comma and a blank. */
  perks: Texts;
}

const t = (es: string, en: string): Texts => ({ es, en });

const CARDS: readonly Card[] = [
  {
    tier: 'clasico',
    title: t('Tarjeta Clásica', 'Classic card'),
    perks: t(
      '1 punto por cada dólar, Abordaje prioritario, Sin anualidad',
      '1 point for every dollar, Priority boarding, No yearly fee',
    ),
  },
  {
    tier: 'oro',
    title: t('Tarjeta Oro', 'Gold card'),
    perks: t(
      '1.5 puntos por cada dólar, Una maleta sin costo, Abordaje prioritario',
      '1.5 points for every dollar, A free bag, Priority boarding',
    ),
  },
  {
    tier: 'platino',
    title: t('Tarjeta Platino', 'Platinum card'),
    perks: t(
      '2 puntos por cada dólar, Una maleta sin costo, Ascensos a Altiva',
      '2 points for every dollar, A free bag, Upgrades to Altiva',
    ),
  },
  {
    tier: 'titanio',
    title: t('Tarjeta Titanio', 'Titanium card'),
    perks: t(
      '3 puntos por cada dólar, Dos maletas sin costo, Salón Altiva con un acompañante',
      '3 points for every dollar, Two free bags, The Altiva Lounge with a guest',
    ),
  },
];

const CARD_PAGES: Texts = { es: 'tarjetas', en: 'cards' };

/** The payment cards of the programme, each with its page by language and storefront. */
export const loyaltyCards = (language: Language, origin: string) => {
  const pages = Object.fromEntries(
    storefronts.storefronts.map(({ storefront: { code, languageCode } }) => [
      `${languageCode}_${code}`,
      `${origin}/${languageCode}-${code}/club-altiva/${CARD_PAGES[languageCode as Language]}`,
    ]),
  );
  return CARDS.map(({ tier, title, perks }) => ({
    promo: {
      Type: 'A1703-checklist',
      title: title[language],
      Title: title[language],
      Text_list: perks[language],
      Image: { src: `${origin}/sites/default/files/qv-rewards-card-${tier}.png` },
      ...pages,
    },
  }));
};
