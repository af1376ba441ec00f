import type { Language, Texts } from './language';

const t = (es: string, en: string): Texts => ({ es, en });

interface Benefit {
  id: string;
  icon: string;
  title: Texts;
  description: Texts;
  /** What to do for it. The list of benefits leaves it out. */
  use: Texts;
  isUpgrade?: boolean;
  /** Who calls this number gets it. */
  phone?: string;
  /** A page of the web site that tells more. */
  page?: Texts;
}

const BENEFITS: Benefit[] = [
  {
    id: 'points',
    icon: 'FAVORITE',
    title: t('Puntos en cada vuelo', 'Points on every flight'),
    description: t(
      'Tus puntos valen vuelos, asientos y maletas.',
      'Your points buy flights, seats and bags.',
    ),
    use: t(
      'Los ganas si tu número está en la reservación.',
      'You earn them when your number is in the booking.',
    ),
  },
  {
    id: 'bag',
    icon: 'EXTRA_BAG',
    title: t('Una maleta sin costo', 'One free bag'),
    description: t(
      'En todos tus vuelos, con cualquier tarifa.',
      'On all your flights, with any fare.',
    ),
    use: t(
      'Úsala en el check-in, al elegir equipaje.',
      'Use it at check-in, when you choose bags.',
    ),
  },
  {
    id: 'priority',
    icon: 'SKY_PRIORITY',
    title: t('Abordaje prioritario', 'Priority boarding'),
    description: t('Y fila propia en el mostrador.', 'And your own line at the counter.'),
    use: t(
      'Tu pase de abordar lo dice: pasa con el primer grupo.',
      'Your boarding pass says so: board with the first group.',
    ),
  },
  {
    id: 'upgrade',
    icon: 'UPGRADE_BENEFIT_SEAT',
    title: t('Ascensos a Altiva', 'Upgrades to Altiva'),
    description: t(
      'Sujetos a espacio, desde tres días antes.',
      'Where there is room, from three days before.',
    ),
    use: t('Llámanos para pedirlo.', 'Call us to ask for one.'),
    isUpgrade: true,
    phone: '+525550001234',
    page: t(
      'es-mx/vuela-con-nosotros/club-altiva',
      'en-us/flying-with-us/club-altiva-rewards-program',
    ),
  },
  {
    id: 'lounge',
    icon: 'PREMIUM_SILVERWARE',
    title: t('Salón Altiva', 'Altiva Lounge'),
    description: t(
      'Con un acompañante, antes de cada vuelo.',
      'With a companion, before every flight.',
    ),
    use: t('En la entrada, muestra tu pase de abordar.', 'Show your boarding pass at the door.'),
  },
];

/** Cards of each family from the lowest up. Each one adds to the benefits, and shows the next one. */
const FAMILIES = [
  ['AMXGRN', 'AMXGLD', 'AMXPLT'],
  ['SECLAS', 'SEPLAT', 'SEIFNT'],
  ['LQ_CLASSIC', 'LQ_GOLD', 'LQ_PLATINUM', 'LQ_DUVERAZI'],
  [
    'NORVANE_REWARDS_CARD_CLASSIC',
    'NORVANE_REWARDS_CARD_GOLD',
    'NORVANE_REWARDS_CARD_PLATINUM',
    'NORVANE_REWARDS_CARD_DUVERAZI',
  ],
];

/** New members get points only: the first bag comes with the next tier, or with a partner card. */
const countBenefits = (card: string, rank: number): number =>
  card.endsWith('_CLASSIC') ? 1 : rank + 2;

const READ_MORE = t('Conoce más', 'Read more');

export const memberBenefits = (language: Language, { origin }: { origin: string }) =>
  FAMILIES.flatMap((cards) =>
    cards.map((tierId, rank) => ({
      tierId,
      benefits: BENEFITS.slice(0, countBenefits(tierId, rank) + 1).map(
        ({ id, icon, title, description, use, isUpgrade, phone, page }, index) => ({
          benefitId: id,
          title: title[language],
          shortTitle: title[language],
          description: `${description[language]} ${use[language]}`,
          shortDescription: description[language],
          subtitle: '',
          icon,
          isLocked: index < countBenefits(tierId, rank) ? '0' : '1',
          isUpgradeBenefit: isUpgrade ? '1' : '0',
          ...(phone && { redeemPhoneNumber: phone }),
          ...(page && {
            readMoreUrl: `${origin}/${page[language]}`,
            readMoreText: READ_MORE[language],
          }),
        }),
      ),
    })),
  );

/** The lounge. The app asks for that of a card that opens it. */
export const highlightBenefit = (language: Language, origin: string) =>
  FAMILIES.flat().map((tierId) => ({
    tierId,
    cardTitle: language === 'es' ? 'Salón Altiva' : 'Altiva Lounge',
    description:
      language === 'es'
        ? [
            'Cocina del día y barra',
            'Regaderas y zona silenciosa',
            'Abierto desde tres horas antes',
          ]
        : ['A kitchen and a bar', 'Showers and a quiet room', 'Open from three hours before'],
    imageUrl: [`${origin}/sites/default/files/skyline.png`],
    ctaLink: `${origin}/${language === 'es' ? 'es-mx/vuela-con-nosotros/club-altiva' : 'en-us/flying-with-us/club-altiva-rewards-program'}`,
  }));
