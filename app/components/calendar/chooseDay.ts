/** Days as "2026-05-01". */
export interface ChosenDays {
  departing: string | null;
  returning: string | null;
}

export interface Choice extends ChosenDays {
  /** The next day pressed is that of the return. */
  isForReturn: boolean;
}

/** What a press on a day makes of the choice. Once both days are chosen, the next press begins anew. */
export const chooseDay = (choice: Choice, day: string, isRoundTrip: boolean): Choice => {
  const { departing, isForReturn } = choice;
  return isForReturn && departing && day >= departing
    ? { departing, returning: day, isForReturn: false }
    : { departing: day, returning: null, isForReturn: isRoundTrip };
};

/** How a day of the calendar looks. */
export type DayMark = 'departure' | 'return' | 'both' | 'between' | undefined;

export const markDay = (day: string, { departing, returning }: ChosenDays): DayMark => {
  if (day === departing) return day === returning ? 'both' : 'departure';
  if (day === returning) return 'return';
  return departing && returning && day > departing && day < returning ? 'between' : undefined;
};
