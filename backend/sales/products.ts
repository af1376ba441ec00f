import type { LocalizedText } from '../content/language';
import { type Currency, fromPesos, moneyRecord, type Price, priceWithTax } from './money';
import { toPounds } from '../content/units';

type Scope = 'leg' | 'segment' | 'passenger' | 'trip';

export interface Product {
  pesos: number;
  scope: Scope;
  name: LocalizedText;
  weight?: [kg: number, lb: number];
  groupCode: 'BG' | 'IN' | 'SA' | 'UP';
}

const createBag = (pesos: number, kg: number, es: string, en: string): Product => ({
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

/**
 * Codes of the second bag and those after it. The first bag has different codes on domestic and
 * international flights.
 */
const FURTHER_BAGS = ['0CD', '0CE', '0CF', '0CG', '0CH', '0CI', '0CJ', '0CK', '0EN'];
export const extraBagCodes = (isDomestic: boolean): string[] => [
  isDomestic ? '0IA' : '0CC',
  ...FURTHER_BAGS,
];
export const isFirstBag = (type: string): boolean => type === '0IA' || type === '0CC';
export const LIGHT_BAG_CODES = ['0LX', '0JH', '0LL', '02T', 'XB5', 'XB6', 'XB7'];

/**
 * Returns 1 for a traveler's first bag, 2 for the second, and so on. Returns 0 if the product is
 * not a bag.
 */
export const getBagNumber = (type: string): number =>
  1 +
  Math.max(
    ...[extraBagCodes(true), extraBagCodes(false), LIGHT_BAG_CODES].map((codes) =>
      codes.indexOf(type),
    ),
  );

/**
 * Replaces codes that are not sold on international flights: those of light bags and of the first
 * domestic bag.
 */
export const codeOnSale = (type: string, isDomestic: boolean): string =>
  isDomestic || getBagNumber(type) === 0 ? type : extraBagCodes(false)[getBagNumber(type) - 1]!;

const bagSeries = (codes: string[], firstPesos: number, step: number, kg: number) =>
  codes.map((code, index): [string, Product] => {
    const ordinal = ORDINALS[index]!;
    return [
      code,
      createBag(
        firstPesos + index * step,
        kg,
        `${ordinal.es} maleta de ${kg} kg`,
        `${ordinal.en} bag of ${kg} kg`,
      ),
    ];
  });

const createAncillary = (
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
export const isCheckedBag = (type: string): boolean =>
  getBagNumber(type) > 0 || SPECIAL_BAG_CODES.includes(type);

const ANCILLARIES = {
  PRI: createAncillary(180, 'segment', 'Abordaje prioritario', 'Priority boarding'),
  QVK: createAncillary(
    690,
    'trip',
    'Asistencia personal en el aeropuerto',
    'Personal airport assistance',
  ),
  DPM: createAncillary(260, 'trip', 'Pase de descuentos México', 'Mexico discount pass'),
  DPI: createAncillary(
    320,
    'trip',
    'Pase de descuentos internacional',
    'International discount pass',
  ),
  CO2: createAncillary(45, 'trip', 'Compensa tu huella de carbono', 'Offset your carbon footprint'),
  '029': createAncillary(450, 'leg', 'Pase del puente', 'Bridge pass'),
  SVI: createAncillary(380, 'passenger', 'Seguro de viaje', 'Travel insurance', 'IN'),
  QVS: createAncillary(220, 'passenger', 'Seguro básico', 'Basic insurance', 'IN'),
  SXC: createAncillary(160, 'passenger', 'Seguro de cancelación', 'Cancellation coverage', 'IN'),
  SXP: createAncillary(
    210,
    'passenger',
    'Seguro de cancelación plus',
    'Cancellation coverage plus',
    'IN',
  ),
  SDE: createAncillary(120, 'passenger', 'Seguro de equipaje', 'Baggage coverage', 'IN'),
  SEP: createAncillary(170, 'passenger', 'Seguro de equipaje plus', 'Baggage coverage plus', 'IN'),
  KEI: createAncillary(890, 'trip', 'Kit Zonda', 'Zonda kit'),
  KEN: createAncillary(690, 'trip', 'Kit Zonda', 'Zonda kit'),
};
export type AncillaryCode = keyof typeof ANCILLARIES;
export const ANCILLARY_CODES = Object.keys(ANCILLARIES) as AncillaryCode[];

export const PRODUCTS: Record<string, Product> = {
  ...Object.fromEntries([
    ...bagSeries(extraBagCodes(true), 550, 350, 25),
    ...bagSeries(extraBagCodes(false).slice(0, 1), 750, 0, 25),
    ...bagSeries(LIGHT_BAG_CODES, 420, 290, 15),
  ]),
  '0CZ': createBag(390, 10, 'Equipaje de mano adicional', 'Additional carry-on'),
  '0MJ': createBag(390, 5, 'Más peso en tu equipaje de mano', 'More weight for your carry-on'),
  '07X': createBag(390, 15, 'Equipaje de mano ampliado', 'Larger carry-on bag'),
  '0EC': createBag(1200, 32, 'Bicicleta', 'Bicycle'),
  '0DC': createBag(1100, 32, 'Equipo de golf', 'Golf clubs'),
  '0GD': createBag(1300, 32, 'Tabla de surf', 'Surfboard'),
  '0DD': createBag(1100, 32, 'Esquís o snowboard', 'Skis or snowboard'),
  '0EE': createBag(1000, 32, 'Equipo de buceo', 'Diving gear'),
  '0F2': createBag(1200, 32, 'Instrumento musical', 'Musical instrument'),
  ...ANCILLARIES,
};

export const BRIDGE_PASS = '029';

export const AIRPORT_ASSISTANCE = 'QVK';

export const kitCode = (isDomestic: boolean): string => (isDomestic ? 'KEN' : 'KEI');
export const getKitOptions = (isDomestic: boolean): string[] => [
  'QVS',
  AIRPORT_ASSISTANCE,
  isDomestic ? 'DPM' : 'DPI',
];

export const isWholeKit = (options: readonly string[], isDomestic: boolean): boolean =>
  getKitOptions(isDomestic).every((option) => options.includes(option));

/**
 * Returns all parts of the kit if the selected ones would cost at least as much as the complete
 * kit.
 */
export function completeKit(options: readonly string[], isDomestic: boolean): readonly string[] {
  const sum = options.reduce((total, type) => total + PRODUCTS[type]!.pesos, 0);
  return sum >= PRODUCTS[kitCode(isDomestic)]!.pesos ? getKitOptions(isDomestic) : options;
}

export function productPrice(type: string, currency: Currency): Price {
  const price = fromPesos(PRODUCTS[type]?.pesos ?? 0, currency);
  // The bridge leads out of the country, so no tax is due.
  return type === BRIDGE_PASS ? { base: price, taxes: {} } : priceWithTax(price);
}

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
