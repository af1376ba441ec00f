import { servesMeals } from '../network/market';
import { type FareType, isBasic, isFareType, isFlexible } from '../sales/fares';
import type { ApiRequest } from '../server/apiRequest';
import { type Language, type LocalizedText, t } from './language';

/** `more` is in the tooltip. */
type Benefit = [
  icon: string,
  name: LocalizedText,
  description: LocalizedText,
  more?: LocalizedText,
];

interface Family {
  fareID: string;
  fares: readonly FareType[];
  name: LocalizedText;
  benefits: Benefit[];
  missing: Benefit[];
  /** Without Flex. */
  changeRules: 'none' | 'paid' | 'premium';
}

const withDescription = ([icon, name]: Benefit, description: LocalizedText): Benefit => [
  icon,
  name,
  description,
];

const BAG_SIZE = t(
  'Cada una mide hasta 158 cm, sumando largo, ancho y alto.',
  'Each measures up to 158 cm: length, width and height together.',
);
const SEAT: Benefit = [
  'seat',
  t('Elige tu asiento', 'Choose your seat'),
  t('Sin costo desde la compra.', 'Free when you book.'),
  t(
    'Los asientos preferentes y los que tienen más espacio tienen un costo aparte. En los ATR 72 y en vuelos de socios te lo dan en el aeropuerto.',
    'Preferred seats and seats with more room cost extra. On the ATR 72 and on partner flights you get yours at the airport.',
  ),
];
const BAG: Benefit = [
  'bag',
  t('Una maleta de 25 kg', 'One 25 kg bag'),
  t('Documentada en el mostrador o por autoservicio.', 'Checked at the counter or a kiosk.'),
  BAG_SIZE,
];
const TWO_BAGS: Benefit = [
  'bag',
  t('Dos maletas de 32 kg', 'Two 32 kg bags'),
  t('Con entrega prioritaria al llegar.', 'First at baggage claim when you land.'),
  BAG_SIZE,
];
const createCarryOnBenefit = (kilograms: number): Benefit => [
  'carryon',
  t(`Equipaje de mano de ${kilograms} kg`, `A ${kilograms} kg carry-on`),
  t('Y un artículo personal bajo el asiento.', 'And a personal item under the seat.'),
  t(
    'Mide hasta 55 × 40 × 25 cm, con ruedas y asas.',
    'It measures up to 55 × 40 × 25 cm, wheels and handles included.',
  ),
];
const CARRY_ON = createCarryOnBenefit(10);
const PREMIUM_CARRY_ON = createCarryOnBenefit(15);
const PERSONAL_ITEM: Benefit = [
  'personal',
  t('Un artículo personal', 'A personal item'),
  t('Debajo del asiento de enfrente.', 'Under the seat in front of you.'),
];
/**
 * Members see the benefits of their tier elsewhere, but they need this information to compare
 * fares.
 */
const FOR_A_PRICE = t(
  'Con costo adicional; sin costo desde el nivel Platino.',
  'Costs extra; free for Platinum members and up.',
);
/**
 * The app looks for this name: on trips from the USA to Mexico, it adds that the first change is
 * free.
 */
const CHANGES: Benefit = [
  'change',
  t('Cambios permitidos', 'Changes allowed'),
  t('Con un cargo, o sin cargo con Flex.', 'For a fee; no fee with Flex.'),
];
/**
 * Whether the first change is free depends on the origin of the trip, which this endpoint does not
 * know.
 */
const SOME_CHANGES: Benefit = [
  'change',
  t('Cambios permitidos', 'Changes allowed'),
  t('Antes de salir', 'Before you leave'),
];
const PLUS: Benefit = [
  'star',
  t('Asiento QV Plus', 'QV Plus seat'),
  t(
    'Más espacio para las piernas, al frente de la cabina.',
    'More legroom, at the front of the cabin.',
  ),
];
const PRIORITY: Benefit = [
  'priority',
  t('Abordaje prioritario', 'Priority boarding'),
  t('Abordas con los primeros grupos.', 'You board with the first groups.'),
];
const MEAL: Benefit = [
  'meal',
  t('Comida y bebidas incluidas', 'Meals'),
  t('Platillos y bebidas servidos en tu asiento.', 'Dishes and drinks served at your seat.'),
];
const BED: Benefit = [
  'star',
  t('Cama completamente plana', 'Fully flat bed'),
  t(
    'En vuelos largos, con pantalla grande y ropa de cama.',
    'On long flights, with a large screen and bedding.',
  ),
];
const FREE_SEAT: Benefit = [
  'seat',
  t('El asiento de en medio queda libre', 'The middle seat stays empty'),
  t('Tres asientos para dos personas.', 'Three seats for two people.'),
  t(
    'En los aviones más pequeños viajas al frente, con atención Altiva.',
    'On our smaller aircraft you sit at the front, with Altiva service.',
  ),
];
const NO_CHANGES = withDescription(
  CHANGES,
  t('No: la fecha y la ruta quedan fijas.', 'No: date and route are fixed.'),
);

