import { keyMirror } from '../base/keyMirror';

export const daysTypes = keyMirror('YESTERDAY', 'TODAY', 'TOMORROW');
export type DayType = keyof typeof daysTypes;

export const searchDaysValues: Readonly<Record<DayType, number>> = {
  YESTERDAY: -1,
  TODAY: 0,
  TOMORROW: 1,
};
