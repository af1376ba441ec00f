import { setClock } from '#/platform/clock';

import {
  calculateDifferentDays,
  formatDateLarge,
  formatDateMedium,
  formatDateSmall,
  formatDateSmallWithYear,
  formatDateXLarge,
  formatDateTime,
  formatTimeHHMMampm,
  getTomorrowDate,
  handleFormat,
  setDateLocale,
  toDate,
} from '.';

const march = '2024-03-07T15:05:00';

afterEach(() => {
  setClock();
  setDateLocale({ storefront: 'mx', language: 'en' });
});

test('formats dates in each language', () => {
  const formatAll = (language: string) => {
    setDateLocale({ storefront: 'mx', language });
    return [
      formatDateSmall(march, language),
      formatDateSmallWithYear(march, language),
      formatDateMedium(march, language),
      formatDateXLarge(march, language),
    ];
  };
  expect(formatAll('en')).toEqual(['Mar 7', 'Mar 7, 2024', 'Thu, Mar 7', 'March 7, 2024']);
  expect(formatAll('es')).toEqual(['7 mar', '7 mar 2024', 'jue. 7 mar', '7 de marzo de 2024']);

  // A stored trip contains dates that were created in another language.
  setDateLocale({ storefront: 'mx', language: 'en' });
  const storedDate = toDate('2024-12-22');
  setDateLocale({ storefront: 'mx', language: 'es' });
  expect(formatDateSmall(storedDate, 'es')).toBe('22 dic');
});

test.each([
  ['us', 'es', '03/07/2024'],
  ['eu', 'en', '03/07/2024'],
  ['mx', 'en', '07/03/2024'],
  ['us', 'fr', '07/03/2024'],
])('uses the order of day and month of storefront %s in %s', (storefront, language, text) => {
  expect(formatDateLarge(march, storefront, language)).toBe(text);
});

test('formats times in the 12 or 24 hours of the storefront', () => {
  expect(formatTimeHHMMampm(march)).toBe('15:05');
  expect(formatTimeHHMMampm(march, 'us', 'm')).toBe('3:05 pm');
  expect(handleFormat({ date: march, storefront: 'us', language: 'en' })).toBe('3:05 pm');
  expect(handleFormat({ date: march, storefront: 'us', language: 'es' })).toBe('3:05 pm');
  const morning = '2024-03-07T09:05:00';
  expect(handleFormat({ date: morning, storefront: 'us', language: 'en' })).toBe('9:05 am');
  expect(handleFormat({ date: morning, storefront: 'mx', language: 'es' })).toBe('09:05');
  expect(formatDateTime({ date: march, storefront: 'mx', language: 'en' })).toBe(
    'Thursday, March 7, 2024, 15:05',
  );
  // This hour does not exist in the time zone of Madrid.
  const skipped = '2027-03-28T02:30:00';
  expect(handleFormat({ date: skipped, storefront: 'mx', language: 'es' })).toBe('02:30');
});

test('counts calendar days with the clock of the app', () => {
  expect(calculateDifferentDays('2024-03-07T23:59', '2024-03-08T00:01')).toBe(1);
  expect(calculateDifferentDays('2024-03-08T00:01', '2024-03-07T23:59')).toBe(-1);
  setClock('2024-12-31T22:00:00');
  expect(getTomorrowDate('mx', (day, storefront) => `${storefront} ${day.getFullYear()}`)).toBe(
    'mx 2025',
  );
  expect(calculateDifferentDays(undefined, '2025-01-02')).toBe(2);
});
