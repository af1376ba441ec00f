import type { Dayjs } from 'dayjs';
import duration, { type Duration } from 'dayjs/plugin/duration';

import dayjs, { toDate } from '#/config/dates/dateLibrary';

dayjs.extend(duration);

/**
 * The time that a clock on the wall of an airport shows, held as if it were UTC. It is no moment: that is
 * found by taking off the airport's offsets (`toInstant`).
 */
export type WallClock = Dayjs;

/** Reads the local time of an airport, as the airline sends it or as a stored trip holds it. */
export const toWallClock = (value: Dayjs | string | null | undefined): WallClock | undefined =>
  value ? dayjs.utc(value) : undefined;

/** The same time as the airline writes it. */
export const writeWallClock = (time?: WallClock): string | undefined =>
  time?.format('YYYY-MM-DDTHH:mm:ss');

/** The moment at which an airport's clock shows this time. Offsets are in seconds. */
export const toInstant = (wallClock: WallClock, rawOffset = 0, dstOffset = 0): Dayjs =>
  wallClock.subtract(rawOffset + dstOffset, 'second');

/** This very moment, to compare with moments. */
export const getNow = (): Dayjs => toDate().utc();

/** What the clock on the device's wall shows, to compare with the clocks of airports as they stand. */
export const getDeviceWallClock = (): WallClock => toDate().utc(true);

/** Reads a number of minutes, or the ISO 8601 text in which a duration is stored. */
export const toDuration = (
  value: Duration | number | string | null | undefined,
): Duration | undefined => {
  if (value === undefined || value === null) return undefined;
  if (dayjs.isDuration(value)) return value;
  return typeof value === 'string' ? dayjs.duration(value) : dayjs.duration(value, 'minutes');
};
