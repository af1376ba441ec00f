import { useSelector } from 'react-redux';

import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

/** What the device holds of a leg and its passes. */
export const useLegPasses = ({ pnrCode, legCode }: { pnrCode: string; legCode: string }) => {
  const passes = useSelector(({ boardingPasses }: RootState) =>
    boardingPasses.find((held) => held.pnr === pnrCode && held.legCode === legCode),
  );
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  return { passes, pnr, leg };
};

/** Why the last request for the passes of this leg has brought none. */
export const usePassFailure = (pnrCode: string, legCode: string) =>
  useSelector(({ boardingPass: { errorCode, failedLeg } }: RootState) =>
    failedLeg?.pnrCode === pnrCode && failedLeg.legCode === legCode ? errorCode : null,
  );
