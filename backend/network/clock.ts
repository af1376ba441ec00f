/** Local times are texts such as "2026-12-24T08:30:00", without a time zone. */

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

const formats = new Map<string, Intl.DateTimeFormat>();

/**
 * Reuses one formatter per time zone, since building an `Intl.DateTimeFormat` costs far more than
 * using it.
 */
function getDateTimeFormat(zone: string): Intl.DateTimeFormat {
  const cached = formats.get(zone);
  if (cached) return cached;
  const format = new Intl.DateTimeFormat('en-CA', {
    timeZone: zone,
    hourCycle: 'h23',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
  });
  formats.set(zone, format);
  return format;
}

/**
 * Formats the moment as wall-clock time in the zone, reads those digits back as if they were UTC,
 * and returns the difference, so zones ahead of UTC give positive offsets.
 */
function readOffset(zone: string, moment: number): number {
  const parts = getDateTimeFormat(zone).formatToParts(moment);
  const part = (type: string) => Number(parts.find((entry) => entry.type === type)?.value);
  const wall = Date.UTC(part('year'), part('month') - 1, part('day'), part('hour'), part('minute'));
  // The format has no seconds, so the moment is cut to its minute too. Otherwise the leftover
  // seconds would end up in the offset.
  return wall - Math.floor(moment / MINUTE) * MINUTE;
}

/** Cached offsets at midnight, by time zone and day, because `Intl` is slow. */
const midnightOffsets = new Map<string, Map<number, number>>();

/**
 * `day` counts whole UTC days since 1970, so this is midnight in UTC, not in the zone.
 */
function offsetAtMidnight(zone: string, day: number): number {
  const offsetsByDay = midnightOffsets.get(zone) ?? new Map<number, number>();
  midnightOffsets.set(zone, offsetsByDay);
  const offset = offsetsByDay.get(day) ?? readOffset(zone, day * DAY);
  offsetsByDay.set(day, offset);
  return offset;
}

function offsetAt(zone: string, moment: number): number {
  const day = Math.floor(moment / DAY);
  const offset = offsetAtMidnight(zone, day);
  // Equal offsets at both surrounding midnights mean no clock change that day, so the cached value
  // holds. Only on days with a change is the exact moment read.
  return offset === offsetAtMidnight(zone, day + 1) ? offset : readOffset(zone, moment);
}

export const toLocal = (moment: number, zone: string): string =>
  new Date(moment + offsetAt(zone, moment)).toISOString().slice(0, 19);

export function fromLocal(local: string, zone: string): number {
  // The first pass treats the local time as UTC and can pick the wrong side of a clock change; the
  // second corrects it. For 01:30 in Madrid on 2027-03-28, the first offset is +2 h, which gives a
  // guess of 23:30 UTC the day before. The offset there is +1 h, so the result is 00:30 UTC.
  const wall = Date.parse(`${local}Z`);
  const guess = wall - offsetAt(zone, wall);
  return wall - offsetAt(zone, guess);
}

export const isDate = (text: string | null | undefined): text is string =>
  /^\d{4}-\d\d-\d\d$/.test(text ?? '') &&
  // `Date` turns February 31 into March 3.
  new Date(`${text}T00:00:00Z`).getUTCDate() === Number(text?.slice(8));

export const getMinuteOfDay = (local: string): number =>
  Number(local.slice(11, 13)) * 60 + Number(local.slice(14, 16));

export const getDatePart = (local: string): string => local.slice(0, 10);

export const addDays = (date: string, days: number): string =>
  new Date(Date.parse(`${date}T00:00:00Z`) + days * DAY).toISOString().slice(0, 10);

export const yearsBetween = (birth: string, date: string): number =>
  Number(date.slice(0, 4)) - Number(birth.slice(0, 4)) - (date.slice(5) < birth.slice(5) ? 1 : 0);

/** Returns the standard and the daylight-saving part of an offset, in seconds. */
export function splitOffset(zone: string, moment: number) {
  const year = new Date(moment).getUTCFullYear();
  // Daylight saving falls in opposite halves of the year north and south of the equator, so the
  // smaller offset of January and July is the standard one.
  const standard = Math.min(
    offsetAt(zone, Date.UTC(year, 0, 1)),
    offsetAt(zone, Date.UTC(year, 6, 1)),
  );
  return { raw: standard / 1000, dst: (offsetAt(zone, moment) - standard) / 1000 };
}
