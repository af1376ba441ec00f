import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { CallingScreen } from '#/flows/engine/Page';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isConnected } from '#/platform/network';
import type { AppThunk } from '#/store/asyncActions';

interface Edited {
  screen: CallingScreen;
  pnrCode: string;
  leg: BookedLegUIModel;
}

/** Lets the travellers of a leg add their frequent-flyer numbers. */
export const startEditing =
  ({ screen, pnrCode, leg }: Edited): AppThunk<Promise<void>> =>
  async () => {
    if (!isConnected()) return showNoInternetMessage();
    const { default: flow } = leg.shouldCallApiCKI
      ? await import('#/flows/frequentFlyerNumberFlow')
      : await import('#/flows/manageFrequentFlyerNumberFlow');
    flow.next(screen, { pnrCode, legCode: leg.legCode });
    return undefined;
  };
