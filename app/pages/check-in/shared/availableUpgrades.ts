import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isOpenForUpgrades } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** The flights on which people can still move to the front: there is room, and not everybody sits there yet. */
export function getAvailableUpgrades(
  cart: CartPNR,
  pnr: PNRUIModel,
): CabinUpgradeAncillaryUIModel[] {
  const left = pnr.getAllLegs().filter((leg) => !isOpenForUpgrades(leg));
  const closed = [
    ...pnr.getAllExcludedSegmentCodesFromMYBUpgradeArray(),
    ...left.flatMap((leg) => leg.getSegmentCodes()),
  ];
  return cart
    .getUpsellOffers()
    .filter(
      ({ upgradeAvailable, segmentCode }) =>
        upgradeAvailable &&
        !closed.includes(segmentCode ?? '') &&
        cart.countOutsidePremiumCabin(segmentCode) > 0,
    );
}

/** What a price "from" tells of; an offer without a price only where none has one. */
export const findCheapestUpgrade = (
  offers: readonly CabinUpgradeAncillaryUIModel[],
): CabinUpgradeAncillaryUIModel | undefined => {
  const priceOf = ({ currency }: CabinUpgradeAncillaryUIModel) => currency?.total ?? Infinity;
  const lowest = Math.min(...offers.map(priceOf));
  return offers.find((offer) => priceOf(offer) === lowest);
};
