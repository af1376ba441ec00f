import type { Dayjs } from 'dayjs';
import duration, { type Duration } from 'dayjs/plugin/duration';

import dayjs, { toDate } from '#/config/dates/dateLibrary';

dayjs.extend(duration);

/**
 * The local time at an airport, stored as if it were UTC. `toInstant` converts it to the actual
 * time.
 */
export type WallClock = Dayjs;

export const toWallClock = (value: Dayjs | string | null | undefined): WallClock | undefined =>
  value ? dayjs.utc(value) : undefined;

export const formatWallClock = (time?: WallClock): string | undefined =>
  time?.format('YYYY-MM-DDTHH:mm:ss');

export const toInstant = (wallClock: WallClock, rawOffset = 0, dstOffset = 0): Dayjs =>
  wallClock.subtract(rawOffset + dstOffset, 'second');

/** The current time. Compare it with results of `toInstant`, not with local times. */
export const getNow = (): Dayjs => toDate().utc();

/**
 * The local time of the device. Compare it with local times of airports, not with results of
 * `toInstant`.
 */
export const getDeviceWallClock = (): WallClock => toDate().utc(true);

export const toDuration = (
  value: Duration | number | string | null | undefined,
): Duration | undefined => {
  if (value === undefined || value === null) return undefined;
  if (dayjs.isDuration(value)) return value;
  return typeof value === 'string' ? dayjs.duration(value) : dayjs.duration(value, 'minutes');
};
