import { getBagName } from '#/models/cart/getBagName';
import { translatePlural } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import {
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getProductWeights,
  HEAVIER_CARRY_ON_TYPE,
  type Weight,
  formatCarryOnWeightIncrease,
  formatWeights,
} from '#/models/base/bagWeights';
import { sumAmounts } from '#/models/base/money';
import type { BaggageAllowance } from '#/models/booking/baggageAllowance';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import {
  type BookingAncillaryOffer,
  findBagOffer,
  isZondaKit,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { formatSegmentRoute } from '#/models/booking/bridgePasses';
import { getAncillaryPrice } from '#/models/booking/ancillaryPrices';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { isSelected, getAncillaryType } from '#/models/booking/ancillarySelection';
import {
  carryOnBaggageTypeArray,
  extraBaggageMapByWeight,
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
  zivAncillaryType,
} from '#/models/cart/ancillaryTypes';

export interface ExtraLine {
  name: string;
  detail?: string;
  price?: number;
}

interface LegExtraLines {
  legCode: string;
  lines: ExtraLine[];
}

interface TravelerExtraLines {
  tripLines: ExtraLine[];
  linesByLeg: LegExtraLines[];
  /** Items that the fare includes do not count. */
  hasPurchases: boolean;
}

export type ExtraNames = Readonly<Record<string, string | null | undefined>>;

interface ExtraLinesOptions {
  offers: readonly BookingAncillaryOffer[];
  storefront: string;
  cart?: BookingShoppingCartUIModel;
  names?: ExtraNames;
  /** A receipt groups bags of the same weight. */
  isReceipt?: boolean;
}

const CASH_FEE_TYPE = 'PRO';
/** An internal item of the airline. Receipts do not list it. */
const INTERNAL_TYPE = 'XBA';

const isBag = (type: string): boolean =>
  extraBaggageTypeArray.includes(type) || extraBagsLightTypeArray.includes(type);

const getExtraName = (type: string, { names }: ExtraLinesOptions): string => {
  const headline = names?.[type];
  if (headline) return headline;
  const { get } = TranslateManager;
  if (specialBaggageTypeArray.includes(type)) return getBagName(type) ?? type;
  if (carryOnBaggageTypeArray.includes(type)) {
    return `1 ${get('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_CARRY_ON')}`;
  }
  if (isBag(type)) return `1 ${get('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_REGULAR')}`;
  return type === CASH_FEE_TYPE ? get('NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION') : type;
};

const findWeights = (
  { ancillary }: TravelerAncillaryUIModel,
  offers: ExtraLinesOptions['offers'],
): Weight[] => {
  const bags = findBagOffer(offers);
  const offeredBags = [bags?.specialBags, bags?.carryOn, bags?.extraBagsLight, bags?.extraBags];
  const products = offeredBags.flatMap((products) => Object.values(products?.collection ?? {}));
  const bag = products.find((product) => product?.type === ancillary?.type);
  const purchasedProduct = ancillary instanceof AncillaryUIModel ? ancillary : null;
  return getProductWeights(bag ?? purchasedProduct);
};

const getExtraDetail = (extra: TravelerAncillaryUIModel, context: ExtraLinesOptions): string => {
  if (getAncillaryType(extra) === HEAVIER_CARRY_ON_TYPE)
    return formatCarryOnWeightIncrease(context.storefront);
  return extra.segmentCode
    ? formatSegmentRoute(extra.segmentCode, context.cart)
    : formatWeights(findWeights(extra, context.offers), context.storefront);
};

const toExtraLine = (
  extra: TravelerAncillaryUIModel,
  traveler: BookingTravelerUIModel,
  context: ExtraLinesOptions,
): ExtraLine => ({
  name: getExtraName(getAncillaryType(extra) ?? '', context),
  detail: getExtraDetail(extra, context),
  price: getAncillaryPrice(extra, traveler),
});

interface RankedLine {
  /** In kilograms. Lines without a weight come first. */
  weight: number;
  rank: number;
  line: ExtraLine;
}

const getRank = (type: string): number => extraBaggageMapByWeight[type] || -1;

const getPurchasedLines = (
  extras: readonly TravelerAncillaryUIModel[],
  traveler: BookingTravelerUIModel,
  context: ExtraLinesOptions,
): RankedLine[] => {
  const lines = new Map<unknown, RankedLine & { count: number }>();
  for (const extra of extras) {
    const type = getAncillaryType(extra) ?? '';
    const weight = findWeight(findWeights(extra, context.offers), 'kg') ?? -1;
    const line = toExtraLine(extra, traveler, context);
    const isGrouped = context.isReceipt && isBag(type);
    const key = isGrouped ? weight : extra;
    const { count = 0, line: previousLine } = lines.get(key) ?? {};
    if (isGrouped) {
      line.name = translatePlural('NATIVE_BOOKING_CART_BAGGAGE', count + 1);
      line.price = sumAmounts([previousLine?.price, line.price]);
    }
    lines.set(key, { weight, rank: getRank(type), line, count: count + 1 });
  }
  return [...lines.values()];
};

/** A complete kit replaces its parts. Of an incomplete kit, only the parts are listed. */
const getTripExtras = (extras: readonly TravelerAncillaryUIModel[]) => {
  const kits = extras.filter((extra) => isZondaKit(getAncillaryType(extra)));
  const isComplete = kits.some(({ options }) => !options?.some(({ quantity }) => quantity === 0));
  const parts = kits.flatMap(
    ({ options }) => options?.map(({ ancillary }) => ancillary.type) ?? [],
  );
  return extras.filter((extra) => {
    if (!isSelected(extra)) return false;
    const type = getAncillaryType(extra);
    return isZondaKit(type) ? isComplete : !(isComplete && parts.includes(type));
  });
};

const getIncludedBagLines = (allowance: BaggageAllowance, storefront: string): RankedLine[] => {
  const { checked = 0, ckeckedLight = 0, checkedWeightCollection } = allowance;
  const weights = getCheckedWeights(allowance);
  const isHeavy = checkedWeightCollection?.[0]?.checkedMaxWeight === 32;
  const bagTypes = [
    { quantity: checked, type: isHeavy ? 'freeAncilliaries32' : 'freeAncilliaries25' },
    { quantity: ckeckedLight, type: 'freeAncilliaries20' },
  ];
  return bagTypes
    .filter(({ quantity }) => quantity > 0)
    .map(({ quantity, type }) => ({
      weight: findWeight(weights, 'kg') ?? -1,
      rank: getRank(type),
      line: {
        name: translatePlural('NATIVE_BOOKING_CART_BAGGAGE', quantity),
        detail: formatWeights(weights, storefront),
      },
    }));
};

const toCarryOnLine = (allowance: BaggageAllowance, storefront: string): ExtraLine => ({
  name: translatePlural('NATIVE_BOOKING_CART_CARRY_ON', allowance.carryOn ?? 0),
  detail: formatWeights(getCarryOnWeights(allowance), storefront),
});

/** A bridge pass that the fare includes is shown with the flights. */
const isIncludedPass = (extra: TravelerAncillaryUIModel, traveler: BookingTravelerUIModel) =>
  getAncillaryType(extra) === zivAncillaryType && !getAncillaryPrice(extra, traveler);

export const getExtraLines = (
  traveler: BookingTravelerUIModel,
  context: ExtraLinesOptions,
): TravelerExtraLines => {
  const extras = traveler.ancillaries.collection
    .toArray()
    .filter(
      (extra) =>
        isSelected(extra) &&
        !isIncludedPass(extra, traveler) &&
        !(context.isReceipt && getAncillaryType(extra) === INTERNAL_TYPE),
    );
  const isInfant = traveler.paxType === 'INFANT';
  const legs = traveler.freeBaggageAllowancePerLegsArray ?? [];
  const linesByLeg = legs.map(({ legCode, freeBaggageAllowance }) => {
    const purchased = extras.filter((extra) => extra.legCode === legCode);
    const included = freeBaggageAllowance ?? {};
    const hasHeavierCarryOn = purchased.some(
      (extra) => getAncillaryType(extra) === HEAVIER_CARRY_ON_TYPE,
    );
    const ranked = [
      ...getIncludedBagLines(included, context.storefront),
      ...getPurchasedLines(purchased, traveler, context),
    ].sort((a, b) => a.weight - b.weight || a.rank - b.rank);
    return {
      legCode: legCode ?? '',
      lines: [
        ...(included.carryOn && !isInfant && !hasHeavierCarryOn
          ? [toCarryOnLine(included, context.storefront)]
          : []),
        ...ranked.map(({ line }) => line),
      ],
    };
  });
  const tripLines = getTripExtras(extras.filter(({ legCode }) => !legCode)).map((extra) =>
    toExtraLine(extra, traveler, context),
  );
  const hasPurchases = tripLines.length > 0 || extras.some(({ legCode }) => legCode);
  return { tripLines, linesByLeg, hasPurchases };
};
