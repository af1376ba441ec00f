import { nameBag } from '#/components/purchase/nameBag';
import { countText } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import {
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getSoldWeights,
  HEAVIER_CARRY_ON,
  type Weight,
  writeMoreCarryOn,
  writeWeights,
} from '#/models/base/bagWeights';
import { sumAmounts } from '#/models/base/money';
import type { BaggageAllowance } from '#/models/booking/baggageAllowance';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import {
  type BaggageAncillaryOfferUIModel,
  type BookingAncillaryOffer,
  isZondaKit,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { showFlight } from '#/models/booking/bridgePasses';
import { priceOfHeld } from '#/models/booking/extraPrices';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { isHeld, typeOf } from '#/models/booking/travelerExtras';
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
  /** How heavy it is, or for which flight. */
  detail?: string;
  /** Nothing for what the fare includes. */
  price?: number;
}

interface ExtrasOfLeg {
  legCode: string;
  lines: ExtraLine[];
}

interface ExtrasOfTraveler {
  ofTrip: ExtraLine[];
  ofLegs: ExtrasOfLeg[];
  /** What the fare includes does not count. */
  hasBought: boolean;
}

/** The content service's names, by product code. */
export type ExtraNames = Readonly<Record<string, string | null | undefined>>;

interface Context {
  offers: readonly BookingAncillaryOffer[];
  storefront: string;
  cart?: BookingShoppingCartUIModel;
  names?: ExtraNames;
  /** Bags of one weight share a line. */
  joinsBags?: boolean;
}

const isBag = (type: string): boolean =>
  extraBaggageTypeArray.includes(type) || extraBagsLightTypeArray.includes(type);

const findBagOffer = (offers: Context['offers']): BaggageAncillaryOfferUIModel | undefined =>
  offers.find(
    (offer): offer is BaggageAncillaryOfferUIModel =>
      'extraBagsLight' in offer && Boolean(offer.extraBagsLight && offer.extraWeight),
  );

const nameExtra = (type: string, { names }: Context): string => {
  const headline = names?.[type];
  if (headline) return headline;
  const { get } = TranslateManager;
  if (specialBaggageTypeArray.includes(type)) return nameBag(type) ?? type;
  if (carryOnBaggageTypeArray.includes(type)) {
    return `1 ${get('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_CARRY_ON')}`;
  }
  return isBag(type) ? `1 ${get('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_REGULAR')}` : type;
};

/** How heavy a bought bag may be, as the airline offers it. */
const findWeights = (
  { ancillary }: TravelerAncillaryUIModel,
  offers: Context['offers'],
): Weight[] => {
  const bags = findBagOffer(offers);
  const sold = [bags?.specialBags, bags?.carryOn, bags?.extraBagsLight, bags?.extraBags];
  const products = sold.flatMap((products) => Object.values(products?.collection ?? {}));
  const bag = products.find((product) => product?.type === ancillary?.type);
  const own = ancillary instanceof AncillaryUIModel ? ancillary : null;
  return getSoldWeights(bag ?? own);
};

const describeExtra = (extra: TravelerAncillaryUIModel, context: Context): string => {
  if (typeOf(extra) === HEAVIER_CARRY_ON) return writeMoreCarryOn(context.storefront);
  return extra.segmentCode
    ? showFlight(extra.segmentCode, context.cart)
    : writeWeights(findWeights(extra, context.offers), context.storefront);
};

const writeExtra = (
  extra: TravelerAncillaryUIModel,
  traveler: BookingTravelerUIModel,
  context: Context,
): ExtraLine => ({
  name: nameExtra(typeOf(extra) ?? '', context),
  detail: describeExtra(extra, context),
  price: priceOfHeld(extra, traveler),
});

interface Ranked {
  /** In kilograms; things without a weight come first. */
  weight: number;
  rank: number;
  line: ExtraLine;
}

const rankOf = (type: string): number => extraBaggageMapByWeight[type] || -1;

