import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

type AirportFeeState = readonly [withFee: boolean, setWithFee: (withFee: boolean) => void];

const FeeContext = createContext<AirportFeeState>([true, () => undefined]);

/** Lets all prices below it hold the airport fee or not. Only what asks by `useAirportFee` is rendered again. */
export const AirportFeeProvider = ({ children }: { children: ReactNode }) => {
  const [withFee, setWithFee] = useState(true);
  const shown = useMemo<AirportFeeState>(() => [withFee, setWithFee], [withFee]);
  return <FeeContext value={shown}>{children}</FeeContext>;
};

/** Whether the prices hold the airport fee, and how to change that. */
export const useAirportFee = (): AirportFeeState => useContext(FeeContext);
