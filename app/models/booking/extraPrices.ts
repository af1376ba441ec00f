import { sumAmounts } from '../base/money';
import { AncillaryUIModel } from './BookingAncillary';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { findOption, isHeld, typeOf } from './travelerExtras';

/** What an extra costs for one traveller: their own price, or else everybody's. */
export const priceFor = (
  { currencyPerPassengerArray, currency }: AncillaryUIModel,
  { id }: BookingTravelerUIModel,
): number => {
  const own = currencyPerPassengerArray?.find(
    ({ passengerId }) => Number(passengerId) === Number(id),
  );
  return own?.currency?.total || (currency?.total ?? 0);
};

/** What an extra adds to the total. The last part of a kit makes it whole, and a whole kit has a price of its own. */
export const priceToAdd = (product: AncillaryUIModel, traveler: BookingTravelerUIModel): number => {
  const bundle = findOption(traveler.ancillaries.collection, product)?.bundle;
  const others = bundle?.options?.filter((option) => typeOf(option) !== product.type) ?? [];
  if (others.length === 0 || !others.every(isHeld)) return priceFor(product, traveler);
  const paid = sumAmounts(others.map(({ ancillary }) => ancillary.currency?.total));
  return sumAmounts([bundle?.ancillary?.currency?.total, -paid]);
};

/** What an extra of the cart costs: for its flight, its leg or its traveller, in this order. */
export const priceOfHeld = (
  { ancillary, segmentCode, legCode, quantity }: TravelerAncillaryUIModel,
  traveler: BookingTravelerUIModel,
): number => {
  const count = quantity ?? 0;
  if (!(ancillary instanceof AncillaryUIModel)) return (ancillary?.currency?.total ?? 0) * count;
  const ofSegment = segmentCode && ancillary.getSegments(segmentCode)?.currency?.total;
  const ofLeg = legCode && ancillary.currencyPerLegArray ? ancillary.getTotal(legCode) : undefined;
  return (ofSegment || (ofLeg ?? priceFor(ancillary, traveler))) * count;
};

/** A kit that is bought whole costs more without its insurance than with it. */
export const isPartOfWholeKit = (traveler: BookingTravelerUIModel, code: string): boolean =>
  traveler
    .getAncillaries()
    .some(
      ({ options }) => options?.some((option) => typeOf(option) === code) && options.every(isHeld),
    );
