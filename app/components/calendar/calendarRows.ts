import { toDate } from '#/config/dates';

/** A month's title, or one of its weeks. Days that belong to another month are null. */
export type CalendarRow =
  | { key: string; kind: 'month'; name: string }
  | { key: string; kind: 'week'; days: readonly (string | null)[] };

const MONTHS = 13;
const DAYS_PER_WEEK = 7;

export const getCalendarRows = (): CalendarRow[] => {
  const today = toDate();
  const firstWeekday = today.startOf('week').day();
  return Array.from({ length: MONTHS }, (_, index) => {
    const month = today.startOf('month').add(index, 'month');
    const id = month.format('YYYY-MM');
    const emptyDays = (month.day() - firstWeekday + DAYS_PER_WEEK) % DAYS_PER_WEEK;
    const days = Array.from({ length: month.daysInMonth() }, (_day, dayIndex) => dayIndex + 1);
    const weeks = Array.from(
      { length: Math.ceil((emptyDays + days.length) / DAYS_PER_WEEK) },
      (_week, row) => ({
        key: `${id} ${row}`,
        kind: 'week' as const,
        days: Array.from({ length: DAYS_PER_WEEK }, (_day, column) => {
          const day = days[row * DAYS_PER_WEEK + column - emptyDays];
          return day ? `${id}-${String(day).padStart(2, '0')}` : null;
        }),
      }),
    );
    const name = month.format(month.year() === today.year() ? 'MMMM' : 'MMMM YYYY');
    return [{ key: id, kind: 'month', name } as const, ...weeks];
  }).flat();
};

export const getWeekdays = (): string[] =>
  Array.from({ length: DAYS_PER_WEEK }, (_, index) =>
    toDate().startOf('week').add(index, 'day').format('ddd').replace('.', ''),
  );
