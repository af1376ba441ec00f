import { createContext, useCallback, useContext, useMemo, useState } from 'react';

import type { SectionProgress } from './completeness';
import type { OpenedPassenger } from './openPassenger';
import type { SectionKey } from './passengerFields';
import { useSectionProgress } from './useSectionProgress';

export interface SectionsView {
  progress: readonly SectionProgress[];
  missing: readonly SectionKey[];
  /** The one section that shows its fields; a new object each time somebody is led there. */
  opened: { section: SectionKey | null };
  setOpenSection: (section: SectionKey | null) => void;
}

/** Apart from the passenger: a section that gets complete draws its title anew, not everybody's fields. */
export const SectionsContext = createContext<SectionsView | null>(null);

export const useSections = (): SectionsView => {
  const view = useContext(SectionsContext);
  if (!view) throw new Error('This stands on the page of a passenger only');
  return view;
};

/** Which sections a passenger's page has, and how far they are. It begins with the first that lacks something. */
export const useSectionsView = (passenger: OpenedPassenger): SectionsView => {
  const progress = useSectionProgress(passenger);
  const missing = useMemo(
    () => progress.filter(({ isComplete }) => !isComplete).map(({ section }) => section),
    [progress],
  );
  const [opened, setOpened] = useState<SectionsView['opened']>({ section: missing[0] ?? null });
  const setOpenSection = useCallback((section: SectionKey | null) => setOpened({ section }), []);
  return useMemo(
    () => ({ progress, missing, opened, setOpenSection }),
    [progress, missing, opened, setOpenSection],
  );
};
