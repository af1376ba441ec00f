import type { BookedLegUIModel } from './BookedLegUIModel';
import { isExternalLeg } from './checkinTiming';
import { fareFamilyTypes } from './fareFamilies';
import { getHasLegTakenOfOrFlown } from './legProgress';
import type { Reservation } from './Reservation';
import type { SegmentUIModel } from './SegmentUIModel';

export const isRoundTrip = (legs: readonly BookedLegUIModel[]): boolean =>
  legs.length === 2 &&
  legs[0]!.departureAirportCode === legs[1]!.arrivalAirportCode &&
  legs[0]!.arrivalAirportCode === legs[1]!.departureAirportCode;

export const isMultiCityTrip = (legs: readonly BookedLegUIModel[]): boolean =>
  legs.length > 1 && !isRoundTrip(legs);

export const isFirstLegOfRoundTrip = (pnr: Reservation, leg: BookedLegUIModel): boolean => {
  const legs = pnr.getAllLegs();
  return isRoundTrip(legs) && legs[0]!.legCode === leg.legCode;
};

export const getReturnDate = (pnr: Reservation, leg: BookedLegUIModel): string | undefined =>
  isFirstLegOfRoundTrip(pnr, leg)
    ? pnr.getAllLegs()[1]!.departureDateTime?.format('YYYY-MM-DD')
    : undefined;

export const getLegHasBasicFare = (leg: BookedLegUIModel): boolean =>
  leg.segments.some(({ fareFamily }) => fareFamily === fareFamilyTypes.BASIC);

export const shouldShowUpgrade = (leg: BookedLegUIModel): boolean =>
  !isExternalLeg(leg) &&
  !getHasLegTakenOfOrFlown(leg) &&
  leg.getSegmentsWithoutUpgradePurchased().length > 0;

export const getFlightNumber = ({
  marketingFlightCode,
  operatingFlightCode,
}: Pick<SegmentUIModel, 'marketingFlightCode' | 'operatingFlightCode'>): string =>
  marketingFlightCode || operatingFlightCode || '';
