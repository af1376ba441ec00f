import { keyMirror } from '../base/keyMirror';

type NumberByCode = Readonly<Record<string, number | undefined>>;

/**
 * QVK is the concierge, DPI the discount pass, QVS and SVI are insurance, PRI is priority boarding.
 * The others are keys of the content service.
 */
export const ancillaryTypes = keyMirror('QVK', 'DPI', 'MSB', 'QVS', 'SVI', 'DAZAVI_UPGRADE', 'PRI');

export const cabinUpgradeAncillaryTypesArray: readonly string[] = ['UPG', 'U87'];

export const zondaKitTypes: readonly string[] = ['KEI', 'KEN'];

export const travelInsuranceAncillaryTypes: readonly string[] = ['QVS', 'SVI'];
export const travelInsuranceAncillaries = keyMirror('QVS', 'SXC', 'SXP', 'SDE', 'SEP', 'SVI');

// prettier-ignore
export const extraBaggageTypeArray: readonly string[] = [
  '0IA', '08K', '0CC', '0CD', '0CE', '0CF', '0CG', '0CH', '0CI', '0CJ', '0CK', '0EN',
];

// prettier-ignore
export const extraBagsLightTypeArray: readonly string[] = [
  '0LX', '0JH', '0LL', '02T', 'XB5', 'XB6', 'XB7',
];
export const extraBaggageLightArray = extraBagsLightTypeArray;

export const carryOnBaggageTypeArray: readonly string[] = ['0MJ', '0CZ', '07X'];

// prettier-ignore
export const specialBaggageTypeArray: readonly string[] = [
  '0D6', '0DC', '0DD', '0EC', '0ED', '0EE', '0FR', '0GD', '0GI', '0F2', '0KO', '0KG', '0NS', '0N8',
  '0HT',
];

export const baggageAdminFee: readonly string[] = ['0IA'];

// prettier-ignore
export const baggageTypesArray: readonly string[] = [
  '08K', '0CC', '0CD', '0CE', '0CF', '0CG', '0CH', '0CI',
  '0D6', '0DC', '0DD', '0EC', '0ED', '0EE', '0FR', '0GD', '0GI', '0F2', '0KO', '0KG', '0NS', '0N8',
  '0LX', '0JH', '0LL', '02T', 'XB5', 'XB6', 'XB7',
  '0IA',
];

// prettier-ignore
export const installmentFeeAncillaries: readonly string[] = [
  'M34', 'M35', 'M36', 'M37', 'M38', 'M39', 'M40', 'M41', 'MAX', 'MS1', 'MS2', 'MS3', 'MST',
];

export const zivAncillaryType = '029';

/**
 * Position of the extra bag that a code stands for: 1 is the first one. Contains only regular
 * weights.
 */
// prettier-ignore
export const extraBaggageMap: NumberByCode = {
  freeAncilliaries25: 1,
  '0IA': 1, '08K': 1, '0CC': 1, '0CD': 2, '0CE': 3, '0CF': 4, '0CG': 5, '0CH': 6, '0CI': 7,
  '0CJ': 8, '0CK': 9, '0EN': 10,
};

/** Like `extraBaggageMap`, with light bags. */
// prettier-ignore
export const everyExtraBaggageMap: NumberByCode = {
  '08K': 1, '0CC': 1, '0CD': 2, '0CE': 3, '0CF': 4, '0CG': 5, '0CH': 6, '0CI': 7, '0CJ': 8,
  '0CK': 9, '0EN': 10,
  '0LX': 1, '0JH': 2, '0LL': 3, '02T': 4, XB5: 5, XB6: 6, XB7: 7,
  '0IA': 1,
};
export const everyExtraBaggageMapALL = everyExtraBaggageMap;

// prettier-ignore
export const baggageWeightConversionMap: Readonly<Record<string, string | undefined>> = {
  '0LX': '0IA', '0JH': '0CD', '0LL': '0CE', '02T': '0CF', XB5: '0CG', XB6: '0CH', XB7: '0CI',
  '0IA': '0LX', '0CD': '0JH', '0CE': '0LL', '0CF': '02T', '0CG': 'XB5', '0CH': 'XB6', '0CI': 'XB7',
};

/**
 * Display order of the cart lines. Keys that are no product codes stand for the free allowance:
 * they contain the weight per bag.
 */
// prettier-ignore
export const extraBaggageMapByWeight: NumberByCode = {
  QVS: -4, QVK: -3, DPI: -2, SVI: -1,
  freeCarryOn: 0,
  freeAncilliaries20: 1,
  '0LX': 1, '0JH': 2, '0LL': 3, '02T': 4, XB5: 5, XB6: 6, XB7: 7,
  freeAncilliaries23: 8,
  freeAncilliaries25: 9, '0IA': 9, '08K': 9, '0CC': 9,
  '0CD': 10, '0CE': 11, '0CF': 12, '0CG': 13, '0CH': 14, '0CI': 15, '0CJ': 16, '0CK': 17, '0EN': 18,
  freeAncilliaries32: 19,
  '0D6': 19, '0DC': 19, '0DD': 19, '0EC': 19, '0ED': 19, '0EE': 19, '0FR': 19, '0GD': 19, '0GI': 19,
  '0F2': 19, '0KO': 19, '0KG': 19, '0NS': 19, '0N8': 19,
};

/** Names of the bag types: text keys without their prefix "TRANSACT_". */
export const baggageTypeOptions: Readonly<Record<string, string | undefined>> = {
  '0IA': 'APP_STANDARD_BAG',
  '08K': 'APP_STANDARD_BAG',
  '0CC': 'APP_STANDARD_BAG',
  '0CD': 'APP_STANDARD_BAG',
  '0CE': 'APP_STANDARD_BAG',
  '0CF': 'APP_STANDARD_BAG',
  '0CG': 'APP_STANDARD_BAG',
  '0CH': 'APP_STANDARD_BAG',
  '0CI': 'APP_STANDARD_BAG',
  '0D6': 'APP_FISHING_BAG',
  '0DC': 'APP_GOLF_BAG',
  '0DD': 'APP_SKI_SNOWBOARD_BAG',
  '0EC': 'APP_BICYCLE_BAG',
  '0ED': 'APP_HUNTING_BAG',
  '0EE': 'APP_SCUBA_BAG',
  '0FR': 'APP_BOOGIE_BOARD_BAG',
  '0GD': 'APP_SURFBOARD_BAG',
  '0GI': 'APP_WINDSURF_BAG',
  '0F2': 'APP_MUSICAL_INSTRUMENT_BAG',
  '0KG': 'APP_MUSICAL_INSTRUMENT_BAG',
  '0KO': 'APP_HOCKEY_BAG',
  '0NS': 'APP_SNOWBOARD_BAG',
  '0N8': 'APP_WAKEBOARD_BAG',
};

export const ANCILLARY_CATEGORY = {
  SEAT: 'Seat',
  MISC: 'Miscellaneous',
  BAG: 'Baggage',
} as const;

/** The first extra bag has a different code on international and on domestic flights. */
export const getInternationalExtraBaggageTypeArray = (): string[] => extraBaggageTypeArray.slice(1);
export const getDomesticExtraBaggageTypeArray = (): string[] =>
  extraBaggageTypeArray.filter((_, index) => index !== 1);
