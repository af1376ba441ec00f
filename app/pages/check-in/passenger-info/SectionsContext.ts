import { createContext, useCallback, useContext, useMemo, useState } from 'react';

import type { SectionProgress } from './completeness';
import type { OpenedPassenger } from './openPassenger';
import type { SectionKey } from './passengerFields';
import { useSectionProgress } from './useSectionProgress';

interface Opened {
  section: SectionKey | null;
  /**
   * Somebody has asked for what is missing, and goes on with that field. Who has to ask again is told what is
   * wrong with each.
   */
  leadsTo?: 'field' | 'errors';
}

export interface SectionsView {
  progress: readonly SectionProgress[];
  missing: readonly SectionKey[];
  /** The one section that shows its fields; a new object each time somebody is led there. */
  opened: Opened;
  setOpenSection: (section: SectionKey | null) => void;
  /** Opens the first section that lacks something, and leads to the field. */
  leadToMissing: () => void;
}

/** Apart from the passenger: a section that gets complete draws its title anew, not everybody's fields. */
export const SectionsContext = createContext<SectionsView | null>(null);

export const useSections = (): SectionsView => {
  const view = useContext(SectionsContext);
  if (!view) throw new Error('This stands on the page of a passenger only');
  return view;
};

/** Which sections a passenger's page has, and how far they are. All of them are closed at first. */
export const useSectionsView = (passenger: OpenedPassenger): SectionsView => {
  const progress = useSectionProgress(passenger);
  const missing = useMemo(
    () => progress.filter(({ isComplete }) => !isComplete).map(({ section }) => section),
    [progress],
  );
  const [opened, setOpened] = useState<Opened>({ section: null });
  const setOpenSection = useCallback((section: SectionKey | null) => setOpened({ section }), []);
  const leadToMissing = useCallback(() => {
    const section = missing[0] ?? null;
    setOpened((former) => ({
      section,
      leadsTo: former.leadsTo && former.section === section ? 'errors' : 'field',
    }));
  }, [missing]);
  return useMemo(
    () => ({ progress, missing, opened, setOpenSection, leadToMissing }),
    [progress, missing, opened, setOpenSection, leadToMissing],
  );
};
