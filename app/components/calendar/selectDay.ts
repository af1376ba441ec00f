/** Days as "2026-05-01". */
export interface SelectedDays {
  departing: string | null;
  returning: string | null;
}

export interface DaySelection extends SelectedDays {
  /** The next day pressed is that of the return. */
  isSelectingReturn: boolean;
}

/** What a press on a day makes of the choice. Once both days are chosen, the next press begins anew. */
export const selectDay = (
  choice: DaySelection,
  day: string,
  isRoundTrip: boolean,
): DaySelection => {
  const { departing, isSelectingReturn } = choice;
  return isSelectingReturn && departing && day >= departing
    ? { departing, returning: day, isSelectingReturn: false }
    : { departing: day, returning: null, isSelectingReturn: isRoundTrip };
};

/** How a day of the calendar looks. */
export type DayMark = 'departure' | 'return' | 'both' | 'between' | undefined;

export const getDayMark = (day: string, { departing, returning }: SelectedDays): DayMark => {
  if (day === departing) return day === returning ? 'both' : 'departure';
  if (day === returning) return 'return';
  return departing && returning && day > departing && day < returning ? 'between' : undefined;
};
