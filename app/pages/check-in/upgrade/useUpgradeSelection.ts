/*
 * Holds the segment codes of the ticked upgrade offers and derives the flights, price and traveler
 * count from them on each render. Ticking changes this state alone; a cart is rebuilt only when
 * applyTo is called.
 */
import { useState } from 'react';

import { sumAmounts } from '#/models/base/money';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

type Offer = CabinUpgradeAncillaryUIModel;

export const useUpgradeSelection = (
  cart: CartPNR,
  offers: readonly Offer[],
  initialOffers: readonly Offer[] = offers,
) => {
  const [codes, setCodes] = useState(() => initialOffers.map(({ segmentCode }) => segmentCode));
  const isSelected = ({ segmentCode }: Offer) => codes.includes(segmentCode);
  const selectedOffers = offers.filter(isSelected);
  // The offer's total counts per traveler: 50 for 3 travelers outside the premium cabin gives 150,
  // and a missing currency gives 0.
  const getPrice = ({ currency, segmentCode }: Offer) =>
    (currency?.total ?? 0) * cart.countOutsidePremiumCabin(segmentCode);

  return {
    isSelected,
    selectedOffers,
    segmentCodes: selectedOffers.flatMap(({ segmentCode }) => segmentCode ?? []),
    toggle: ({ segmentCode }: Offer) =>
      setCodes((known) =>
        known.includes(segmentCode)
          ? known.filter((code) => code !== segmentCode)
          : [...known, segmentCode],
      ),
    codes,
    setCodes,
    count: selectedOffers.length,
    travelerCount: Math.max(
      ...offers.map(({ segmentCode }) => cart.countOutsidePremiumCabin(segmentCode)),
      0,
    ),
    total: sumAmounts(selectedOffers.map(getPrice)),
    // Unselected offers are removed, not skipped, so a cart that already holds such an upgrade
    // loses it.
    applyTo: (previousCart: CartPNR): CartPNR =>
      offers.reduce(
        (next, offer) =>
          isSelected(offer)
            ? next.addCabinUpgradeForAllPassengers(offer)
            : next.removeCabinUpgradeForAllPassengers(offer),
        previousCart,
      ),
  };
};
