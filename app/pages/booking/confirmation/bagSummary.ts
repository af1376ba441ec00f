import {
  ADDITIONAL_CARRY_ON_TYPE,
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getProductWeights,
  getWeightUnit,
  HEAVIER_CARRY_ON_TYPE,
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

/** What one of the travellers has bought for a leg. */
interface PurchasedExtra {
  type: string;
  quantity: number;
  weights: readonly Weight[];
}

/** Bags of one kind and weight on a leg. */
export interface BagCount {
  kind: 'carryOn' | 'checked' | 'special';
  quantity: number;
  /** How heavy one may be, in the unit of the market; empty where that is not told. */
  weight: string;
  unit: string;
  /** Of a special bag, its product code. */
  type?: string;
  /** Whether everybody has as many, or all of them together. */
  isPerTraveler: boolean;
  /** It comes with the ticket of a baby. */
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

/** With what was bought since the booking. Bags that a tier, card or company gives are among the free ones already. */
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

/** What was bought of some products, and how heavy one may be. */
const countPurchased = (
  extras: readonly PurchasedExtra[],
  types: readonly string[],
  unit: WeightUnit,
) => {
  const bought = extras.filter(({ type }) => types.includes(type));
  return {
    quantity: sumAmounts(bought.map(({ quantity }) => quantity)),
    weight: findWeight(bought[0]?.weights ?? [], unit),
  };
};

/** The free bags of babies, which nobody else may fill. */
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
  /** What the fare gives to each who has a seat. */
  allowances: readonly BaggageAllowance[];
  /** What was bought of some products. */
  count: (...types: readonly string[]) => ReturnType<typeof countPurchased>;
}

const toWeightFields = (unit: WeightUnit, weight: ReturnType<typeof findWeight>) => ({
  weight: String(weight ?? ''),
  unit,
});

/** The pieces in the cabin. A heavier one takes the place of a usual one. */
const countCarryOns = ({ unit, allowances, count }: LegBags): BagCount[] => {
  const [first] = allowances;
  const weight = toWeightFields(unit, findWeight(getCarryOnWeights(first), unit));
  const [heavier, more] = [count(HEAVIER_CARRY_ON_TYPE), count(ADDITIONAL_CARRY_ON_TYPE)];
  if (heavier.quantity + more.quantity === 0) {
    return [{ kind: 'carryOn', quantity: first?.carryOn ?? 0, ...weight, isPerTraveler: true }];
  }
  const ofFare = sumAmounts(allowances.map(({ carryOn }) => carryOn));
  const usual = ofFare + more.quantity - heavier.quantity;
  const areAllHeavier = heavier.quantity > 0 && usual <= 0;
  return [
    { kind: 'carryOn', quantity: usual, ...weight, isPerTraveler: false },
    {
      kind: 'carryOn',
      quantity: areAllHeavier ? 1 : heavier.quantity,
      ...toWeightFields(unit, heavier.weight),
      isPerTraveler: areAllHeavier,
    },
  ];
};

/** The bags in the hold: those of the fare, and those that were bought. */
const countChecked = ({ unit, allowances, count }: LegBags): BagCount[] => {
  const { checked = 0 } = allowances[0] ?? {};
  const weightOfFare = findWeight(getCheckedWeights(allowances[0]), unit);
  const allFree = sumAmounts(allowances.map((one) => one.checked));
  // A member can have more than the others.
  const isForEach = allowances.every((one) => one.checked === checked);
  const [bought, light] = [count(...extraBaggageTypeArray), count(...extraBagsLightTypeArray)];
  // The trip does not tell how heavy a bag may be that was bought since.
  const boughtWeight = bought.weight ?? findWeight(DEFAULT_BAG_WEIGHTS, unit);
  // Bags of one weight are told as one sum.
  const isSameWeight = bought.quantity > 0 && boughtWeight === weightOfFare;
  const ofFare = isForEach ? checked : allFree;
  const all: BagCount[] = [
    {
      kind: 'checked',
      quantity: isSameWeight ? 0 : ofFare,
      ...toWeightFields(unit, weightOfFare),
      isPerTraveler: isForEach,
    },
    {
      kind: 'checked',
      quantity: bought.quantity + (isSameWeight ? allFree : 0),
      ...toWeightFields(unit, boughtWeight),
      isPerTraveler: false,
    },
    {
      kind: 'checked',
      quantity: light.quantity,
      ...toWeightFields(unit, light.weight),
      isPerTraveler: false,
    },
  ];
  // A fare without a checked bag says so, unless bags were bought for it.
  const hasNone = allFree + bought.quantity + light.quantity === 0 && weightOfFare !== undefined;
  return all.filter(({ quantity, isPerTraveler }) => quantity > 0 || (hasNone && isPerTraveler));
};

interface BagSummaryInput {
  cart: BookingShoppingCartUIModel;
  /** As it is now, once it is on the device. */
  trip?: PNRUIModel | null;
  storefront: string;
}

/** What the travellers may take along on a leg: what their fare includes, and what they have bought. */
export const countBags = (
  { cart, trip, storefront }: BagSummaryInput,
  legCode: string,
): BagCount[] => {
  const unit = getWeightUnit(storefront);
  const [booked, paid] = [getBookedExtras(cart, legCode), getPaidExtras(trip, legCode)];
  const count = (...types: readonly string[]) => {
    const [before, now] = [countPurchased(booked, types, unit), countPurchased(paid, types, unit)];
    return now.quantity > before.quantity ? now : before;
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
