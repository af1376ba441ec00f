import TranslateManager from '#/config/TranslateManager';

import dayjs, { toDate, type DateInput } from './dateLibrary';
import { formatDateXLarge } from './formatDates';

const TWELVE_HOUR_STOREFRONT = 'us';

/**
 * True for the local time of an airport, which is a text without a time zone. That hour may not
 * exist in the time zone of the device.
 */
const isWallClock = (date: DateInput): date is string =>
  typeof date === 'string' && !/(Z|[+-]\d\d:?\d\d)$/.test(date);

/** "3:05 p" plus the suffix in the storefront "us", otherwise "15:05" */
export const formatTimeHHMMampm = (
  date?: DateInput,
  storefront = 'mx',
  suffix = '',
  locale = 'en',
): string =>
  storefront === TWELVE_HOUR_STOREFRONT
    ? toDate(date).locale(locale).format('h:mm a') + suffix
    : toDate(date).format('HH:mm');

export const transformToHour = (date?: DateInput, format = 'HH:mm'): string =>
  toDate(date).format(format);

interface StorefrontTime {
  date?: DateInput;
  storefront: string;
  language: string;
}

/** "3:05 pm" in the storefront "us", otherwise "15:05" */
export const handleFormat = ({ date, storefront, language }: StorefrontTime): string => {
  const time = (isWallClock(date) ? dayjs.utc(date) : toDate(date)).locale(language);
  if (storefront !== TWELVE_HOUR_STOREFRONT) return time.format('HH:mm');

  const text = time.format('h:mm a');
  if (/[ap]m/.test(text)) return text;
  const [hour, meridiem] = text.split(' ');
  return `${hour} ${meridiem === 'p' ? 'pm' : 'am'}`;
};

/** "Thursday, March 7, 2024, 3:05 pm", "jueves, 7 de marzo de 2024, 15:05" */
export const formatDateTime = (moment: StorefrontTime): string => {
  const { date, language } = moment;
  const weekday = toDate(date).format('dddd');
  return `${weekday}, ${formatDateXLarge(date, language)}, ${handleFormat(moment)}`;
};

export const formatTimeHHMM = (minutes: number): string =>
  `${Math.floor(minutes / 60)}:${String(Math.floor(minutes % 60)).padStart(2, '0')}`;

export const getTextHoursMinutes = (minutes: number | undefined): string => {
  if (minutes === undefined) return '';
  const hours = Math.floor(minutes / 60);
  const remainingMinutes = minutes % 60;
  return [
    hours > 0 && `${hours} ${TranslateManager.get('NATIVE_HOUR')}`,
    (remainingMinutes > 0 || hours === 0) &&
      `${remainingMinutes} ${TranslateManager.get('NATIVE_FLIGHT_DETAILS_TIME_MINUTES')}`,
  ]
    .filter(Boolean)
    .join(' ');
};
