import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { beginFlow } from '#/flows/engine/beginFlow';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isConnected } from '#/platform/network';
import type { AppThunk } from '#/store/asyncActions';

interface LegTarget {
  componentId: string;
  pnrCode: string;
  leg: BookedLegUIModel;
}

export const startFrequentFlyerFlow =
  ({ componentId, pnrCode, leg }: LegTarget): AppThunk<Promise<void>> =>
  async () => {
    if (!isConnected()) return showNoInternetMessage();
    const load = leg.shouldCallApiCKI
      ? () => import('#/flows/frequentFlyerNumberFlow')
      : () => import('#/flows/manageFrequentFlyerNumberFlow');
    return beginFlow(load, componentId, { pnrCode, legCode: leg.legCode });
  };
