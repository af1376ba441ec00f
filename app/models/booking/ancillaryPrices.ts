import { sumAmounts } from '../base/money';
import { calculateKitPrice } from '../rules/calculateKitPrice';
import { AncillaryUIModel } from './BookingAncillary';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { AncillaryOption, TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { findOption, isSelected, getAncillaryType } from './ancillarySelection';

/** What an extra costs for one traveller: their own price, or else everybody's. */
export const getTravelerPrice = (
  { currencyPerPassengerArray, currency }: AncillaryUIModel,
  { id }: BookingTravelerUIModel,
): number => {
  const own = currencyPerPassengerArray?.find(
    ({ passengerId }) => Number(passengerId) === Number(id),
  );
  return own?.currency?.total || (currency?.total ?? 0);
};

/** What a traveller pays for a kit with these parts of it. */
export const getKitPrice = (
  { ancillary, options }: TravelerAncillaryUIModel,
  isChosen: (option: AncillaryOption) => boolean = isSelected,
) =>
  calculateKitPrice(
    (options ?? []).map((option) => ({
      price: option.ancillary.currency?.total ?? 0,
      isChosen: isChosen(option),
    })),
    ancillary?.currency?.total ?? 0,
  );

/** What an extra adds to the total. As a part of a kit it may make that whole, which has a price of its own. */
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
  const priceWith = (isWanted: boolean) =>
    getKitPrice(kit, (option) =>
      getAncillaryType(option) === product.type ? isWanted : isSelected(option),
    ).total;
  return sumAmounts([priceWith(true), -priceWith(false)]);
};

/** What an extra of the cart costs: for its flight, its leg or its traveller, in this order. */
export const getAncillaryPrice = (
  { ancillary, segmentCode, legCode, quantity }: TravelerAncillaryUIModel,
  traveler: BookingTravelerUIModel,
): number => {
  const count = quantity ?? 0;
  if (!(ancillary instanceof AncillaryUIModel)) return (ancillary?.currency?.total ?? 0) * count;
  const ofSegment = segmentCode && ancillary.getSegments(segmentCode)?.currency?.total;
  const ofLeg = legCode && ancillary.currencyPerLegArray ? ancillary.getTotal(legCode) : undefined;
  return (ofSegment || (ofLeg ?? getTravelerPrice(ancillary, traveler))) * count;
};

/** A kit that is bought whole costs more without its insurance than with it. */
export const isIncludedInFullKit = (traveler: BookingTravelerUIModel, code: string): boolean =>
  traveler
    .getAncillaries()
    .some(
      ({ options }) =>
        options?.some((option) => getAncillaryType(option) === code) && options.every(isSelected),
    );
