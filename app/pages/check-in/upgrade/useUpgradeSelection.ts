import { useState } from 'react';

import { sumAmounts } from '#/models/base/money';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

type Offer = CabinUpgradeAncillaryUIModel;

/** On which of the offered flights everybody sits at the front, at first on those given, and what it costs. */
export const useUpgradeSelection = (
  cart: CartPNR,
  offers: readonly Offer[],
  atFirst: readonly Offer[] = offers,
) => {
  const [codes, setCodes] = useState(() => atFirst.map(({ segmentCode }) => segmentCode));
  const isSelected = ({ segmentCode }: Offer) => codes.includes(segmentCode);
  const chosen = offers.filter(isSelected);
  const priceOf = ({ currency, segmentCode }: Offer) =>
    (currency?.total ?? 0) * cart.countOutsidePremiumCabin(segmentCode);

  return {
    isSelected,
    chosen,
    flights: chosen.flatMap(({ segmentCode }) => segmentCode ?? []),
    toggle: ({ segmentCode }: Offer) =>
      setCodes((known) =>
        known.includes(segmentCode)
          ? known.filter((code) => code !== segmentCode)
          : [...known, segmentCode],
      ),
    codes,
    setCodes,
    count: chosen.length,
    /** Who moves to the front. */
    travelers: Math.max(
      ...offers.map(({ segmentCode }) => cart.countOutsidePremiumCabin(segmentCode)),
      0,
    ),
    total: sumAmounts(chosen.map(priceOf)),
    /** A cart with these upgrades, and without the others. */
    applyTo: (before: CartPNR): CartPNR =>
      offers.reduce(
        (next, offer) =>
          isSelected(offer)
            ? next.addCabinUpgradeForAllPassengers(offer)
            : next.removeCabinUpgradeForAllPassengers(offer),
        before,
      ),
  };
};
