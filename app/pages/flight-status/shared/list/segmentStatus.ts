import type { TranslationKey } from '#/config/texts/translationKeys';
import { FlightStatusTypes } from '#/models/trips/FlightStatusTypes';
import { normalizeFlightStatus } from '#/models/trips/segmentFlightStatus';
import type { ColorKey } from '#/config/theme';

export interface StatusLook {
  text?: TranslationKey;
  color: ColorKey;
}

const looks: Readonly<Record<string, StatusLook | undefined>> = {
  [FlightStatusTypes.CANCELLED]: {
    text: 'NATIVE_FLIGHT_STATUS_CANCELLED',
    color: 'QV_RED',
  },
  [FlightStatusTypes.DELAYED]: {
    text: 'NATIVE_FLIGHT_STATUS_DELAYED',
    color: 'QV_ORANGE',
  },
  [FlightStatusTypes.IN_THE_AIR]: {
    text: 'NATIVE_FLIGHT_STATUS_IN_THE_AIR',
    color: 'QV_LIGHT_BLUE',
  },
  [FlightStatusTypes.ON_TIME]: {
    text: 'NATIVE_FLIGHT_STATUS_ON_TIME',
    color: 'QV_GREEN',
  },
  [FlightStatusTypes.ARRIVED]: {
    text: 'NATIVE_FLIGHT_STATUS_ARRIVED',
    color: 'QV_GREEN',
  },
  [FlightStatusTypes.FLOWN]: {
    text: 'NATIVE_FLIGHT_STATUS_FLOWN',
    color: 'QV_LIGHT_BLUE',
  },
};

const unavailable: StatusLook = {
  text: 'NATIVE_FLIGHT_STATUS_UNAVAILABLE',
  color: 'GREY',
};
const unknownLook: StatusLook = { color: 'QV_LIGHT_BLUE' };

/** A status that is not current is shown as unavailable, because it may have changed. */
export const getStatusLook = (status: string | undefined, isCurrent: boolean): StatusLook =>
  isCurrent
    ? (looks[status ?? ''] ?? looks[normalizeFlightStatus(status) ?? ''] ?? unknownLook)
    : unavailable;

const UNKNOWN_VALUES = ['', 'N/A', 'GATE', 'TBD'];

export const formatTerminalOrGate = (value: string | number | null | undefined): string => {
  const text = String(value ?? '');
  return UNKNOWN_VALUES.includes(text) ? '-' : text;
};
