import { useState } from 'react';

import { sumAmounts } from '#/models/base/money';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

type Offer = CabinUpgradeAncillaryUIModel;

/** On which of the offered flights everybody sits at the front, at first on those given, and what it costs. */
export const useFlightChoice = (
  cart: CartPNR,
  offers: readonly Offer[],
  atFirst: readonly Offer[] = offers,
) => {
  const [codes, setCodes] = useState(() => atFirst.map(({ segmentCode }) => segmentCode));
  const isChosen = ({ segmentCode }: Offer) => codes.includes(segmentCode);
  /** The cart with the upgrades of these flights, and without the others. */
  const applyTo = (wanted: typeof codes): CartPNR =>
    offers.reduce(
      (next, offer) =>
        wanted.includes(offer.segmentCode)
          ? next.addCabinUpgradeForAllPassengers(offer)
          : next.removeCabinUpgradeForAllPassengers(offer),
      cart,
    );
  const chosen = offers.filter(isChosen);
  const priceOf = ({ currency, segmentCode }: Offer) =>
    (currency?.total ?? 0) * cart.countBehind(segmentCode);

  return {
    isChosen,
    chosen,
    /** Answers the cart as it is then, and how to take the press back. */
    toggle: (offer: Offer) => {
      const toggled = isChosen(offer)
        ? codes.filter((code) => code !== offer.segmentCode)
        : [...codes, offer.segmentCode];
      setCodes(toggled);
      return { cart: applyTo(toggled), undo: () => setCodes(codes) };
    },
    count: chosen.length,
    /** Who moves to the front. */
    travelers: Math.max(...offers.map(({ segmentCode }) => cart.countBehind(segmentCode)), 0),
    total: sumAmounts(chosen.map(priceOf)),
    apply: (): CartPNR => applyTo(codes),
  };
};
