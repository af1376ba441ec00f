import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

type AirportFeeState = readonly [withFee: boolean, setWithFee: (withFee: boolean) => void];

const FeeContext = createContext<AirportFeeState>([true, () => undefined]);

/**
 * Lets the user see all prices below it with or without the airport fee. Only the components that
 * call `useAirportFee` render again.
 */
export const AirportFeeProvider = ({ children }: { children: ReactNode }) => {
  const [withFee, setWithFee] = useState(true);
  const contextValue = useMemo<AirportFeeState>(() => [withFee, setWithFee], [withFee]);
  return <FeeContext value={contextValue}>{children}</FeeContext>;
};

export const useAirportFee = (): AirportFeeState => useContext(FeeContext);
