import { getStepCart, setStepCart, saveStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppThunk } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

interface Upgrade extends StepTarget {
  /** The cart without it: with the seats and bags that an upgrade takes the place of. */
  before: CartPNR;
}

/** Takes upgrades out of the cart again that nobody has paid, so that the check-in does not charge them. */
export const removeUnpaidUpgrade =
  ({ before, ...step }: Upgrade): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const cart = getStepCart(state, step);
    const unpaid = new Set(
      cart?.travelerInfo
        .toArray()
        .flatMap((traveler) => traveler.getUnpaidCabinUpgradeAncillaries())
        .map(({ segmentCode }) => segmentCode),
    );
    const isPaid = state.confirmation.confirmationModel?.cart.id === cart?.id;
    if (!cart || unpaid.size === 0 || isPaid) return;
    const without = cart
      .getUpsellOffers()
      .filter(({ segmentCode }) => unpaid.has(segmentCode))
      .reduce((next, offer) => next.removeCabinUpgradeForAllPassengers(offer), before);
    dispatch(setStepCart({ ...step, cart: without }));
    // The airline may be at work on its order, and would buy something else.
    if (isPossiblyPaid(state, cart)) return;
    // Whoever has left waits for nothing.
    void suppressErrorOverlay(dispatch)(
      saveStepCart({ ...step, cart: without, isBackgroundSave: true }),
    );
  };
