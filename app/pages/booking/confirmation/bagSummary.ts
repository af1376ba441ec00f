import {
  ANOTHER_CARRY_ON,
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getSoldWeights,
  getWeightUnit,
  HEAVIER_CARRY_ON,
  USUAL_BAG,
  type Weight,
  type WeightUnit,
} from '#/models/base/bagWeights';
import { sumAmounts } from '#/models/base/money';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { typeOf } from '#/models/booking/travelerExtras';
import {
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';
import { isExtra, isFree } from '#/models/cart/ancillaryItems';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** What one of the travellers has bought for a leg. */
interface Bought {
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
  isEach: boolean;
  /** It comes with the ticket of a baby. */
  isOfInfant?: boolean;
}

const getBookedExtras = (cart: BookingShoppingCartUIModel, legCode: string): Bought[] =>
  (cart.getTravelersCollection() ?? [])
    .flatMap(({ ancillaries }) => ancillaries.collection.toArray())
    .filter((extra) => extra.legCode === legCode)
    .map((extra) => ({
      type: typeOf(extra) ?? '',
      quantity: extra.quantity ?? 0,
      weights: getSoldWeights(extra.ancillary instanceof AncillaryUIModel ? extra.ancillary : null),
    }));

/** With what was bought since the booking. Bags that a tier, card or company gives are among the free ones already. */
const getPaidExtras = (trip: PNRUIModel | null | undefined, legCode: string): Bought[] =>
  [...(trip?.getCartForLeg(legCode)?.getTravelerArray() ?? [])]
    .flatMap((traveler) => [...traveler.getAncillaries()])
    .filter(isExtra)
    .filter((extra) => extra.isPaid && extra.legCode === legCode)
    .filter((extra) => !isFree(extra) && !extra.redeemedCorporate)
    .map((extra) => ({
      type: extra.getType() ?? '',
      quantity: extra.quantity ?? 0,
      weights: getSoldWeights(extra.ancillary),
    }));

/** What was bought of some products, and how heavy one may be. */
const countBought = (extras: readonly Bought[], types: readonly string[], unit: WeightUnit) => {
  const bought = extras.filter(({ type }) => types.includes(type));
  return {
    quantity: sumAmounts(bought.map(({ quantity }) => quantity)),
    weight: findWeight(bought[0]?.weights ?? [], unit),
  };
};

/** The free bags of babies, which nobody else may fill. */
const countOfInfants = (cart: BookingShoppingCartUIModel, legCode: string, unit: WeightUnit) => {
  const allowances = (cart.getTravelersCollection() ?? [])
    .filter(({ paxType }) => paxType === 'INFANT')
    .flatMap((infant) => infant.getFreeBaggageAllowanceForLeg(legCode) ?? []);
  return {
    quantity: sumAmounts(allowances.map(({ checked }) => checked)),
    weight: findWeight(getCheckedWeights(allowances[0]), unit),
  };
};

interface OfTrip {
  cart: BookingShoppingCartUIModel;
  /** As it is now, once it is on the device. */
  trip?: PNRUIModel | null;
  storefront: string;
}

/** What the travellers may take along on a leg: what their fare includes, and what they have bought. */
export const countBags = ({ cart, trip, storefront }: OfTrip, legCode: string): BagCount[] => {
  const unit = getWeightUnit(storefront);
  const write = (weight?: number | null) => ({ weight: String(weight ?? ''), unit });
  const allowances = (cart.getNonInfantTravelersCollection() ?? []).flatMap(
    (traveler) => traveler.getFreeBaggageAllowanceForLeg(legCode) ?? [],
  );
  const { carryOn = 0, checked = 0 } = allowances[0] ?? {};
  const included = {
    carryOn: findWeight(getCarryOnWeights(allowances[0]), unit),
    checked: findWeight(getCheckedWeights(allowances[0]), unit),
  };
  const [booked, paid] = [getBookedExtras(cart, legCode), getPaidExtras(trip, legCode)];
  const count = (types: readonly string[]) => {
    const [before, now] = [countBought(booked, types, unit), countBought(paid, types, unit)];
    return now.quantity > before.quantity ? now : before;
  };
  const infants = countOfInfants(cart, legCode, unit);
  const heavier = count([HEAVIER_CARRY_ON]);
  const more = count([ANOTHER_CARRY_ON]);
  const bought = count(extraBaggageTypeArray);
  // The trip does not tell how heavy a bag may be that was bought since.
  const extra = { ...bought, weight: bought.weight ?? findWeight(USUAL_BAG, unit) };
  const light = count(extraBagsLightTypeArray);

  // A member can have more than the others.
  const allFree = sumAmounts(allowances.map((one) => one.checked));
  const isForEach = allowances.every((one) => one.checked === checked);
  const ofFare = isForEach ? checked : allFree;
  // Bags of one weight are told as one sum.
  const isSameWeight = extra.quantity > 0 && extra.weight === included.checked;
  const usualCarryOns =
    sumAmounts(allowances.map((one) => one.carryOn)) + more.quantity - heavier.quantity;

  const areAllHeavier = heavier.quantity > 0 && usualCarryOns <= 0;

  const all: BagCount[] = [
    heavier.quantity + more.quantity > 0
      ? { kind: 'carryOn', quantity: usualCarryOns, ...write(included.carryOn), isEach: false }
      : { kind: 'carryOn', quantity: carryOn, ...write(included.carryOn), isEach: true },
    {
      kind: 'carryOn',
      quantity: areAllHeavier ? 1 : heavier.quantity,
      ...write(heavier.weight),
      isEach: areAllHeavier,
    },
    {
      kind: 'checked',
      quantity: isSameWeight ? 0 : ofFare,
      ...write(included.checked),
      isEach: isForEach,
    },
    {
      kind: 'checked',
      quantity: extra.quantity + (isSameWeight ? allFree : 0),
      ...write(extra.weight),
      isEach: false,
    },
    { kind: 'checked', quantity: light.quantity, ...write(light.weight), isEach: false },
    {
      kind: 'checked',
      quantity: infants.quantity,
      ...write(infants.weight),
      isEach: false,
      isOfInfant: true,
    },
    ...specialBaggageTypeArray.map((type): BagCount => {
      const { quantity, weight } = count([type]);
      return { kind: 'special', quantity, ...write(weight), type, isEach: false };
    }),
  ];
  // A fare without a checked bag says so, unless bags were bought for it.
  const hasNone = allFree + extra.quantity + light.quantity === 0 && included.checked !== undefined;
  return all.filter(
    ({ kind, isEach, quantity }) => quantity > 0 || (hasNone && kind === 'checked' && isEach),
  );
};
