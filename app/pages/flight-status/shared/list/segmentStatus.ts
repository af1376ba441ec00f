import type { TranslationKey } from '#/config/texts/translationKeys';
import { FlightStatusTypes } from '#/models/trips/FlightStatusTypes';
import type { ColorKey } from '#/config/theme';

export interface StatusLook {
  /** Key of the words. */
  text?: TranslationKey;
  color: ColorKey;
  ground: ColorKey;
}

const looks: Readonly<Record<string, StatusLook | undefined>> = {
  [FlightStatusTypes.CANCELLED]: {
    text: 'NATIVE_FLIGHT_STATUS_CANCELLED',
    color: 'QV_RED',
    ground: 'LAVENDER_BLUSH',
  },
  [FlightStatusTypes.DELAYED]: {
    text: 'NATIVE_FLIGHT_STATUS_DELAYED',
    color: 'QV_ORANGE',
    ground: 'QV_CREAM',
  },
  [FlightStatusTypes.IN_THE_AIR]: {
    text: 'NATIVE_FLIGHT_STATUS_IN_THE_AIR',
    color: 'QV_LIGHT_BLUE',
    ground: 'QV_LIGHTER_BLUE',
  },
  [FlightStatusTypes.ON_TIME]: {
    text: 'NATIVE_FLIGHT_STATUS_ON_TIME',
    color: 'QV_GREEN',
    ground: 'QV_LIGHT_GREEN',
  },
  [FlightStatusTypes.ARRIVED]: {
    text: 'NATIVE_FLIGHT_STATUS_ARRIVED',
    color: 'QV_GREEN',
    ground: 'QV_LIGHT_GREEN',
  },
  [FlightStatusTypes.FLOWN]: {
    text: 'NATIVE_FLIGHT_STATUS_FLOWN',
    color: 'QV_LIGHT_BLUE',
    ground: 'QV_LIGHTER_BLUE',
  },
};

const unavailable: StatusLook = {
  text: 'NATIVE_FLIGHT_STATUS_UNAVAILABLE',
  color: 'GREY',
  ground: 'GREY_BACKGROUND',
};
const unknown: StatusLook = { color: 'QV_LIGHT_BLUE', ground: 'QV_LIGHTER_BLUE' };

/** How a flight's status is shown. One that couldn't be asked for may have changed since. */
export const getStatusLook = (status: string | undefined, isCurrent: boolean): StatusLook =>
  isCurrent ? (looks[status ?? ''] ?? unknown) : unavailable;

const NOT_KNOWN_YET = ['', 'N/A', 'GATE', 'TBD'];

/** A terminal or gate as it is shown. */
export const showPlace = (place: string | number | null | undefined): string => {
  const text = String(place ?? '');
  return NOT_KNOWN_YET.includes(text) ? '-' : text;
};
