import type { LocalizedText } from '../content/language';
import { type Currency, fromPesos, moneyRecord, type Price, priceWithTax } from './money';
import { toPounds } from '../content/units';

/** What one unit of an extra is good for. */
type Scope = 'leg' | 'segment' | 'passenger' | 'trip';

export interface Product {
  pesos: number;
  scope: Scope;
  name: LocalizedText;
  /** Bags: what one may weigh, in kilograms and pounds. */
  weight?: [kg: number, lb: number];
  groupCode: 'BG' | 'IN' | 'SA' | 'UP';
}

const bag = (pesos: number, kg: number, es: string, en: string): Product => ({
  pesos,
  scope: 'leg',
  name: { es, en },
  weight: [kg, toPounds(kg)],
  groupCode: 'BG',
});

const ORDINALS: LocalizedText[] = [
  { es: 'Primera', en: 'First' },
  { es: 'Segunda', en: 'Second' },
  { es: 'Tercera', en: 'Third' },
  { es: 'Cuarta', en: 'Fourth' },
  { es: 'Quinta', en: 'Fifth' },
  { es: 'Sexta', en: 'Sixth' },
  { es: 'Séptima', en: 'Seventh' },
  { es: 'Octava', en: 'Eighth' },
  { es: 'Novena', en: 'Ninth' },
  { es: 'Décima', en: 'Tenth' },
];

/** The first bag has a code of its own at home and abroad; all others share one list. */
const FURTHER_BAGS = ['0CD', '0CE', '0CF', '0CG', '0CH', '0CI', '0CJ', '0CK', '0EN'];
export const extraBagCodes = (isDomestic: boolean): string[] => [
  isDomestic ? '0IA' : '0CC',
  ...FURTHER_BAGS,
];
/** The bag that people of a company take free of charge. */
export const isFirstBag = (type: string): boolean => type === '0IA' || type === '0CC';
export const LIGHT_BAG_CODES = ['0LX', '0JH', '0LL', '02T', 'XB5', 'XB6', 'XB7'];

/** Which bag of its traveller a product is, from 1; 0 when it is none. */
export const getBagNumber = (type: string): number =>
  1 +
  Math.max(
    ...[extraBagCodes(true), extraBagCodes(false), LIGHT_BAG_CODES].map((codes) =>
      codes.indexOf(type),
    ),
  );

/** Abroad no lighter bags are sold, and the first one has a price of its own. */
export const codeOnSale = (type: string, isDomestic: boolean): string =>
  isDomestic || getBagNumber(type) === 0 ? type : extraBagCodes(false)[getBagNumber(type) - 1]!;

const bagSeries = (codes: string[], firstPesos: number, step: number, kg: number) =>
  codes.map((code, index): [string, Product] => {
    const ordinal = ORDINALS[index]!;
    return [
      code,
      bag(
        firstPesos + index * step,
        kg,
        `${ordinal.es} maleta de ${kg} kg`,
        `${ordinal.en} bag of ${kg} kg`,
      ),
    ];
  });

const other = (
  pesos: number,
  scope: Scope,
  es: string,
  en: string,
  groupCode: Product['groupCode'] = 'SA',
): Product => ({
  pesos,
  scope,
  name: { es, en },
  groupCode,
});

export const SPECIAL_BAG_CODES = ['0EC', '0DC', '0GD', '0DD', '0EE', '0F2'];
/** What goes to the counter, and not into the cabin. */
export const isCheckedBag = (type: string): boolean =>
  getBagNumber(type) > 0 || SPECIAL_BAG_CODES.includes(type);

/** What has a card of its own among the extras, in the order in which it is offered. */
const ANCILLARIES = {
  PRI: other(180, 'segment', 'Abordaje prioritario', 'Priority boarding'),
  QVK: other(690, 'trip', 'Asistencia personal en el aeropuerto', 'Personal airport assistance'),
  DPM: other(260, 'trip', 'Pase de descuentos México', 'Mexico discount pass'),
  DPI: other(320, 'trip', 'Pase de descuentos internacional', 'International discount pass'),
  CO2: other(45, 'trip', 'Compensa tu huella de carbono', 'Offset your carbon footprint'),
  '029': other(450, 'leg', 'Pase del puente', 'Bridge pass'),
  SVI: other(380, 'passenger', 'Seguro de viaje', 'Travel insurance', 'IN'),
  QVS: other(220, 'passenger', 'Seguro básico', 'Basic insurance', 'IN'),
  SXC: other(160, 'passenger', 'Seguro de cancelación', 'Cancellation coverage', 'IN'),
  SXP: other(210, 'passenger', 'Seguro de cancelación plus', 'Cancellation coverage plus', 'IN'),
  SDE: other(120, 'passenger', 'Seguro de equipaje', 'Baggage coverage', 'IN'),
  SEP: other(170, 'passenger', 'Seguro de equipaje plus', 'Baggage coverage plus', 'IN'),
  KEI: other(890, 'trip', 'Kit Zonda', 'Zonda kit'),
  KEN: other(690, 'trip', 'Kit Zonda', 'Zonda kit'),
};
export type AncillaryCode = keyof typeof ANCILLARIES;
export const ANCILLARY_CODES = Object.keys(ANCILLARIES) as AncillaryCode[];

