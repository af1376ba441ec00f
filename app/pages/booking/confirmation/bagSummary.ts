import {
  ADDITIONAL_CARRY_ON_TYPE,
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getProductWeights,
  getWeightUnit,
  HEAVIER_CARRY_ON_TYPE,
  HEAVIER_CARRY_ON_WEIGHTS,
  DEFAULT_BAG_WEIGHTS,
  type Weight,
  type WeightUnit,
} from '#/models/base/bagWeights';
import { sumAmounts } from '#/models/base/money';
import type { BaggageAllowance } from '#/models/booking/baggageAllowance';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getAncillaryType } from '#/models/booking/ancillarySelection';
import {
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';
import { isTravelerAncillary, isFree } from '#/models/cart/ancillaryItems';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

interface PurchasedExtra {
  type: string;
  quantity: number;
  weights: readonly Weight[];
}

export interface BagCount {
  kind: 'carryOn' | 'checked' | 'special';
  quantity: number;
  /** Maximum weight in the unit of the market. Empty if it is unknown. */
  weight: string;
  unit: string;
  type?: string;
  /** True if each traveler has this quantity, false if it is the total of all travelers. */
  isPerTraveler: boolean;
  isForInfant?: boolean;
}

const getBookedExtras = (cart: BookingShoppingCartUIModel, legCode: string): PurchasedExtra[] =>
  (cart.getTravelersCollection() ?? [])
    .flatMap(({ ancillaries }) => ancillaries.collection.toArray())
    .filter((extra) => extra.legCode === legCode)
    .map((extra) => ({
      type: getAncillaryType(extra) ?? '',
      quantity: extra.quantity ?? 0,
      weights: getProductWeights(
        extra.ancillary instanceof AncillaryUIModel ? extra.ancillary : null,
      ),
    }));

/**
 * Returns the extras that the trip's travelers have paid for, also after the booking. Bags from a
 * tier, card or company are left out, as the free allowance contains them.
 */
const getPaidExtras = (trip: PNRUIModel | null | undefined, legCode: string): PurchasedExtra[] =>
  [...(trip?.getCartForLeg(legCode)?.getTravelerArray() ?? [])]
    .flatMap((traveler) => [...traveler.getAncillaries()])
    .filter(isTravelerAncillary)
    .filter((extra) => extra.isPaid && extra.legCode === legCode)
    .filter((extra) => !isFree(extra) && !extra.redeemedCorporate)
    .map((extra) => ({
      type: extra.getType() ?? '',
      quantity: extra.quantity ?? 0,
      weights: getProductWeights(extra.ancillary),
    }));

const countPurchased = (
  extras: readonly PurchasedExtra[],
  types: readonly string[],
  unit: WeightUnit,
) => {
  const purchased = extras.filter(({ type }) => types.includes(type));
  return {
    quantity: sumAmounts(purchased.map(({ quantity }) => quantity)),
    weight: findWeight(purchased[0]?.weights ?? [], unit),
  };
};

/** Counts the free bags of infants separately, as other travelers must not use them. */
const countInfantBags = (cart: BookingShoppingCartUIModel, legCode: string, unit: WeightUnit) => {
  const allowances = (cart.getTravelersCollection() ?? [])
    .filter(({ paxType }) => paxType === 'INFANT')
    .flatMap((infant) => infant.getFreeBaggageAllowanceForLeg(legCode) ?? []);
  return {
    quantity: sumAmounts(allowances.map(({ checked }) => checked)),
    weight: findWeight(getCheckedWeights(allowances[0]), unit),
  };
};

interface LegBags {
  unit: WeightUnit;
  allowances: readonly BaggageAllowance[];
  count: (...types: readonly string[]) => ReturnType<typeof countPurchased>;
}

const toWeightFields = (unit: WeightUnit, weight: ReturnType<typeof findWeight>) => ({
  weight: String(weight ?? ''),
  unit,
});

/** Counts the cabin bags. A heavier one replaces one of the included bags. */
const countCarryOns = ({ unit, allowances, count }: LegBags): BagCount[] => {
  const [first] = allowances;
  const weight = toWeightFields(unit, findWeight(getCarryOnWeights(first), unit));
  const [heavier, additional] = [count(HEAVIER_CARRY_ON_TYPE), count(ADDITIONAL_CARRY_ON_TYPE)];
  if (heavier.quantity + additional.quantity === 0) {
    return [{ kind: 'carryOn', quantity: first?.carryOn ?? 0, ...weight, isPerTraveler: true }];
  }
  // The server may send no weight for this product.
  const heavierWeight = heavier.weight ?? findWeight(HEAVIER_CARRY_ON_WEIGHTS, unit);
  const includedCount = sumAmounts(allowances.map(({ carryOn }) => carryOn));
  const regularCount = includedCount + additional.quantity - heavier.quantity;
  const areAllHeavier = heavier.quantity > 0 && regularCount <= 0;
  return [
    { kind: 'carryOn', quantity: regularCount, ...weight, isPerTraveler: false },
    {
      kind: 'carryOn',
      quantity: areAllHeavier ? 1 : heavier.quantity,
      ...toWeightFields(unit, heavierWeight),
      isPerTraveler: areAllHeavier,
    },
  ];
};

const countChecked = ({ unit, allowances, count }: LegBags): BagCount[] => {
  const { checked = 0 } = allowances[0] ?? {};
  const includedWeight = findWeight(getCheckedWeights(allowances[0]), unit);
  const includedTotal = sumAmounts(allowances.map((allowance) => allowance.checked));
  const isForEach = allowances.every((allowance) => allowance.checked === checked);
  const [purchased, light] = [count(...extraBaggageTypeArray), count(...extraBagsLightTypeArray)];
  // The trip does not contain the weight of bags that were bought after the booking.
  const purchasedWeight = purchased.weight ?? findWeight(DEFAULT_BAG_WEIGHTS, unit);
  const isSameWeight = purchased.quantity > 0 && purchasedWeight === includedWeight;
  const includedCount = isForEach ? checked : includedTotal;
  const bags: BagCount[] = [
    {
      kind: 'checked',
      quantity: isSameWeight ? 0 : includedCount,
      ...toWeightFields(unit, includedWeight),
      isPerTraveler: isForEach,
    },
    {
      kind: 'checked',
      quantity: purchased.quantity + (isSameWeight ? includedTotal : 0),
      ...toWeightFields(unit, purchasedWeight),
      isPerTraveler: false,
    },
    {
      kind: 'checked',
      quantity: light.quantity,
      ...toWeightFields(unit, light.weight),
      isPerTraveler: false,
    },
  ];
  const hasNone =
    includedTotal + purchased.quantity + light.quantity === 0 && includedWeight !== undefined;
  return bags.filter(({ quantity, isPerTraveler }) => quantity > 0 || (hasNone && isPerTraveler));
};

interface BagSummaryInput {
  cart: BookingShoppingCartUIModel;
  trip?: PNRUIModel | null;
  storefront: string;
}

export const countBags = (
  { cart, trip, storefront }: BagSummaryInput,
  legCode: string,
): BagCount[] => {
  const unit = getWeightUnit(storefront);
  const [booked, paid] = [getBookedExtras(cart, legCode), getPaidExtras(trip, legCode)];
  const count = (...types: readonly string[]) => {
    const [bookedCount, paidCount] = [
      countPurchased(booked, types, unit),
      countPurchased(paid, types, unit),
    ];
    return paidCount.quantity > bookedCount.quantity ? paidCount : bookedCount;
  };
  const allowances = (cart.getNonInfantTravelersCollection() ?? []).flatMap(
    (traveler) => traveler.getFreeBaggageAllowanceForLeg(legCode) ?? [],
  );
  const leg = { unit, allowances, count };
  const infants = countInfantBags(cart, legCode, unit);
  const others: BagCount[] = [
    {
      kind: 'checked',
      quantity: infants.quantity,
      ...toWeightFields(unit, infants.weight),
      isPerTraveler: false,
      isForInfant: true,
    },
    ...specialBaggageTypeArray.map((type): BagCount => {
      const { quantity, weight } = count(type);
      return {
        kind: 'special',
        quantity,
        ...toWeightFields(unit, weight),
        type,
        isPerTraveler: false,
      };
    }),
  ];
  const isAny = ({ quantity }: BagCount): boolean => quantity > 0;
  return [...countCarryOns(leg).filter(isAny), ...countChecked(leg), ...others.filter(isAny)];
};
