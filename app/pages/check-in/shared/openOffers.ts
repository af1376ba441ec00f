import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** Of somebody who sits at the front. */
export const FRONT_CLASS = 'F';

/** The flights on which everybody can still move to the front: there is room, and they do not sit there yet. */
export function getOpenOffers(cart: CartPNR, pnr: PNRUIModel): CabinUpgradeAncillaryUIModel[] {
  const first = cart.travelerInfo.first();
  const closed = [
    ...pnr.getAllExcludedSegmentCodesFromMYBUpgradeArray(),
    ...(first?.getTravelerSegmentCodesWithBookingClass(FRONT_CLASS) ?? []),
  ];
  return cart
    .getUpsellOffers()
    .filter(
      ({ upgradeAvailable, segmentCode }) =>
        upgradeAvailable && !closed.includes(segmentCode ?? ''),
    );
}
