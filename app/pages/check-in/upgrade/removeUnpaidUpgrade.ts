import { getStepCart, setStepCart, resaveStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppThunk } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';
import { restrictDispatch } from '#/store/restrictDispatch';

interface Upgrade extends StepTarget {
  /** The cart without the upgrade. It has the seats and bags that the upgrade has replaced. */
  cartWithoutUpgrades: CartPNR;
}

export const removeUnpaidUpgrade =
  ({ cartWithoutUpgrades, ...step }: Upgrade): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const cart = getStepCart(state, step);
    const unpaidSegments = new Set(
      cart?.travelerInfo
        .toArray()
        .flatMap((traveler) => traveler.getUnpaidCabinUpgradeAncillaries())
        .map(({ segmentCode }) => segmentCode),
    );
    const isPaid = state.confirmation.confirmationModel?.cart.id === cart?.id;
    if (!cart?.upsellOffers || unpaidSegments.size === 0 || isPaid) return;
    // Upgrades that are no longer on sale are removed, too.
    const cartWithoutUpgrade = cart.upsellOffers
      .getAncillaries()
      .filter(({ segmentCode }) => unpaidSegments.has(segmentCode))
      .reduce((next, offer) => next.removeCabinUpgradeForAllPassengers(offer), cartWithoutUpgrades);
    dispatch(setStepCart({ ...step, cart: cartWithoutUpgrade }));
    // The server may still be processing an order of this cart. Saving it now could change what is
    // bought.
    if (isPossiblyPaid(state, cart)) return;
    // The user has already left, so the save must not block, and its failure is not shown.
    void restrictDispatch(dispatch, { showsFailure: false })(
      resaveStepCart({ ...step, cart: cartWithoutUpgrade, isBackgroundSave: true }),
    );
  };
