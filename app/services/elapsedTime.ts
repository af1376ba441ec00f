import dayjs, { type DateInput } from '#/config/dates/dateLibrary';
import { getDeviceTime, now } from '#/platform/clock';

type Empty = null | undefined | '';

/** An empty date answers itself: it lies neither within nor beyond any limit. */
type OrEmpty<Value, Given> = Value | Extract<Given, Empty>;

const isEmpty = (date: unknown): date is Empty =>
  date === null || date === undefined || date === '';

export const getMillisecondsSinceDate = <Given extends DateInput>(
  date: Given,
): OrEmpty<number, Given> =>
  isEmpty(date) ? (date as Extract<Given, Empty>) : getDeviceTime() - dayjs(date).valueOf();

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

export const isPastDate = <Given extends DateInput>(date: Given): OrEmpty<boolean, Given> =>
  isEmpty(date) ? (date as Extract<Given, Empty>) : dayjs(date).valueOf() < now().getTime();

/** Whether both are the same instant, to the millisecond. */
export const isSameDate = <First extends DateInput, Second extends DateInput>(
  first: First,
  second: Second,
): OrEmpty<boolean, First | Second> => {
  if (isEmpty(first)) return first as Extract<First, Empty>;
  if (isEmpty(second)) return second as Extract<Second, Empty>;
  return dayjs(first).valueOf() === dayjs(second).valueOf();
};