const FAMILIES: Family[] = [
  {
    fareID: 'BASICA',
    fares: ['COACH_EC'],
    name: t('Básica', 'Basic'),
    changeRules: 'none',
    benefits: [PERSONAL_ITEM],
    missing: [
      withDescription(
        BAG,
        t(
          'No incluida; sin costo desde el nivel Oro. Agrégala cuando quieras.',
          'Not included; free for Gold members and up. Add one any time.',
        ),
      ),
      withDescription(
        SEAT,
        t(
          'Con costo; sin costo desde el nivel Oro. O te damos uno en el check-in.',
          'Costs extra; free for Gold members and up. Or you get one at check-in.',
        ),
      ),
      NO_CHANGES,
    ],
  },
  {
    fareID: 'CLASICA',
    fares: ['COACH_CL', 'COACH_CF'],
    name: t('Clásica', 'Classic'),
    changeRules: 'paid',
    benefits: [CARRY_ON, BAG, SEAT, CHANGES],
    missing: [withDescription(PLUS, FOR_A_PRICE)],
  },
  {
    fareID: 'DAZAVI',
    fares: ['COACH_QV', 'COACH_AF'],
    name: t('QV Plus', 'QV Plus'),
    changeRules: 'paid',
    benefits: [PLUS, CARRY_ON, BAG, PRIORITY, CHANGES],
    missing: [withDescription(MEAL, t('Solo en Altiva.', 'Only in Altiva.'))],
  },
  {
    fareID: 'ALTIVA',
    fares: ['FIRST_FL', 'FIRST_FF'],
    name: t('Altiva', 'Altiva'),
    changeRules: 'premium',
    benefits: [MEAL, TWO_BAGS, PRIORITY, PREMIUM_CARRY_ON, CHANGES],
    missing: [],
  },
  {
    fareID: 'ALTIVA_ONE',
    fares: ['FIRST_PO', 'FIRST_PF'],
    name: t('Altiva One', 'Altiva One'),
    changeRules: 'premium',
    benefits: [BED, MEAL, TWO_BAGS, PRIORITY, PREMIUM_CARRY_ON, CHANGES],
    missing: [],
  },
];

const getIconUrl = (origin: string, name: string) =>
  `${origin}/sites/default/files/icons/${name}.svg`;

const benefitItem = (
  benefit: Benefit,
  isAvailable: boolean,
  language: Language,
  origin: string,
) => {
  const [icon, name, description, more] = benefit;
  return {
    name: name[language],
    title: name[language],
    description: description[language],
    icon: getIconUrl(origin, icon),
    isAvailable: String(isAvailable),
    isMulticity: 'true',
    isBenefitpl: String(benefit === FREE_SEAT),
    isAltivaOne: String(benefit === BED),
    tooltip: more && {
      toolTipTitle: name[language],
      tooltipContent: more[language],
      tooltipImg: '',
    },
  };
};

interface ChangeRules extends Pick<Family, 'benefits' | 'missing'> {
  title: LocalizedText;
}

const CHANGES_AND_REFUNDS = t('Cambios y reembolso', 'Changes and refunds');
const REFUND = t('Reembolso', 'Refund');
const TAX_REFUND: Benefit = [
  'refund',
  REFUND,
  t('Solo de los impuestos que no usaste.', "Only of the taxes you haven't used."),
];

const CHANGE_RULES: Record<Family['changeRules'] | 'free', ChangeRules> = {
  none: { title: CHANGES_AND_REFUNDS, benefits: [], missing: [NO_CHANGES, TAX_REFUND] },
  paid: { title: CHANGES_AND_REFUNDS, benefits: [CHANGES], missing: [TAX_REFUND] },
  premium: {
    title: CHANGES_AND_REFUNDS,
    benefits: [CHANGES, ['refund', REFUND, t('Menos un cargo.', 'Less a fee.')]],
    missing: [],
  },
  free: {
    title: t('Flexibilidad total', 'Full flexibility'),
    missing: [],
    benefits: [
      [
        'change',
        t('Cambios ilimitados sin cargo', 'Unlimited changes without a fee'),
        t(
          'Las veces que quieras antes de salir. Solo pagas la diferencia de tarifa.',
          'As often as you like before you leave. You only pay the fare difference.',
        ),
      ],
      [
        'refund',
        t('Reembolso completo', 'Full refund'),
        t('A tu forma de pago original.', 'To your original form of payment.'),
      ],
    ],
  },
};

