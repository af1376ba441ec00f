export interface SelectedDays {
  departing: string | null;
  returning: string | null;
}

export interface DaySelection extends SelectedDays {
  isSelectingReturn: boolean;
}

/**
 * Returns the selection after a press on a day. The press selects the return only if a departure on
 * or before that day waits for one. Otherwise it starts a new selection.
 */
export const selectDay = (
  selection: DaySelection,
  day: string,
  isRoundTrip: boolean,
): DaySelection => {
  const { departing, isSelectingReturn } = selection;
  return isSelectingReturn && departing && day >= departing
    ? { departing, returning: day, isSelectingReturn: false }
    : { departing: day, returning: null, isSelectingReturn: isRoundTrip };
};

export type DayMark = 'departure' | 'return' | 'both' | 'between' | undefined;

export const getDayMark = (day: string, { departing, returning }: SelectedDays): DayMark => {
  if (day === departing) return day === returning ? 'both' : 'departure';
  if (day === returning) return 'return';
  return departing && returning && day > departing && day < returning ? 'between' : undefined;
};
