import { sumAmounts } from '../base/money';
import { calculateKitPrice } from '../rules/calculateKitPrice';
import { AncillaryUIModel } from './BookingAncillary';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { AncillaryOption, TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { findOption, isSelected, getAncillaryType } from './ancillarySelection';

export const getTravelerPrice = (
  { currencyPerPassengerArray, currency }: AncillaryUIModel,
  { id }: BookingTravelerUIModel,
): number => {
  const travelerPrice = currencyPerPassengerArray?.find(
    ({ passengerId }) => Number(passengerId) === Number(id),
  );
  return travelerPrice?.currency?.total || (currency?.total ?? 0);
};

export const getKitPrice = (
  { ancillary, options }: TravelerAncillaryUIModel,
  isIncluded: (option: AncillaryOption) => boolean = isSelected,
) =>
  calculateKitPrice(
    (options ?? []).map((option) => ({
      price: option.ancillary.currency?.total ?? 0,
      isSelected: isIncluded(option),
    })),
    ancillary?.currency?.total ?? 0,
  );

/**
 * Returns by how much the total grows with this ancillary. If it completes a kit, the price of the
 * whole kit counts.
 */
export const getAddedPrice = (
  product: AncillaryUIModel,
  traveler: BookingTravelerUIModel,
): number => {
  const kit = findOption(traveler.ancillaries.collection, product)?.bundle;
  if (
    !kit?.options?.some((option) => isSelected(option) && getAncillaryType(option) !== product.type)
  ) {
    return getTravelerPrice(product, traveler);
  }
  const getKitTotal = (isAdded: boolean) =>
    getKitPrice(kit, (option) =>
      getAncillaryType(option) === product.type ? isAdded : isSelected(option),
    ).total;
  return sumAmounts([getKitTotal(true), -getKitTotal(false)]);
};

export const getAncillaryPrice = (
  { ancillary, segmentCode, legCode, quantity }: TravelerAncillaryUIModel,
  traveler: BookingTravelerUIModel,
): number => {
  const count = quantity ?? 0;
  if (!(ancillary instanceof AncillaryUIModel)) return (ancillary?.currency?.total ?? 0) * count;
  const segmentPrice = segmentCode && ancillary.getSegments(segmentCode)?.currency?.total;
  const legPrice =
    legCode && ancillary.currencyPerLegArray ? ancillary.getTotal(legCode) : undefined;
  return (segmentPrice || (legPrice ?? getTravelerPrice(ancillary, traveler))) * count;
};

/**
 * True if the ancillary is part of a kit of which all parts are selected: the price of the kit then
 * includes it.
 */
export const isIncludedInFullKit = (traveler: BookingTravelerUIModel, code: string): boolean =>
  traveler
    .getAncillaries()
    .some(
      ({ options }) =>
        options?.some((option) => getAncillaryType(option) === code) && options.every(isSelected),
    );