const applyMarketBenefits = (family: Family, market: string): Family => {
  if (!servesMeals(market)) return family;
  const hasMeal = !family.benefits.includes(MEAL);
  return {
    ...family,
    benefits: [...family.benefits, ...(hasMeal ? [MEAL] : [])],
    missing: family.missing.filter(([icon]) => icon !== MEAL[0]),
  };
};

export function fareBenefits(language: Language, { query, origin }: ApiRequest) {
  const market = query.get('market') ?? 'DOMESTIC';
  const toItems = ({ benefits, missing }: Pick<Family, 'benefits' | 'missing'>) => [
    ...benefits.map((benefit) => benefitItem(benefit, true, language, origin)),
    ...missing.map((benefit) => benefitItem(benefit, false, language, origin)),
  ];
  const rules = (kind: keyof typeof CHANGE_RULES) => ({
    title: CHANGE_RULES[kind].title[language],
    benefits: toItems(CHANGE_RULES[kind]),
  });
  return FAMILIES.map((family) => applyMarketBenefits(family, market)).map((family) => {
    const { fareID, name, benefits, changeRules } = family;
    const items = toItems(family);
    const icons = benefits.slice(0, 4).map(([icon]) => getIconUrl(origin, icon));
    const flexible = [...icons, getIconUrl(origin, 'refund')];
    const freeSeat = `${origin}/sites/default/files/model_m38_family_tax_benefit/2021-11/icon_LOPA_final_0.svg`;
    const light = {
      benefits: [benefitItem(FREE_SEAT, true, language, origin), ...items],
      icons: {
        iconsFlexible: [freeSeat, ...flexible.slice(1)],
        iconsNoFlexible: [freeSeat, ...icons.slice(1)],
      },
    };
    const mixed = { benefits: items, icons: { iconsFlexible: flexible, iconsNoFlexible: icons } };
    return {
      fareID,
      fareName: name[language],
      fareBenefits: items,
      iconsMobile: icons,
      iconsMobileFlexible: flexible,
      fareAltivaLight: light,
      fareAltivaMixta: mixed,
      isRecommended: String(fareID === 'CLASICA'),
      noFlexibilityRestrictions: rules(changeRules),
      flexibilityRestrictions: rules('free'),
      unlimitedFlexibilityRestrictions: rules('free'),
      ...(fareID === 'BASICA' && { jca: getIconUrl(origin, 'carryon') }),
    };
  });
}

const UPSELL_FARES: Partial<Record<FareType, FareType>> = {
  COACH_EC: 'COACH_CL',
  COACH_CL: 'COACH_CF',
  COACH_CF: 'COACH_AF',
  COACH_QV: 'COACH_AF',
  COACH_AF: 'FIRST_FF',
  FIRST_FL: 'FIRST_FF',
  FIRST_PO: 'FIRST_PF',
};

const getFareFamily = (fareType: FareType): Family =>
  FAMILIES.find(({ fares }) => fares.includes(fareType))!;

/**
 * Some tiers have these benefits with the cheaper fare, too. Their members should not pay more for
 * them.
 */
const TIER_NOTES = new Map([
  [
    BAG,
    t(
      'Documentada en el mostrador. Desde el nivel Oro, sin costo también con Básica.',
      'Checked at the counter. Free with Basic too for Gold members and up.',
    ),
  ],
  [
    SEAT,
    t(
      'Sin costo desde la compra. Desde el nivel Oro, también con Básica.',
      'Free when you book. For Gold members and up, with Basic too.',
    ),
  ],
  [
    PLUS,
    t(
      'Más espacio para las piernas. Desde el nivel Platino, sin costo también con Clásica.',
      'More legroom. Free with Classic too for Platinum members and up.',
    ),
  ],
  [
    PRIORITY,
    t(
      'Abordas con los primeros grupos. Desde el nivel Oro, también con Clásica.',
      'You board with the first groups. For Gold members and up, with Classic too.',
    ),
  ],
]);