/** Everything that is sold beside a seat, by product code. */
export const PRODUCTS: Record<string, Product> = {
  ...Object.fromEntries([
    ...bagSeries(extraBagCodes(true), 550, 350, 25),
    ...bagSeries(extraBagCodes(false).slice(0, 1), 750, 0, 25),
    ...bagSeries(LIGHT_BAG_CODES, 420, 290, 15),
  ]),
  '0CZ': bag(390, 10, 'Equipaje de mano adicional', 'Additional carry-on'),
  '0MJ': bag(390, 5, 'Más peso en tu equipaje de mano', 'More weight for your carry-on'),
  '07X': bag(390, 15, 'Equipaje de mano ampliado', 'Larger carry-on bag'),
  '0EC': bag(1200, 32, 'Bicicleta', 'Bicycle'),
  '0DC': bag(1100, 32, 'Equipo de golf', 'Golf clubs'),
  '0GD': bag(1300, 32, 'Tabla de surf', 'Surfboard'),
  '0DD': bag(1100, 32, 'Esquís o snowboard', 'Skis or snowboard'),
  '0EE': bag(1000, 32, 'Equipo de buceo', 'Diving gear'),
  '0F2': bag(1200, 32, 'Instrumento musical', 'Musical instrument'),
  ...ANCILLARIES,
};

export const BRIDGE_PASS = '029';

/** Somebody who comes along from the counter to the gate. */
export const AIRPORT_ASSISTANCE = 'QVK';

/** The Zonda kit: bought whole it costs less than its parts. */
export const kitCode = (isDomestic: boolean): string => (isDomestic ? 'KEN' : 'KEI');
export const KIT_OPTIONS = ['QVS', AIRPORT_ASSISTANCE, 'DPI'];

export const isWholeKit = (options: readonly string[]): boolean =>
  KIT_OPTIONS.every((option) => options.includes(option));

/** The parts that somebody gets who wants these: all, once they would cost as much as the whole kit. */
export function completeKit(options: readonly string[], isDomestic: boolean): readonly string[] {
  const sum = options.reduce((total, type) => total + PRODUCTS[type]!.pesos, 0);
  return sum >= PRODUCTS[kitCode(isDomestic)]!.pesos ? KIT_OPTIONS : options;
}

export function productPrice(type: string, currency: Currency): Price {
  const price = fromPesos(PRODUCTS[type]?.pesos ?? 0, currency);
  // The bridge leads out of the country, where no tax is due.
  return type === BRIDGE_PASS ? { base: price, taxes: {} } : priceWithTax(price);
}

/** How heavy a bag may be, as an extra tells it. */
export const bagWeights = (kg: number, lb = toPounds(kg)) =>
  [kg, lb].map((weight, index) => ({
    baggageFreeWeight: weight,
    baggageMaxWeight: weight,
    baggageWeightUnit: index === 0 ? 'kg' : 'lb',
  }));

export interface ProductScope {
  currency: Currency;
  legCodes: string[];
  segmentCodes: string[];
  passengerIds: string[];
}

/** The product as an offer and as a traveller's extra carry it. */
export function productRecord(type: string, scope: ProductScope, extraFields: object = {}) {
  const product = PRODUCTS[type]!;
  const currency = moneyRecord(productPrice(type, scope.currency), scope.currency);
  return {
    _meta: { class: 'Ancillary' },
    type,
    groupCode: product.groupCode,
    commercialName: product.name.en.toUpperCase(),
    currency,
    points: currency.totalLQPoints,
    currencyPerLegArray:
      product.scope === 'leg' ? scope.legCodes.map((legCode) => ({ legCode, currency })) : null,
    currencyPerSegmentArray:
      product.scope === 'segment'
        ? scope.segmentCodes.map((segmentCode) => ({ segmentCode, currency }))
        : null,
    currencyPerPassengerArray:
      product.scope === 'passenger'
        ? scope.passengerIds.map((passengerId) => ({ passengerId, currency }))
        : null,
    baggageWeightCollection: product.weight ? bagWeights(...product.weight) : null,
    redeemed: false,
    redeemedLQ: false,
    isChubbPrice: type === 'SVI',
    segmentCodeAux: null,
    ...extraFields,
  };
}
