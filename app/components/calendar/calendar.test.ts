import { setDateLocale } from '#/config/dates';
import { setClock } from '#/platform/clock';

import { getCalendarRows, getWeekdays } from './calendarRows';
import { type DaySelection, selectDay, getDayMark } from './selectDay';

afterEach(() => {
  setClock();
  setDateLocale({ storefront: 'mx', language: 'en' });
});

const pressAll = (days: readonly string[], isRoundTrip = true): DaySelection =>
  days.reduce<DaySelection>(
    (selection, day) => selectDay(selection, `2026-12-${day}`, isRoundTrip),
    {
      departing: null,
      returning: null,
      isSelectingReturn: false,
    },
  );

test.each([
  [['10'], '10', null, true],
  [['10', '15'], '10', '15', false],
  [['10', '10'], '10', '10', false],
  [['10', '05'], '05', null, true],
  [['10', '15', '20'], '20', null, true],
] as const)(
  'selects the departure and the return after presses on %j',
  (days, departing, returning, isSelectingReturn) => {
    const day = (date: string | null) => date && `2026-12-${date}`;
    expect(pressAll(days)).toEqual({
      departing: day(departing),
      returning: day(returning),
      isSelectingReturn,
    });
  },
);

test('each press selects another departure if the trip is one-way', () => {
  expect(pressAll(['10', '15'], false)).toMatchObject({ departing: '2026-12-15', returning: null });
});

test('marks the departure, the return and the days between them', () => {
  const trip = { departing: '2026-12-30', returning: '2027-01-02' };
  const marks = ['2026-12-29', '2026-12-30', '2026-12-31', '2027-01-02', '2027-01-03'];
  expect(marks.map((day) => getDayMark(day, trip))).toEqual([
    undefined,
    'departure',
    'between',
    'return',
    undefined,
  ]);
  expect(getDayMark('2026-12-30', { departing: '2026-12-30', returning: '2026-12-30' })).toBe(
    'both',
  );
});

test('lists thirteen months with each day under its weekday, also if weeks begin on Monday', () => {
  setClock('2027-02-15T23:30:00');
  const getWeeks = (month: string) =>
    getCalendarRows().flatMap((row) =>
      row.kind === 'week' && row.key.startsWith(month) ? [row.days] : [],
    );
  const getMonths = () => getCalendarRows().filter(({ kind }) => kind === 'month');
  expect(getMonths()).toHaveLength(13);
  expect(getMonths().at(-1)).toMatchObject({ name: 'February 2028' });
  // March 1, 2027 is a Monday.
  expect(getWeeks('2027-03')[0]!.indexOf('2027-03-01')).toBe(1);
  expect(getWeeks('2028-02').flat().filter(Boolean)).toHaveLength(29);
  setDateLocale({ storefront: 'eu', language: 'en' });
  expect(getWeekdays()[0]).toBe('Mon');
  setDateLocale({ storefront: 'mx', language: 'es' });
  expect(getWeekdays()[0]).toBe('lun');
  expect(getWeeks('2027-03')).toHaveLength(5);
  expect(getWeeks('2027-02')).toHaveLength(4);
});
