import { AncillaryUIModel } from './BookingAncillary';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { isHeld, typeOf } from './travelerExtras';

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
