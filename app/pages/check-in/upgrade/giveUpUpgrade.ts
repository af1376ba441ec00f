import { getStepCart, keepStepCart, saveStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppThunk } from '#/store/asyncActions';
import { isPerhapsPaid } from '#/store/orders/isPerhapsPaid';
import { shownByScreen } from '#/store/shownByScreen';

interface Upgrade extends StepOfLeg {
  /** The cart without it: with the seats and bags that an upgrade takes the place of. */
  before: CartPNR;
}

/** Takes upgrades out of the cart again that nobody has paid, so that the check-in does not charge them. */
export const giveUpUpgrade =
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
    dispatch(keepStepCart({ ...step, cart: without }));
    // The airline may be at work on its order, and would buy something else.
    if (isPerhapsPaid(state, cart)) return;
    // Whoever has left waits for nothing.
    void shownByScreen(dispatch)(saveStepCart({ ...step, cart: without, isLate: true }));
  };
