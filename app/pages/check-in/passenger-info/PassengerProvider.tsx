import type { ReactNode } from 'react';

import type { PassengerFormData } from './loadPassengerForm';
import { PassengerContext } from './PassengerContext';
import { SectionsContext, useSectionsState } from './SectionsContext';

interface Props {
  passenger: PassengerFormData;
  children: ReactNode;
}

/**
 * Provides the passenger and the progress of the form's sections. Only components that use the
 * progress render when it changes.
 */
export const PassengerProvider = ({ passenger, children }: Props) => (
  <PassengerContext value={passenger}>
    <SectionsContext value={useSectionsState(passenger)}>{children}</SectionsContext>
  </PassengerContext>
);
