import { useSelector } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

export const useLegPasses = ({ pnrCode, legCode }: { pnrCode: string; legCode: string }) => {
  const passes = useSelector(({ boardingPasses }: RootState) =>
    boardingPasses.find(
      (collection) => collection.pnr === pnrCode && collection.legCode === legCode,
    ),
  );
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  return { passes, pnr, leg };
};

export const usePassFailure = (pnrCode: string, legCode: string) =>
  useSelector(({ boardingPass: { errorCode, failedLeg } }: RootState) =>
    failedLeg?.pnrCode === pnrCode && failedLeg.legCode === legCode ? errorCode : null,
  );
