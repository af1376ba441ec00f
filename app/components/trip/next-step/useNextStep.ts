import { useSelector } from 'react-redux';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getNextStep, type NextStep } from '#/models/trips/nextStep';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRHasBoardingPasses } from '#/models/trips/travelerCheckin';
import { useMinute } from '#/platform/clock/useMinute';
import type { RootState } from '#/store/asyncActions';

/** What the travellers of a leg do next, with the passes on this device. */
export const useNextStep = (pnr: PNRUIModel, leg: BookedLegUIModel): NextStep => {
  const hasStoredPasses = useSelector(({ boardingPasses }: RootState) =>
    getPNRHasBoardingPasses(boardingPasses, pnr.pnrCode, leg.legCode),
  );
  // It tells how long it is until check-in opens.
  useMinute();
  return getNextStep(pnr, leg, hasStoredPasses);
};
