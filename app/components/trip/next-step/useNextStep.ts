import { useSelector } from 'react-redux';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getNextStep, type NextStep } from '#/models/trips/nextStep';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRHasBoardingPasses } from '#/models/trips/travelerCheckin';
import { useMinute } from '#/platform/clock/useMinute';
import type { RootState } from '#/store/asyncActions';

export const useNextStep = (pnr: PNRUIModel, leg: BookedLegUIModel): NextStep => {
  const hasStoredPasses = useSelector(({ boardingPasses }: RootState) =>
    getPNRHasBoardingPasses(boardingPasses, pnr.pnrCode, leg.legCode),
  );
  // The countdown to the check-in changes every minute.
  useMinute();
  return getNextStep(pnr, leg, hasStoredPasses);
};
