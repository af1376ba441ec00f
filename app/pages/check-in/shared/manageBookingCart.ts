import { startBusyTask } from '#/flows/engine/busyScreens';
import { suppressErrorOverlayWhenClosed } from '#/flows/engine/cancelUnlessVisible';
import { retrieveManageCartDispatchingAction } from '#/flows/retrieveManageCart';
import { setStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isExpiredManageCartId } from '#/models/trips/reservationRefresh';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { getPnrManageCartByPNR } from '#/store/manageCartSelectors';

const selectAll = (cart: CartPNR): CartPNR =>
  cart.updateCartTravelers(
    cart
      .getAllTravelers()
      .toArray()
      .map(({ id }) => ({ id, status: true })),
  );

interface ManageBookingTarget extends StepTarget {
  /** The airline has changed the cart since it was read. */
  isOutdated?: boolean;
}

/** Makes the cart of a managed booking, read anew where it is too old, the one that the step works on. */
export const openManageBookingCart =
  ({ isOutdated = false, ...step }: ManageBookingTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const { pnrCode } = step;
    const state = getState();
    const held =
      isOutdated || isExpiredManageCartId(pnrCode, state.manageCarts.pnrs)
        ? null
        : getPnrManageCartByPNR(state, pnrCode);
    const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName;
    const found =
      held ?? (await dispatch(retrieveManageCartDispatchingAction({ pnrCode, lastName })));
    if (isFailure(found)) return found;
    // Everybody is part of a managed booking.
    const cart = selectAll(found);
    dispatch(setStepCart({ ...step, cart }));
    return cart;
  };

/** Something was bought over a step: it waits for its new cart, as what is chosen in the one before would be lost. */
export const reloadManageBookingCart =
  ({ componentId, ...step }: StepTarget & { componentId: string }): AppThunk =>
  (dispatch) => {
    const send = suppressErrorOverlayWhenClosed(dispatch, componentId);
    void send(openManageBookingCart({ ...step, isOutdated: true })).finally(
      startBusyTask(componentId),
    );
  };
