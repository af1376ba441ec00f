import { keyMirror } from '../base/keyMirror';

/** The days for which a flight's status is looked up. */
export const daysTypes = keyMirror('YESTERDAY', 'TODAY', 'TOMORROW');
export type DayType = keyof typeof daysTypes;

/** How many days they lie from today. */
export const searchDaysValues: Readonly<Record<DayType, number>> = {
  YESTERDAY: -1,
  TODAY: 0,
  TOMORROW: 1,
};
