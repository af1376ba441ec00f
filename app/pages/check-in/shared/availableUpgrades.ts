import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isOpenForUpgrades } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/**
 * Returns the cabin upgrades that are still on sale: the premium cabin has free seats, and at least
 * one traveler is not seated there. If a flight has several offers, only the first one counts.
 */
export function getAvailableUpgrades(
  cart: CartPNR,
  pnr: PNRUIModel,
): CabinUpgradeAncillaryUIModel[] {
  const closedLegs = pnr.getAllLegs().filter((leg) => !isOpenForUpgrades(leg));
  const closedSegments = [
    ...pnr.getAllExcludedSegmentCodesFromMYBUpgradeArray(),
    ...closedLegs.flatMap((leg) => leg.getSegmentCodes()),
  ];
  return cart
    .getUpsellOffers()
    .filter(
      ({ upgradeAvailable, segmentCode }) =>
        upgradeAvailable &&
        !closedSegments.includes(segmentCode ?? '') &&
        cart.countOutsidePremiumCabin(segmentCode) > 0,
    )
    .filter(
      ({ segmentCode }, index, offers) =>
        offers.findIndex((offer) => offer.segmentCode === segmentCode) === index,
    );
}

export const findCheapestUpgrade = (
  offers: readonly CabinUpgradeAncillaryUIModel[],
): CabinUpgradeAncillaryUIModel | undefined =>
  [...offers].sort((first, second) => first.currency!.total! - second.currency!.total!)[0];
