import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { getSeatType } from '#/models/booking/brandedFareStyles';
import { isAltivaFare } from '#/models/booking/brandedFares';
import { type PremiumCabin, getPremiumCabin } from '#/models/trips/getPremiumCabin';

interface Flight {
  segmentCode: string | null;
  isAltivaAvailable?: boolean | null;
  isAltivaOne?: boolean | null;
  isAltivaLight?: boolean | null;
}

interface FareSeat {
  segments: readonly Flight[];
  segmentCode: string;
  fareType: string;
}

const CABINS: Readonly<Record<PremiumCabin, TranslationKey>> = {
  ALTIVA: 'NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_TYPE',
  ALTIVA_LIGHT: 'NATIVE_TOOLTIP_FARE_TITLE_ALTIVA_LIGHT',
  ALTIVA_ONE: 'NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_ONE_TYPE',
};

const getCabinName = (flight: Flight): string =>
  !flight.isAltivaAvailable || (flight.isAltivaOne && flight.isAltivaLight)
    ? ''
    : TranslateManager.get(CABINS[getPremiumCabin(flight)]);

/**
 * Returns the name of a standard seat of a fare. In a premium fare, it is the name of the flight's
 * cabin.
 */
export const generateSetText = ({ segments, segmentCode, fareType }: FareSeat): string => {
  if (!isAltivaFare(fareType)) return getSeatType(fareType) ?? '';
  const flight = segments.findLast(
    (segment) => segment.segmentCode === segmentCode && getCabinName(segment) !== '',
  );
  return flight ? getCabinName(flight) : '';
};
