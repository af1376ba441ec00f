import { type Language, type LocalizedText, t } from './language';

interface Benefit {
  icon: string;
  title: LocalizedText;
  description: LocalizedText;
  use: LocalizedText;
  isUpgrade?: boolean;
  phones?: LocalizedText;
}

const BENEFITS: Record<string, Benefit> = {
  points: {
    icon: 'BENEFIT_ALTIVA_POINTS',
    title: t('Puntos en cada vuelo', 'Points on every flight'),
    description: t('Tus puntos valen vuelos y maletas.', 'Your points buy flights and bags.'),
    use: t(
      'Los ganas si tu número está en la reservación. Las maletas las pagas en “Administrar viaje”, antes del check-in; en México y Estados Unidos, también los asientos.',
      'You earn them when your number is in the booking. Pay for bags in “Manage trip”, before check-in opens; in Mexico and the United States, for seats too.',
    ),
  },
  bag: {
    icon: 'EXTRA_BAG',
    title: t('Una maleta sin costo', 'One free bag'),
    description: t(
      'En todos tus vuelos, con cualquier tarifa.',
      'On all your flights, with any fare.',
    ),
    use: t(
      'Ya viene en tu boleto si reservas con tu número. Si no, úsala en el check-in, al elegir equipaje.',
      "It's on your ticket when you book with your number. If not, use it at check-in, when you choose bags.",
    ),
  },
  tierBags: {
    icon: 'EXTRA_BAG',
    title: t('Maletas sin costo', 'Free bags'),
    description: t(
      'Una con Oro, dos desde el nivel Platino.',
      'One with Gold, two with Platinum and up.',
    ),
    use: t(
      'Ya vienen en tu boleto si reservas con tu número. Si no, úsalas en el check-in, al elegir equipaje.',
      'They are on your ticket when you book with your number. If not, use them at check-in, when you choose bags.',
    ),
  },
  seats: {
    icon: 'SEAT',
    title: t('Asientos sin costo', 'Free seats'),
    description: t(
      'Preferentes con Oro, también QV Plus desde el nivel Platino.',
      'Preferred with Gold, QV Plus too with Platinum and up.',
    ),
    use: t('Elígelos al reservar o en el check-in.', 'Choose them when you book or check in.'),
  },
  priority: {
    icon: 'SKY_PRIORITY',
    title: t('Abordaje prioritario', 'Priority boarding'),
    description: t('Y fila propia en el mostrador.', 'And your own line at the counter.'),
    use: t(
      'Busca “Der Azarazaz” en tu pase de abordar: abordas con uno de los primeros grupos.',
      'Look for “Der Azarazaz” on your boarding pass: you board with one of the first groups.',
    ),
  },
  upgrade: {
    icon: 'UPGRADE_BENEFIT_SEAT',
    title: t('Ascensos a Altiva', 'Upgrades to Altiva'),
    description: t(
      'Si hay lugar, desde tres días antes.',
      'When seats are available, from three days before.',
    ),
    use: t('Llámanos para pedirlo.', 'Call us to ask for one.'),
    isUpgrade: true,
    phones: t('es-mx/contacto', 'en-us/contact-us'),
  },
  lounge: {
    icon: 'PREMIUM_SILVERWARE',
    title: t('Salón Altiva', 'Altiva Lounge'),
    description: t(
      'Antes de cada vuelo, en todos nuestros aeropuertos.',
      'Before every flight, at all our airports.',
    ),
    use: t('En la entrada, muestra tu pase de abordar.', 'Show your boarding pass at the door.'),
  },
  guest: {
    icon: 'PASSENGERS',
    title: t('También para quien te acompaña', 'For your companion too'),
    description: t('Entra contigo al Salón Altiva.', 'They come with you to the Altiva Lounge.'),
    use: t('Basta con que vuelen juntos.', 'You just need to fly together.'),
  },
};

/**
 * What each card adds to the lower ones, from the lowest card up. The app shows the additions of
 * the next card as locked. The lounge must belong to the cards for which the app shows it on Home.
 */
const PARTNER = [['points', 'bag'], ['lounge'], ['guest']];
const TIERS = [['points'], ['tierBags', 'seats', 'priority'], ['lounge', 'upgrade'], ['guest']];
const RANKS = ['CLASSIC', 'GOLD', 'PLATINUM', 'DUVERAZI'];
const FAMILIES: { cards: string[]; additions: string[][] }[] = [
  { cards: ['AMXGRN', 'AMXGLD', 'AMXPLT'], additions: PARTNER },
  { cards: ['SECLAS', 'SEPLAT', 'SEIFNT'], additions: PARTNER },
  // Each tier card has two names.
  ...['LQ', 'NORVANE_REWARDS_CARD'].map((brand) => ({
    cards: RANKS.map((rank) => `${brand}_${rank}`),
    additions: TIERS,
  })),
];

const SEE_PHONES = t('Ver teléfonos', 'See phone numbers');

export const memberBenefits = (language: Language, { origin }: { origin: string }) =>
  FAMILIES.flatMap(({ cards, additions }) =>
    cards.map((tierId, rank) => ({
      tierId,
      benefits: additions
        .slice(0, rank + 2)
        .flatMap((ids, cardIndex) =>
          ids.map((id) => ({ ...BENEFITS[id]!, id, isLocked: cardIndex > rank })),
        )
        .map(({ id, icon, title, description, use, isLocked, isUpgrade, phones }) => ({
          benefitId: id,
          title: title[language],
          shortTitle: title[language],
          description: `${description[language]} ${use[language]}`,
          shortDescription: description[language],
          subtitle: '',
          icon,
          isLocked: isLocked ? '1' : '0',
          isUpgradeBenefit: isUpgrade ? '1' : '0',
          ...(phones && {
            readMoreUrl: `${origin}/${phones[language]}`,
            readMoreText: SEE_PHONES[language],
          }),
        })),
    })),
  );

/** Describes the lounge for all cards. The app requests it only for cards that include it. */
export const highlightBenefit = (language: Language, origin: string) =>
  FAMILIES.flatMap(({ cards }) => cards).map((tierId) => ({
    tierId,
    cardTitle: language === 'es' ? 'Salón Altiva' : 'Altiva Lounge',
    description:
      language === 'es'
        ? ['Comida fresca y bar', 'Regaderas y zona silenciosa', 'Abierto desde tres horas antes']
        : ['Fresh food and a bar', 'Showers and a quiet room', 'Open from three hours before'],
    imageUrl: [`${origin}/sites/default/files/clouds.png`],
    ctaLink: `${origin}/${language === 'es' ? 'es-mx/vuela-con-nosotros/club-altiva' : 'en-us/flying-with-us/club-altiva-rewards-program'}`,
  }));
