import dayjs, { type DateInput } from '#/config/dates/dateLibrary';
import { getDeviceTime } from '#/platform/clock';

type Empty = null | undefined | '';

/** An empty date answers itself: it lies neither within nor beyond any limit. */
type OrEmpty<Value, Given> = Value | Extract<Given, Empty>;

const isEmpty = (date: unknown): date is Empty =>
  date === null || date === undefined || date === '';

export const getMinutesSinceDate = <Given extends DateInput>(
  date: Given,
): OrEmpty<number, Given> =>
  isEmpty(date)
    ? (date as Extract<Given, Empty>)
    : (getDeviceTime() - dayjs(date).valueOf()) / 60_000;

export const getMonthsSinceDate = <Given extends DateInput>(date: Given): OrEmpty<number, Given> =>
  isEmpty(date)
    ? (date as Extract<Given, Empty>)
    : dayjs(getDeviceTime()).diff(date, 'month', true);
