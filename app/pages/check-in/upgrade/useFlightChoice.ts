import { useState } from 'react';

import { sumAmounts } from '#/models/base/money';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

/** On which of the offered flights everybody sits at the front, and what it costs. All are chosen at first. */
export const useFlightChoice = (cart: CartPNR, offers: readonly CabinUpgradeAncillaryUIModel[]) => {
  const [left, setLeft] = useState<readonly string[]>([]);
  const codeOf = ({ segmentCode }: CabinUpgradeAncillaryUIModel) => segmentCode ?? '';
  const isChosen = (offer: CabinUpgradeAncillaryUIModel) => !left.includes(codeOf(offer));
  const chosen = offers.filter(isChosen);
  const travelers = cart.travelerInfo.size;

  return {
    isChosen,
    toggle: (offer: CabinUpgradeAncillaryUIModel) =>
      setLeft(
        isChosen(offer) ? [...left, codeOf(offer)] : left.filter((one) => one !== codeOf(offer)),
      ),
    count: chosen.length,
    travelers,
    total: sumAmounts(chosen.map(({ currency }) => (currency?.total ?? 0) * travelers)),
    /** The cart with these upgrades, and without the others. */
    apply: (): CartPNR =>
      offers.reduce(
        (next, offer) =>
          isChosen(offer)
            ? next.addCabinUpgradeForAllPassengers(offer)
            : next.removeCabinUpgradeForAllPassengers(offer),
        cart,
      ),
  };
};
