import { Navigation } from '#/platform/navigation';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import type { CallingScreen } from './engine/Page';
import { retrieveManageCartDispatchingAction } from './retrieveManageCart';
import { saveCartWithAllTravelers } from './saveCartWithAllTravelers';

const flows = {
  everything: () => import('./manageBookingFlow'),
  bags: () => import('./manageBookingBaggageFlow'),
  seats: () => import('./manageBookingSeatFlow'),
};

interface ManagedLeg {
  /** The screen with the button. */
  screen: CallingScreen;
  pnrCode: string;
  legCode: string;
  /** What is to be changed. */
  part: keyof typeof flows;
}

/** Changes a leg before its check-in opens. The flow begins with the trip's cart of now, and everybody in it. */
export const manageLeg =
  ({ screen, part, ...codes }: ManagedLeg): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { pnrCode } = codes;
    const lastName = getPNRUIModelByPNRCode(getState(), pnrCode)?.lastName ?? '';
    const storefront = getStorefront(getState());
    const cart = await retrieveManageCartDispatchingAction({
      storefront,
      pnrCode,
      lastName,
      dispatch,
    });
    if (!cart) return;
    const saved = await saveCartWithAllTravelers({ dispatch, getState }, cart, pnrCode);
    const { default: flow } = await flows[part]();
    const hasLeft = !Navigation.isSeen(screen.props.componentId);
    if (!isFailure(saved) && !hasLeft) flow.next(screen, codes);
  };
