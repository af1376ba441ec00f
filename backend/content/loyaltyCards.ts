import storefronts from '../../app/static/seeds/storefronts.json';
import { type Language, type LocalizedText, t } from './language';

interface Card {
  tier: 'clasico' | 'oro' | 'platino' | 'titanio';
  title: LocalizedText;
  /** Separated by a comma and a space. */
  perks: LocalizedText;
}

export const CARDS: readonly Card[] = [
  {
    tier: 'clasico',
    title: t('Tarjeta Clásica', 'Classic card'),
    perks: t('1 punto por cada dólar, Sin anualidad', '1 point for every dollar, No annual fee'),
  },
  {
    tier: 'oro',
    title: t('Tarjeta Oro', 'Gold card'),
    perks: t(
      '1.5 puntos por cada dólar, Una maleta sin costo',
      '1.5 points for every dollar, A free bag',
    ),
  },
  {
    tier: 'platino',
    title: t('Tarjeta Platino', 'Platinum card'),
    perks: t(
      '2 puntos por cada dólar, Una maleta sin costo, Salón Altiva antes de volar',
      '2 points for every dollar, A free bag, The Altiva Lounge before you fly',
    ),
  },
  {
    tier: 'titanio',
    title: t('Tarjeta Titanio', 'Titanium card'),
    perks: t(
      '3 puntos por cada dólar, Una maleta sin costo, Salón Altiva con un acompañante',
      '3 points for every dollar, A free bag, The Altiva Lounge with a guest',
    ),
  },
];

export const getCardPageSlugs = ({ tier }: Card): LocalizedText => ({
  es: `tarjeta-${tier}`,
  en: `card-${tier}`,
});

export const loyaltyCards = (language: Language, origin: string) => {
  const getPageUrls = (card: Card) =>
    Object.fromEntries(
      storefronts.storefronts.map(({ storefront: { code, languageCode } }) => [
        `${languageCode}_${code}`,
        `${origin}/${languageCode}-${code}/club-altiva/${getCardPageSlugs(card)[languageCode as Language]}`,
      ]),
    );
  return CARDS.map((card) => {
    const { tier, title, perks } = card;
    return {
      promo: {
        Type: 'A1703-checklist',
        title: title[language],
        Title: title[language],
        Text_list: perks[language],
        Image: { src: `${origin}/sites/default/files/qv-rewards-card-${tier}.png` },
        ...getPageUrls(card),
      },
    };
  });
};