const writeBought = (
  extras: readonly TravelerAncillaryUIModel[],
  traveler: BookingTravelerUIModel,
  context: Context,
): Ranked[] => {
  const lines = new Map<unknown, Ranked & { count: number }>();
  for (const extra of extras) {
    const type = typeOf(extra) ?? '';
    const weight = findWeight(findWeights(extra, context.offers), 'kg') ?? -1;
    const line = writeExtra(extra, traveler, context);
    const isJoined = context.joinsBags && isBag(type);
    const key = isJoined ? weight : extra;
    const { count = 0, line: former } = lines.get(key) ?? {};
    if (isJoined) {
      line.name = countText('NATIVE_BOOKING_CART_BAGGAGE', count + 1);
      line.price = sumAmounts([former?.price, line.price]);
    }
    lines.set(key, { weight, rank: rankOf(type), line, count: count + 1 });
  }
  return [...lines.values()];
};

/** A complete kit stands for its parts; of an incomplete one the parts stand alone. */
const getExtrasOfTrip = (extras: readonly TravelerAncillaryUIModel[]) => {
  const kits = extras.filter((extra) => isZondaKit(typeOf(extra)));
  const isComplete = kits.some(({ options }) => !options?.some(({ quantity }) => quantity === 0));
  const parts = kits.flatMap(
    ({ options }) => options?.map(({ ancillary }) => ancillary.type) ?? [],
  );
  return extras.filter((extra) => {
    if (!isHeld(extra)) return false;
    const type = typeOf(extra);
    return isZondaKit(type) ? isComplete : !(isComplete && parts.includes(type));
  });
};

const rankIncluded = (allowance: BaggageAllowance, storefront: string): Ranked[] => {
  const { checked = 0, ckeckedLight = 0, checkedWeightCollection } = allowance;
  const weights = getCheckedWeights(allowance);
  const isHeavy = checkedWeightCollection?.[0]?.checkedMaxWeight === 32;
  const kinds = [
    { quantity: checked, type: isHeavy ? 'freeAncilliaries32' : 'freeAncilliaries25' },
    { quantity: ckeckedLight, type: 'freeAncilliaries20' },
  ];
  return kinds
    .filter(({ quantity }) => quantity > 0)
    .map(({ quantity, type }) => ({
      weight: findWeight(weights, 'kg') ?? -1,
      rank: rankOf(type),
      line: {
        name: countText('NATIVE_BOOKING_CART_BAGGAGE', quantity),
        detail: writeWeights(weights, storefront),
      },
    }));
};

const writeCarryOn = (allowance: BaggageAllowance, storefront: string): ExtraLine => ({
  name: countText('NATIVE_BOOKING_CART_CARRY_ON', allowance.carryOn ?? 0),
  detail: writeWeights(getCarryOnWeights(allowance), storefront),
});

/** A pass over the bridge that comes with the fare is told with the flights. */
const isIncludedPass = (extra: TravelerAncillaryUIModel, traveler: BookingTravelerUIModel) =>
  typeOf(extra) === zivAncillaryType && !priceOfHeld(extra, traveler);

/** What a traveller takes along: bought for the whole trip, then leg by leg with what the fare includes. */
export const getExtras = (traveler: BookingTravelerUIModel, context: Context): ExtrasOfTraveler => {
  const extras = traveler.ancillaries.collection
    .toArray()
    .filter((extra) => isHeld(extra) && !isIncludedPass(extra, traveler));
  const isInfant = traveler.paxType === 'INFANT';
  const legs = traveler.freeBaggageAllowancePerLegsArray ?? [];
  const ofLegs = legs.map(({ legCode, freeBaggageAllowance }) => {
    const bought = extras.filter((extra) => extra.legCode === legCode);
    const included = freeBaggageAllowance ?? {};
    const hasHeavierCarryOn = bought.some((extra) => typeOf(extra) === HEAVIER_CARRY_ON);
    const ranked = [
      ...rankIncluded(included, context.storefront),
      ...writeBought(bought, traveler, context),
    ].sort((one, other) => one.weight - other.weight || one.rank - other.rank);
    return {
      legCode: legCode ?? '',
      lines: [
        ...(included.carryOn && !isInfant && !hasHeavierCarryOn
          ? [writeCarryOn(included, context.storefront)]
          : []),
        ...ranked.map(({ line }) => line),
      ],
    };
  });
  const ofTrip = getExtrasOfTrip(extras.filter(({ legCode }) => !legCode)).map((extra) =>
    writeExtra(extra, traveler, context),
  );
  const hasBought = ofTrip.length > 0 || extras.some(({ legCode }) => legCode);
  return { ofTrip, ofLegs, hasBought };
};
