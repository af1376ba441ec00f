import { startBusyTask } from '#/flows/engine/busyScreens';
import { retrieveManageCartDispatchingAction } from '#/flows/retrieveManageCart';
import { setStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isExpiredManageCartId } from '#/models/trips/reservationRefresh';
import { Navigation } from '#/platform/navigation';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { restoreSharedMarks } from '#/store/cart/editableFields';
import { getPnrManageCartByPNR } from '#/store/cart/manageCartSelectors';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

const selectAll = (cart: CartPNR): CartPNR =>
  cart.updateCartTravelers(
    cart
      .getAllTravelers()
      .toArray()
      .map(({ id }) => ({ id, status: true })),
  );

interface ManageBookingTarget extends StepTarget {
  isOutdated?: boolean;
}

export const openManageBookingCart =
  ({ isOutdated = false, ...step }: ManageBookingTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const { pnrCode } = step;
    const state = getState();
    const storedCart =
      isOutdated || isExpiredManageCartId(pnrCode, state.manageCarts.pnrs)
        ? null
        : getPnrManageCartByPNR(state, pnrCode);
    const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName;
    const found =
      storedCart ?? (await dispatch(retrieveManageCartDispatchingAction({ pnrCode, lastName })));
    if (isFailure(found)) return found;
    // In manage booking, the cart is always for all travelers.
    const cart = restoreSharedMarks(state, pnrCode, selectAll(found));
    dispatch(setStepCart({ ...step, cart }));
    return cart;
  };

export const reloadManageBookingCart =
  ({ componentId, ...step }: StepTarget & { componentId: string }): AppThunk =>
  (dispatch) => {
    const send = restrictDispatch(dispatch, { showsFailure: () => Navigation.isOpen(componentId) });
    const endBusyTask = startBusyTask(componentId);
    void send(openManageBookingCart({ ...step, isOutdated: true })).finally(endBusyTask);
  };
