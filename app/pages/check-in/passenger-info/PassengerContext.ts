import { createContext, useContext } from 'react';

import type { OpenedPassenger } from './openPassenger';
import type { SectionKey } from './passengerForm';

export interface PassengerPage extends OpenedPassenger {
  /** The one section that shows its fields; a new object each time somebody is led there. */
  opened: { section: SectionKey | null };
  setOpenSection: (section: SectionKey | null) => void;
  completeSections: readonly SectionKey[];
}

export const PassengerContext = createContext<PassengerPage | null>(null);

/** The passenger whose form a section stands in. */
export const usePassenger = (): PassengerPage => {
  const page = useContext(PassengerContext);
  if (!page) throw new Error('This stands on the page of a passenger only');
  return page;
};