function getAddedBenefits(selected: FareType, next: FareType, market: string): Benefit[] {
  const getBenefits = (fareType: FareType) =>
    applyMarketBenefits(getFareFamily(fareType), market).benefits;
  // The carry-on bag of the Basic fare is not listed among its benefits.
  const selectedBenefits = [...getBenefits(selected), ...(isBasic(selected) ? [CARRY_ON] : [])];
  return [
    ...(isFlexible(next) && !isFlexible(selected) ? CHANGE_RULES.free.benefits : []),
    ...getBenefits(next)
      .filter((benefit) => !selectedBenefits.includes(benefit))
      .map((benefit) => (benefit === CHANGES && market === 'TRANSBORDER' ? SOME_CHANGES : benefit))
      .map((benefit) => {
        const tierNote = TIER_NOTES.get(benefit);
        return tierNote ? withDescription(benefit, tierNote) : benefit;
      }),
  ];
}

interface Upsell {
  chosen: string;
  market: string;
  language: Language;
  origin: string;
}

export function upsellBenefits({ chosen, market, language, origin }: Upsell) {
  const next = isFareType(chosen) && UPSELL_FARES[chosen];
  if (!next) return [];
  const addedBenefits = getAddedBenefits(chosen, next, market);
  const missingBenefits = isBasic(chosen) ? getFareFamily(chosen).missing : addedBenefits;
  const toItems = (benefits: readonly Benefit[], isAvailable: boolean) =>
    benefits.map((benefit) => benefitItem(benefit, isAvailable, language, origin));
  const from = toItems(missingBenefits, false);
  const to = toItems(addedBenefits, true);
  const isSpanish = language === 'es';
  const fromTitle = isSpanish ? '¿Es la tarifa que buscas?' : 'Is this the fare you want?';
  const fromSubtitle = isSpanish ? 'Qué no incluye' : "What's not included";
  const getTitle = (fare: FareType, cabin = '') => {
    const name = getFareFamily(fare).name[language] + cabin + (isFlexible(fare) ? ' Flex' : '');
    return isSpanish ? `Por poco más, ${name} te da` : `For a little more, ${name} gives you`;
  };
  // On flights with the Altiva One cabin, its fare replaces that of Altiva.
  const altivaOneFare = next === 'FIRST_FF' ? 'FIRST_PF' : next;
  const imageUrl = getIconUrl(origin, 'star-white');
  return [
    {
      fareTitle: fromTitle,
      fareBenefitsFromTitle: fromTitle,
      fareBenefitsFromSubtitle: fromSubtitle,
      fareBenefitsFrom: from,
      fareBenefitsToTitle: getTitle(next),
      fareBenefitsTo: to,
      fareImageLumaroo: imageUrl,
      fareBenefitsPremiumLightTo: to,
      fareBenefitsPremiumLightTitleLumaroo: getTitle(next, ' Light'),
      fareBenefitsPremiumLightModalImageLumaroo: imageUrl,
      fareBenefitsAltivaLightFrom: {
        titleLumaroo: fromTitle,
        subtitleLumaroo: fromSubtitle,
        items: from,
      },
      fareBenefitsAltivaOneFrom: { titleLumaroo: fromTitle },
      fareBenefitsAltivaOneTo: {
        titleLumaroo: getTitle(altivaOneFare),
        benefitsAltivaOne: toItems(getAddedBenefits(chosen, altivaOneFare, market), true),
      },
    },
  ];
}

/** Offered for round trips. The app reads the second record. */
export function tripSummaries(language: Language, origin: string) {
  const isSpanish = language === 'es';
  const icon = (name: string) => ({ src: getIconUrl(origin, name) });
  const record = {
    headline: isSpanish ? 'Viaja con las fechas abiertas' : 'Travel with open dates',
    subtitle: isSpanish ? 'Más flexibilidad' : 'More flexibility',
    imageBenefit_1: icon('change'),
    beneficio_1: isSpanish
      ? 'Cambia de fecha las veces que quieras y paga solo la diferencia de tarifa'
      : 'Change your dates as often as you like and pay only the fare difference',
    imageBenefit_2: icon('refund'),
    beneficio_2: isSpanish ? 'Recupera tu dinero si cancelas' : 'Get your money back if you cancel',
    imageBenefitTripsummary: icon('clock'),
    beneficio_3: isSpanish ? 'Decide hasta la salida' : 'Decide until departure',
  };
  return { tripsummaries: [{ tripsummary: record }, { tripsummary: record }] };
}
