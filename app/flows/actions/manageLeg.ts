import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { beginFlow } from '../engine/beginFlow';
import { trackPress } from '../engine/trackPress';
import { retrieveManageCartDispatchingAction } from '../retrieveManageCart';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';

const flows = {
  everything: () => import('../manageBookingFlow'),
  bags: () => import('../manageBookingBaggageFlow'),
  seats: () => import('../manageBookingSeatFlow'),
  extras: () => import('../manageExtrasFromBookingFlow'),
};

interface ManagedLeg {
  componentId: string;
  pnrCode: string;
  legCode: string;
  part: keyof typeof flows;
}

/**
 * Loads the manage-booking cart of a trip, with all travelers selected. Returns undefined if that
 * fails, if the screen is no longer visible, or if the user has pressed something else meanwhile.
 */
export const loadManageBookingCart =
  ({
    componentId,
    pnrCode,
  }: Pick<ManagedLeg, 'componentId' | 'pnrCode'>): AppThunk<Promise<CartPNR | undefined>> =>
  async (baseDispatch, getState) => {
    const isLast = trackPress();
    const isCurrent = () => isLast() && Navigation.isVisible(componentId);
    const dispatch = restrictDispatch(baseDispatch, { isCurrent });
    const lastName = getPNRUIModelByPNRCode(getState(), pnrCode)?.lastName;
    const cart = await dispatch(retrieveManageCartDispatchingAction({ pnrCode, lastName }));
    if (isFailure(cart)) return undefined;
    const saved = await saveCartWithAllTravelers({ dispatch, getState }, cart, pnrCode);
    return isFailure(saved) || !isCurrent() ? undefined : saved;
  };

export const manageLeg =
  ({ componentId, part, ...codes }: ManagedLeg): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const cart = await dispatch(loadManageBookingCart({ componentId, pnrCode: codes.pnrCode }));
    if (cart) await beginFlow(flows[part], componentId, codes);
  };
