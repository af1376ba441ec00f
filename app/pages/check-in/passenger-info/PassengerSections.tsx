import type { ReactNode } from 'react';

import type { OpenedPassenger } from './openPassenger';
import { PassengerContext } from './PassengerContext';
import { SectionsContext, useSectionsView } from './SectionsContext';

interface Props {
  passenger: OpenedPassenger;
  children: ReactNode;
}

/** Tells the page of a passenger how far its sections are. Only what shows that is rendered again when it changes. */
export const PassengerSections = ({ passenger, children }: Props) => (
  <PassengerContext value={passenger}>
    <SectionsContext value={useSectionsView(passenger)}>{children}</SectionsContext>
  </PassengerContext>
);
