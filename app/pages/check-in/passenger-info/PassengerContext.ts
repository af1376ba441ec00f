import { createContext, useContext } from 'react';

import type { PassengerFormData } from './loadPassengerForm';

export const PassengerContext = createContext<PassengerFormData | null>(null);

export const usePassenger = (): PassengerFormData => {
  const passenger = useContext(PassengerContext);
  if (!passenger) throw new Error('This stands on the page of a passenger only');
  return passenger;
};
