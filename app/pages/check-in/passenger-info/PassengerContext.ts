import { createContext, useContext } from 'react';

import type { PassengerFormData } from './loadPassengerForm';

export const PassengerContext = createContext<PassengerFormData | null>(null);

/** Returns the passenger whose form is open. It does not change while the user types. */
export const usePassenger = (): PassengerFormData => {
  const passenger = useContext(PassengerContext);
  if (!passenger) throw new Error('This stands on the page of a passenger only');
  return passenger;
};
