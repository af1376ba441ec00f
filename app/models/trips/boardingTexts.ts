import { handleFormat } from '#/config/dates';

import { toWallClock, type WallClock } from './dates';
import { REGEX_PATTERNS } from './regexPatterns';
import type { SegmentUIModel } from './SegmentUIModel';

const NOT_KNOWN = '-';
const PLACEHOLDERS: readonly string[] = ['', 'GATE', 'TBD'];

/** A gate as a card shows it; one that is still to be told is "-". */
export const formatBoardingFlightGate = (gate?: string | null): string => {
  const text = gate?.trim() ?? '';
  return PLACEHOLDERS.includes(text) ? NOT_KNOWN : text;
};

/** A terminal by its number, or by its letter where it has none: "Terminal 2" is 2, "Terminal B" is B, "N/A" none. */
export const shortenTerminal = (terminal?: string | null): string | undefined => {
  const text = terminal ?? '';
  return text.replace(REGEX_PATTERNS.NON_NUMERALS, '') || /(?:^|\s)([A-Z])$/.exec(text)?.[1];
};

const CLOCK = /^(\d{1,2}):(\d{2})\s*([ap]m)?$/i;

const toHour = (hour: number, half?: string): number => {
  if (!half) return hour;
  return (hour % 12) + (half.toLowerCase() === 'pm' ? 12 : 0);
};

/**
 * A boarding time such as "6:45PM" or "18:45", as the market writes times. What is no time of day is
 * shown as it came.
 */
export const formatBoardingFlightTime = (time?: string | null, storefront = 'mx'): string => {
  const [, hour, minutes, half] = CLOCK.exec(time?.trim() ?? '') ?? [];
  if (!hour || !minutes) return time ?? '';
  const clock = `${String(toHour(Number(hour), half)).padStart(2, '0')}:${minutes}`;
  if (storefront !== 'us') return clock;
  return handleFormat({ date: `2000-01-01T${clock}:00`, storefront, language: 'en' });
};

const DEFAULT_BOARDING_MINUTES = 30;
/** In minutes. */
const DAY = 24 * 60;

/** When a flight leaves by what is known now. */
export const getExpectedDeparture = (flight: SegmentUIModel): WallClock | undefined => {
  const estimated = toWallClock(flight.estimatedDepartureTime);
  return estimated?.isValid() ? estimated : flight.departureDateTime;
};

/** When the travellers of a flight board: as told, or half an hour before it leaves. */
export const getBoardingTime = (flight: SegmentUIModel, storefront?: string): string =>
  formatBoardingFlightTime(
    flight.boardingTime ||
      getExpectedDeparture(flight)?.subtract(DEFAULT_BOARDING_MINUTES, 'minute').format('HH:mm'),
    storefront,
  );

/** How long a flight boards, by the time that its travellers are told. */
export const getBoardingMinutes = (flight: SegmentUIModel): number => {
  const [, hour, minute] = CLOCK.exec(getBoardingTime(flight)) ?? [];
  const departure = getExpectedDeparture(flight);
  if (!hour || !departure) return DEFAULT_BOARDING_MINUTES;
  const minutes = (departure.hour() - Number(hour)) * 60 + departure.minute() - Number(minute);
  return (minutes + DAY) % DAY;
};

/** Who leaves soon after midnight boards on the evening before. */
export const boardsDayBefore = (flight: SegmentUIModel): boolean =>
  getBoardingTime(flight) >= '12' && (getExpectedDeparture(flight)?.hour() ?? 12) < 12;
