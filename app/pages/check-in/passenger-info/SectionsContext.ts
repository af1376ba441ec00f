import { createContext, useCallback, useContext, useMemo, useState } from 'react';

import type { SectionProgress } from './completeness';
import type { PassengerFormData } from './loadPassengerForm';
import type { SectionKey } from './passengerFields';
import { useSectionProgress } from './useSectionProgress';

interface OpenedSection {
  section: SectionKey | null;
  /**
   * Somebody has asked for what is missing, and goes on with that field. Who has to ask again is told what is
   * wrong with each.
   */
  focusTarget?: 'field' | 'errors';
}

export interface SectionsState {
  progress: readonly SectionProgress[];
  incompleteSections: readonly SectionKey[];
  /** The one section that shows its fields; a new object each time somebody is led there. */
  opened: OpenedSection;
  setOpenSection: (section: SectionKey | null) => void;
  /** Opens the first section that lacks something, and leads to the field. */
  goToFirstMissingField: () => void;
}

/** Apart from the passenger: a section that gets complete draws its title anew, not everybody's fields. */
export const SectionsContext = createContext<SectionsState | null>(null);

export const useSections = (): SectionsState => {
  const view = useContext(SectionsContext);
  if (!view) throw new Error('This stands on the page of a passenger only');
  return view;
};

/** Which sections a passenger's page has, and how far they are. All of them are closed at first. */
export const useSectionsState = (passenger: PassengerFormData): SectionsState => {
  const progress = useSectionProgress(passenger);
  const incompleteSections = useMemo(
    () => progress.filter(({ isComplete }) => !isComplete).map(({ section }) => section),
    [progress],
  );
  const [opened, setOpened] = useState<OpenedSection>({ section: null });
  const setOpenSection = useCallback((section: SectionKey | null) => setOpened({ section }), []);
  const goToFirstMissingField = useCallback(() => {
    const section = incompleteSections[0] ?? null;
    setOpened((former) => ({
      section,
      focusTarget: former.focusTarget && former.section === section ? 'errors' : 'field',
    }));
  }, [incompleteSections]);
  return useMemo(
    () => ({ progress, incompleteSections, opened, setOpenSection, goToFirstMissingField }),
    [progress, incompleteSections, opened, setOpenSection, goToFirstMissingField],
  );
};
