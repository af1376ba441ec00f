/*
 * Turns the extras of a paid booking into one purchase record for each product and traveler. For
 * each traveler, kits and their parts are first reduced to what was really sold, then quantities
 * are split into single pieces, and the standard bags are gathered into one group. Each group
 * becomes a record, named from fixed names, the offers' texts or the translations.
 */
import TranslateManager from '#/config/TranslateManager';
import { sumAmounts } from '#/models/base/money';
import {
  baggageTypeOptions,
  carryOnBaggageTypeArray,
  everyExtraBaggageMap,
} from '#/models/cart/ancillaryTypes';
import { device } from '#/platform/device';
import type { BookingState } from '#/reducers/bookingState';

import type { PurchasedAncillary } from './purchasedCart';
import { Tracking } from './Tracking';

type Offers = BookingState['ancillaries'];

const PRODUCT_NAMES: Readonly<Record<string, string | undefined>> = {
  CO2: 'QV ECOMIRA',
  KEN: 'KIT ZONDA NACIONAL',
  '0EE': 'QV ARTICULOS DE BUCEO',
  DPI: 'DISCOUNT PASS',
  DPM: 'DISCOUNT PASS MEXICO',
  '0DC': 'QV GOLF_BAG',
  '0DD': 'QV SKI_SNOWBOARD_BAG',
  '0EC': 'QV BICYCLE_BAG',
  '0ED': 'QV HUNTING_BAG',
  '0FR': 'QV BOOGIE_BOARD_BAG',
  '0GD': 'QV SURFBOARD_BAG',
  '0GI': 'QV WINDSURF_BAG',
  '0F2': 'QV MUSICAL_INSTRUMENT_BAG',
  '0KG': 'QV MUSICAL_INSTRUMENT_BAG',
  '0KO': 'QV HOCKEY_BAG',
  '0NS': 'QV SNOWBOARD_BAG',
  '0N8': 'QV WAKEBOARD_BAG',
};

/**
 * A fixed name wins over the carry-on name, and that over the description in capitals.
 */
const getProductName = (type: string, description: string): string =>
  PRODUCT_NAMES[type] ??
  (carryOnBaggageTypeArray.includes(type) ? 'CARRY ON' : description.toUpperCase());

const formatBagCount = (baggages: number): string =>
  `${baggages} ${TranslateManager.get('NATIVE_BAGGAGE_ALLOWANCE_BAG', { baggages })}`;

/**
 * Tries the headline of the offer first, then the translated kind of bag, then a count for extra
 * bags. If none fits, the type itself is the description.
 */
const getDescription = (type: string, offers: Offers): string => {
  const text = offers?.collection.map(({ cms }) => cms).find((cms) => cms?.type === type);
  if (text?.headline) return String(text.headline);
  const bagKind = baggageTypeOptions[type];
  if (bagKind) return TranslateManager.find(`TRANSACT_${bagKind}`) ?? type;
  const ordinal = everyExtraBaggageMap[type];
  return ordinal ? formatBagCount(ordinal) : type;
};

const isStandardBag = ({ type }: PurchasedAncillary['ancillary']): boolean =>
  baggageTypeOptions[type] === 'APP_STANDARD_BAG';

/** Items that were only offered have the quantity 0, and are removed. */
const splitByQuantity = (extra: PurchasedAncillary): PurchasedAncillary[] =>
  Array.from({ length: extra.quantity ?? 1 }, () => ({ ...extra }));

/**
 * Puts the standard bags into one group, at the place of the first, and each other piece into its
 * own. Two standard bags around a bicycle give two groups: the bags, then the bicycle.
 */
const groupStandardBags = (extras: readonly PurchasedAncillary[]): PurchasedAncillary[][] => {
  const pieces = extras.flatMap(splitByQuantity);
  const bags = pieces.filter(({ ancillary }) => isStandardBag(ancillary));
  return pieces.flatMap((piece) => {
    // Compares objects, not contents. This works because splitByQuantity copies each piece; if the
    // pieces of one extra were the same object, its group would appear once for each of them.
    if (!bags.includes(piece)) return [[piece]];
    return piece === bags[0] ? [bags] : [];
  });
};

/** A kit is sold as a whole, at its own price, or in parts. Only one of the two counts. */
const removeKitDuplicates = (extras: readonly PurchasedAncillary[]): PurchasedAncillary[] => {
  const kits = extras.flatMap(({ options }) => (options?.length ? [options] : []));
  // One part with the quantity 0, or without a quantity, makes the kit incomplete.
  const isComplete = (options: (typeof kits)[number]) => options.every(({ quantity }) => quantity);
  const included = kits
    .filter(isComplete)
    .flat()
    .map(({ ancillary }) => ancillary.type);
  // A complete kit stays and its parts go. An incomplete kit goes, and its chosen parts stay with
  // their own prices.
  return extras.filter(({ options, ancillary }) =>
    options?.length ? isComplete(options) : !included.includes(ancillary.type),
  );
};

interface PurchasedAncillaries {
  travelers: readonly { extras: readonly PurchasedAncillary[] }[];
  ancillaries: Offers;
  transactionId?: string;
}

/**
 * The grouping runs for each traveler separately, so the bags of two travelers are never joined in
 * one record.
 */
export const createAncilliaries = ({
  travelers,
  ancillaries,
  transactionId = '',
}: PurchasedAncillaries) =>
  travelers
    .flatMap(({ extras }) => groupStandardBags(removeKitDuplicates(extras)))
    .map((pieces) => {
      // The first piece gives the name, the last one the price and the document number, and the
      // revenue adds up all of them. Standard bags at 0, 50 and 70 give one record with the
      // quantity "1", the price "70" and the revenue "120".
      const { ancillary: first } = pieces[0]!;
      const { ancillary: last, emd } = pieces.at(-1)!;
      const description = isStandardBag(first)
        ? formatBagCount(pieces.length)
        : getDescription(first.type, ancillaries);
      return {
        quantity: '1',
        currencyCode: last.currency?.currencyCode,
        flujo: 'Booking',
        transactionId,
        platform: device.osName,
        totalRevenue: String(sumAmounts(pieces.map((piece) => piece.ancillary.currency?.total))),
        productName: getProductName(first.type, description),
        productPrice: String(last.currency?.total ?? 0),
        emd: emd || 'NA',
        event: Tracking.EVENTS.PRODUCT_PURCHASE,
      };
    });
