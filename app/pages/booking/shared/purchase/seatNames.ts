import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { getSeatType } from '#/models/booking/brandedFareLooks';
import { isAltivaFare } from '#/models/booking/brandedFares';
import { type FrontCabin, getFrontCabin } from '#/models/trips/frontCabin';

interface Flight {
  segmentCode: string | null;
  isAltivaAvailable?: boolean | null;
  isAltivaOne?: boolean | null;
  isAltivaLight?: boolean | null;
}

interface SeatOfFare {
  /** Of the leg. */
  segments: readonly Flight[];
  segmentCode: string;
  fareType: string;
}

const CABINS: Readonly<Record<FrontCabin, TranslationKey>> = {
  ALTIVA: 'NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_TYPE',
  ALTIVA_LIGHT: 'NATIVE_TOOLTIP_FARE_TITLE_ALTIVA_LIGHT',
  ALTIVA_ONE: 'NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_ONE_TYPE',
};

const nameCabin = (flight: Flight): string =>
  !flight.isAltivaAvailable || (flight.isAltivaOne && flight.isAltivaLight)
    ? ''
    : TranslateManager.get(CABINS[getFrontCabin(flight)]);

/** What a plain seat of a fare is called: those in front by the cabin of their flight. */
export const generateSetText = ({ segments, segmentCode, fareType }: SeatOfFare): string => {
  if (!isAltivaFare(fareType)) return getSeatType(fareType) ?? '';
  const flight = segments.findLast(
    (one) => one.segmentCode === segmentCode && nameCabin(one) !== '',
  );
  return flight ? nameCabin(flight) : '';
};
