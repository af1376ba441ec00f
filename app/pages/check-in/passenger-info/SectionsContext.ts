import { createContext, useCallback, useContext, useMemo, useState } from 'react';

import type { SectionProgress } from './completeness';
import type { PassengerFormData } from './loadPassengerForm';
import type { SectionKey } from './passengerFields';
import { useSectionProgress } from './useSectionProgress';

interface OpenedSection {
  section: SectionKey | null;
  /**
   * Set when the user has pressed the link to the missing fields. `field` focuses the first one; a
   * second press for the same section sets `errors`, which shows the errors of all fields.
   */
  focusTarget?: 'field' | 'errors';
}

export interface SectionsState {
  progress: readonly SectionProgress[];
  incompleteSections: readonly SectionKey[];
  opened: OpenedSection;
  setOpenSection: (section: SectionKey | null) => void;
  goToFirstMissingField: () => void;
}

/**
 * Separate from `PassengerContext`: when a section becomes complete, only its title renders, and
 * not all fields.
 */
export const SectionsContext = createContext<SectionsState | null>(null);

export const useSections = (): SectionsState => {
  const sections = useContext(SectionsContext);
  if (!sections) throw new Error('This stands on the page of a passenger only');
  return sections;
};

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
    setOpened((previous) => ({
      section,
      focusTarget: previous.focusTarget && previous.section === section ? 'errors' : 'field',
    }));
  }, [incompleteSections]);
  return useMemo(
    () => ({ progress, incompleteSections, opened, setOpenSection, goToFirstMissingField }),
    [progress, incompleteSections, opened, setOpenSection, goToFirstMissingField],
  );
};
