import { useState } from 'react';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { getLegKey } from './fares';

/** The flight that is open, and its fare once one is picked. Each search brings them anew, so they go by their names. */
interface Choice {
  legKey?: string;
  fareType?: string | null;
}

const readChoice = (cart: BookingShoppingCartUIModel | null, legIndex: number): Choice => ({
  legKey: cart?.getSegmentCodesByLegIndex(legIndex)?.join('.'),
  fareType: cart?.getLegFareType(legIndex),
});

interface Offer {
  legs: readonly Leg[];
  legIndex: number;
  cart: BookingShoppingCartUIModel | null;
}

export interface PickedFare {
  leg: Leg;
  legFare: LegFareEstimate;
}

/** What the traveller has chosen for a leg: at first what the cart holds for it already. */
export const useChoice = ({ legs, legIndex, cart }: Offer) => {
  const [chosen, choose] = useState<Choice>();
  const { legKey, fareType } = chosen ?? readChoice(cart, legIndex);
  const leg = legs.find((one) => getLegKey(one) === legKey);
  const legFare = leg?.getLegFareByFareType(fareType);
  const picked: PickedFare | undefined = leg && legFare ? { leg, legFare } : undefined;
  return {
    openLeg: leg,
    picked,
    /** A second press closes the flight. */
    pressLeg: (pressed: Leg) =>
      choose({ legKey: pressed === leg ? undefined : getLegKey(pressed) }),
    pickFare: (fare: LegFareEstimate | null) => choose({ legKey, fareType: fare?.fareType }),
  };
};
