import type { ReactNode } from 'react';

import type { PassengerFormData } from './loadPassengerForm';
import { PassengerContext } from './PassengerContext';
import { SectionsContext, useSectionsState } from './SectionsContext';

interface Props {
  passenger: PassengerFormData;
  children: ReactNode;
}

/** Tells the page of a passenger how far its sections are. Only what shows that is rendered again when it changes. */
export const PassengerProvider = ({ passenger, children }: Props) => (
  <PassengerContext value={passenger}>
    <SectionsContext value={useSectionsState(passenger)}>{children}</SectionsContext>
  </PassengerContext>
);
