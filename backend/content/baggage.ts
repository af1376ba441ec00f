import { FARES, type FareType, isPremium } from '../sales/fares';
import { extraBagCodes, PRODUCTS, SPECIAL_BAG_CODES } from '../sales/products';
import type { Language, Texts } from './language';

const t = (es: string, en: string): Texts => ({ es, en });

const SOLD: [fareType: FareType, name: Texts][] = [
  ['COACH_EC', t('Básica', 'Basic')],
  ['COACH_CL', t('Clásica', 'Classic')],
  ['COACH_QV', t('QV Plus', 'QV Plus')],
  ['FIRST_FL', t('Altiva', 'Altiva')],
];

const priceOf = (code: string): string =>
  `$${PRODUCTS[code]!.pesos.toLocaleString('en-US')}\u00a0MXN`;

const cells = (...texts: string[]) => texts.map((text) => ({ text }));

/** What each fare includes, and what the first bag beyond it costs. */
const bags = (language: Language, isDomestic: boolean) =>
  SOLD.map(([fareType, name]) => {
    const { checkedBags } = FARES[fareType];
    const [cabin, checked] = isPremium(fareType) ? [15, 32] : [10, 25];
    return cells(
      name[language],
      `${cabin} kg`,
      checkedBags > 0 ? `${checkedBags} × ${checked} kg` : '0',
      priceOf(extraBagCodes(isDomestic)[checkedBags]!),
    );
  });

const options = (language: Language, isDomestic: boolean) => [
  {
    name: t('Adultos y niños', 'Adults and children')[language],
    body: bags(language, isDomestic),
  },
  {
    name: t('Bebés', 'Infants')[language],
    body: [
      cells(
        t('Todas las tarifas', 'All fares')[language],
        '5 kg',
        t('Carriola', 'Pushchair')[language],
        '-',
      ),
    ],
  },
];

const specialBags = (language: Language): string => {
  const list = SPECIAL_BAG_CODES.map(
    (code) => `- ${PRODUCTS[code]!.name[language]}: **${priceOf(code)}**`,
  );
  const note = t(
    'Cada pieza pesa hasta 32 kg. Llévala al mostrador: ahí la pagas.',
    'Each piece may weigh up to 32 kg. Bring it to the counter, where you pay for it.',
  );
  return `${note[language]}\n\n${list.join('\n')}`;
};

/** The shorter part stands first: the app leads people here for it. */
export const baggage = (language: Language) => [
  {
    component: 'content-text-markdown',
    title: t('Equipaje especial', 'Special baggage')[language],
    text: specialBags(language),
  },
  {
    component: 'content-swappable-four-col-table',
    shortText: t('Tu vuelo', 'Your flight')[language],
    head: JSON.stringify(
      language === 'es'
        ? cells('Tarifa', 'En cabina', 'Documentado', 'Maleta extra')
        : cells('Fare', 'In the cabin', 'Checked', 'Extra bag'),
    ),
    superOptions: JSON.stringify([
      { name: t('En México', 'Within Mexico')[language], options: options(language, true) },
      { name: t('Internacional', 'International')[language], options: options(language, false) },
    ]),
  },
];
