import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { cancelUnless } from '#/store/cancellation';

import { beginFlow } from '../engine/beginFlow';
import { trackPress } from '../engine/trackPress';
import { retrieveManageCart } from '../retrieveManageCart';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';

const flows = {
  everything: () => import('../manageBookingFlow'),
  bags: () => import('../manageBookingBaggageFlow'),
  seats: () => import('../manageBookingSeatFlow'),
  extras: () => import('../manageExtrasFromBookingFlow'),
};

interface ManagedLeg {
  /** The screen with the button. */
  componentId: string;
  pnrCode: string;
  legCode: string;
  /** What is to be changed. */
  part: keyof typeof flows;
}

/**
 * Reads the cart of a trip that is managed anew, and puts everybody into it. Answers none when that failed, or when
 * nobody sees the screen any more, or has pressed something else since.
 */
export const openManagedTrip =
  ({
    componentId,
    pnrCode,
  }: Pick<ManagedLeg, 'componentId' | 'pnrCode'>): AppThunk<Promise<CartPNR | undefined>> =>
  async (anyway, getState) => {
    const isLast = trackPress();
    const isWanted = () => isLast() && Navigation.isVisible(componentId);
    const dispatch = cancelUnless(anyway, isWanted);
    const lastName = getPNRUIModelByPNRCode(getState(), pnrCode)?.lastName;
    const cart = await dispatch(retrieveManageCart({ pnrCode, lastName }));
    if (isFailure(cart)) return undefined;
    const saved = await saveCartWithAllTravelers({ dispatch, getState }, cart, pnrCode);
    return isFailure(saved) || !isWanted() ? undefined : saved;
  };

/** Changes a leg before its check-in opens. */
export const manageLeg =
  ({ componentId, part, ...codes }: ManagedLeg): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const cart = await dispatch(openManagedTrip({ componentId, pnrCode: codes.pnrCode }));
    if (cart) await beginFlow(flows[part], componentId, codes);
  };
