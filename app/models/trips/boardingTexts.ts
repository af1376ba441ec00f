import { handleFormat } from '#/config/dates';

import { toWallClock, type WallClock } from './dates';
import { REGEX_PATTERNS } from './regexPatterns';
import type { SegmentUIModel } from './SegmentUIModel';

const UNKNOWN_GATE = '-';
const PLACEHOLDERS: readonly string[] = ['', 'GATE', 'TBD'];

export const formatBoardingFlightGate = (gate?: string | null): string => {
  const text = gate?.trim() ?? '';
  return PLACEHOLDERS.includes(text) ? UNKNOWN_GATE : text;
};

/** "Terminal 2" becomes "2", "Terminal B" becomes "B", and "N/A" becomes undefined. */
export const shortenTerminal = (terminal?: string | null): string | undefined => {
  const text = terminal ?? '';
  return text.replace(REGEX_PATTERNS.NON_NUMERALS, '') || /(?:^|\s)([A-Z])$/.exec(text)?.[1];
};

/** Returns the planned terminal until the airline says where passengers board. */
export const getDepartureTerminal = (flight: SegmentUIModel): string | undefined =>
  flight.boardingTerminal || shortenTerminal(flight.departureTerminalFull);

const CLOCK = /^(\d{1,2}):(\d{2})\s*([ap]m)?$/i;

const toHour = (hour: number, amOrPm?: string): number => {
  if (!amOrPm) return hour;
  return (hour % 12) + (amOrPm.toLowerCase() === 'pm' ? 12 : 0);
};

/**
 * Formats a boarding time such as "6:45PM" or "18:45" for the storefront. Returns any other text
 * unchanged.
 */
export const formatBoardingFlightTime = (time?: string | null, storefront = 'mx'): string => {
  const [, hour, minutes, amOrPm] = CLOCK.exec(time?.trim() ?? '') ?? [];
  if (!hour || !minutes) return time ?? '';
  const clock = `${String(toHour(Number(hour), amOrPm)).padStart(2, '0')}:${minutes}`;
  if (storefront !== 'us') return clock;
  return handleFormat({ date: `2000-01-01T${clock}:00`, storefront, language: 'en' });
};

const DEFAULT_BOARDING_MINUTES = 30;
const MINUTES_PER_DAY = 24 * 60;

export const getExpectedDeparture = (flight: SegmentUIModel): WallClock | undefined => {
  const estimated = toWallClock(flight.estimatedDepartureTime);
  return estimated?.isValid() ? estimated : flight.departureDateTime;
};

/** A boarding time earlier than this is from before a delay: not every response updates it. */
const MAX_BOARDING_MINUTES = 90;

export const getBoardingMinutes = (flight: SegmentUIModel): number => {
  const [, hour, minute] = CLOCK.exec(formatBoardingFlightTime(flight.boardingTime)) ?? [];
  const departure = getExpectedDeparture(flight);
  if (!hour || !departure) return DEFAULT_BOARDING_MINUTES;
  const difference = (departure.hour() - Number(hour)) * 60 + departure.minute() - Number(minute);
  const minutes = (difference + MINUTES_PER_DAY) % MINUTES_PER_DAY;
  return minutes > MAX_BOARDING_MINUTES ? DEFAULT_BOARDING_MINUTES : minutes;
};

export const getBoardingTime = (flight: SegmentUIModel, storefront?: string): string =>
  formatBoardingFlightTime(
    getExpectedDeparture(flight)?.subtract(getBoardingMinutes(flight), 'minute').format('HH:mm') ??
      flight.boardingTime,
    storefront,
  );

export const boardsDayBefore = (flight: SegmentUIModel): boolean =>
  getBoardingTime(flight) >= '12' && (getExpectedDeparture(flight)?.hour() ?? 12) < 12;
