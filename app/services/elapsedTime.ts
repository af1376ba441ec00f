import dayjs, { type DateInput } from '#/config/dates/dateLibrary';
import { getDeviceTime } from '#/platform/clock';

type Empty = null | undefined | '';

type OrEmpty<Value, Input> = Value | Extract<Input, Empty>;

const isEmpty = (date: unknown): date is Empty =>
  date === null || date === undefined || date === '';

export const getMinutesSinceDate = <Input extends DateInput>(
  date: Input,
): OrEmpty<number, Input> =>
  isEmpty(date)
    ? (date as Extract<Input, Empty>)
    : (getDeviceTime() - dayjs(date).valueOf()) / 60_000;

export const getMonthsSinceDate = <Input extends DateInput>(date: Input): OrEmpty<number, Input> =>
  isEmpty(date)
    ? (date as Extract<Input, Empty>)
    : dayjs(getDeviceTime()).diff(date, 'month', true);
