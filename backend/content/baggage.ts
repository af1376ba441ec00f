import { FARES, type FareType, isPremium } from '../sales/fares';
import { getCurrency, fromPesos, formatMoney } from '../sales/money';
import { extraBagCodes, PRODUCTS, SPECIAL_BAG_CODES } from '../sales/products';
import { type Language, type LocalizedText, t } from './language';
import { localizeUnits } from './units';

const SOLD: [fareType: FareType, name: LocalizedText][] = [
  ['COACH_EC', t('Básica', 'Basic')],
  ['COACH_CL', t('Clásica', 'Classic')],
  ['COACH_QV', t('QV Plus', 'QV Plus')],
  ['FIRST_FL', t('Altiva', 'Altiva')],
];

interface Locale {
  language: Language;
  store: string;
}

const formatProductPrice = (code: string, store: string): string => {
  const currency = getCurrency(store);
  return formatMoney(fromPesos(PRODUCTS[code]!.pesos, currency), currency).replace(' ', '\u00a0');
};

const cells = (...texts: string[]) => texts.map((text) => ({ text }));

const bags = ({ language, store }: Locale, isDomestic: boolean) =>
  SOLD.map(([fareType, name]) => {
    const { checkedBags } = FARES[fareType];
    const [cabin, checked] = isPremium(fareType) ? [15, 32] : [10, 25];
    return cells(
      name[language],
      localizeUnits(store, `${cabin} kg`),
      checkedBags > 0 ? localizeUnits(store, `${checkedBags} × ${checked} kg`) : '0',
      formatProductPrice(extraBagCodes(isDomestic)[checkedBags]!, store),
    );
  });

/** On international flights an infant has one free bag if the fare includes any. */
const infantBags = (isDomestic: boolean): LocalizedText =>
  isDomestic
    ? t('Carriola o silla de auto', 'Stroller or car seat')
    : t(
        'Carriola o silla de auto, y una maleta; sin maleta en Básica',
        'Stroller or car seat, and a bag; no bag with Basic',
      );

const options = (locale: Locale, isDomestic: boolean) => [
  {
    name: t('Adultos y niños', 'Adults and children')[locale.language],
    body: bags(locale, isDomestic),
  },
  {
    name: t('Bebés', 'Infants')[locale.language],
    body: [
      cells(
        t('Todas las tarifas', 'All fares')[locale.language],
        localizeUnits(locale.store, '5 kg'),
        infantBags(isDomestic)[locale.language],
        '-',
      ),
    ],
  },
];

const specialBags = ({ language, store }: Locale): string => {
  const list = SPECIAL_BAG_CODES.map(
    (code) => `- ${PRODUCTS[code]!.name[language]}: **${formatProductPrice(code, store)}**`,
  );
  const note = t(
    'Cada pieza pesa hasta 32 kg y se paga en cada trayecto. Agrégala al reservar en la app: después la pagas en el mostrador, donde cuesta 25\u00a0% más. Una guitarra puede ser tu equipaje de mano si cabe en el compartimento al abordar.',
    'Each piece may weigh up to 32 kg and is paid for each way. Add it when you book in the app: later you pay for it at the counter, where it costs 25% more. A guitar can be your carry-on if it fits in the overhead bin when you board.',
  );
  return `${localizeUnits(store, note[language])}\n\n${list.join('\n')}`;
};

const HEAVIER_BAGS = t(
  'No podemos documentar una maleta que pese más de lo que incluye tu tarifa: pasa lo que sobra a otra maleta.',
  "We can't check a bag that weighs more than your fare includes: move what is too much to another bag.",
);

const heavierCarryOn = ({ language, store }: Locale): string => {
  const note = t(
    'A tu equipaje de mano le puedes agregar 5 kg al hacer check-in, en vuelos dentro de México y, con la tarifa Básica, en los internacionales. Cada trayecto cuesta',
    'You can add 5 kg to your carry-on when you check in, on flights within Mexico and, with a Basic fare, on international flights. Each way costs',
  );
  return `${localizeUnits(store, note[language])} **${formatProductPrice('0MJ', store)}**.`;
};

export const BAGS_AT_CONNECTIONS = t(
  'Si llegas de otro país y sigues dentro de México o de Estados Unidos, recógelas en el primer aeropuerto, pasa con ellas por la aduana y entrégalas otra vez. En las demás conexiones, las recoges en tu destino.',
  'If you arrive from another country and continue within Mexico or the United States, pick them up at the first airport, take them through customs, and hand them in again. On all other connections, you pick them up at your destination.',
);

/** The shorter part comes first, because the app links to this page for it. */
export const baggage = (language: Language, store: string) => [
  {
    component: 'content-text-markdown',
    title: t('Equipaje especial', 'Special baggage')[language],
    text: specialBags({ language, store }),
  },
  {
    component: 'content-swappable-four-col-table',
    shortText: t('Vuelos', 'Flights')[language],
    head: JSON.stringify(
      language === 'es'
        ? cells('Tarifa', 'En cabina', 'Documentado', 'Maleta extra por trayecto, desde')
        : cells('Fare', 'In the cabin', 'Checked', 'Extra bag each way, from'),
    ),
    superOptions: JSON.stringify([
      {
        name: t('En México', 'Within Mexico')[language],
        options: options({ language, store }, true),
      },
      {
        name: t('Internacional', 'International')[language],
        options: options({ language, store }, false),
      },
    ]),
  },
  {
    component: 'content-text-markdown',
    title: t('Peso de tus maletas', 'Weight of your bags')[language],
    text: [HEAVIER_BAGS[language], heavierCarryOn({ language, store })].join('\n\n'),
  },
  {
    component: 'content-text-markdown',
    title: t('Tus maletas en una conexión', 'Your bags at a connection')[language],
    text: BAGS_AT_CONNECTIONS[language],
  },
];
